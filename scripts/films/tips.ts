import { helperPictures } from '../../backend/drawings/helperPictures.ts';

/** How to film well: first as it often goes wrong, then the better way. */
type Tip = 'light' | 'sound' | 'framing' | 'steady' | 'background';

export interface Moment {
  /** From 0, the mistake, to 1, the better way. */
  better: number;
  /** Seconds since the film has begun. */
  time: number;
}

interface Drawing {
  /** What the phone films: 330 x 560. */
  picture: string;
  /** Around the phone: 540 x 960. */
  around?: string;
  /** How the phone is held. */
  phone?: string;
}

const between = (from: number, to: number, part: number) => from + (to - from) * part;

const shade = (color: string, light: number) =>
  `#${[1, 3, 5]
    .map(at => Math.round(parseInt(color.slice(at, at + 2), 16) * light))
    .map(value => value.toString(16).padStart(2, '0'))
    .join('')}`;

interface Pose {
  x: number;
  y: number;
  size: number;
  light?: number;
}

/** Somebody who speaks, from the shoulders up; `x` and `y` are the middle of the face. */
function speaker({ x, y, size, light = 1 }: Pose, time: number) {
  const mouth = 5 + 7 * Math.abs(Math.sin(time * 7) * Math.sin(time * 2.3));
  const color = (value: string) => shade(value, light);
  return `<g transform="translate(${x} ${y}) scale(${size})">
    <path d="M-132 900V178q0-74 84-84H48q84 10 84 84v722Z" fill="${color('#1253fa')}"/>
    <path d="M-27 50h54v42q0 24-27 24t-27-24Z" fill="${color('#d99a72')}"/>
    <ellipse rx="62" ry="72" fill="${color('#efb58c')}"/>
    <path d="M-68 2q-10-92 68-92t68 92q-14-40-52-50-44 22-72 6-10 14-12 44Z" fill="${color('#3c2a3f')}"/>
    <circle cx="-23" cy="4" r="6" fill="${color('#2a1f33')}"/><circle cx="23" cy="4" r="6" fill="${color('#2a1f33')}"/>
    <ellipse cy="39" rx="17" ry="${mouth}" fill="${color('#8c3440')}"/></g>`;
}

const wall = (color: string) => `<rect width="330" height="560" fill="${color}"/>`;

const sun = (x: number, y: number, size: number) => `<g transform="translate(${x} ${y})">
  <circle r="${size * 2.1}" fill="#fff6cf" opacity=".35"/><circle r="${size * 1.5}" fill="#fff6cf" opacity=".5"/>
  <circle r="${size}" fill="#ffd84d"/></g>`;

const plant = `<path d="M258 360h54l-8 60h-38Z" fill="#c9744f"/>
  <path d="M285 360q-6-60-40-76 36-4 42 40 0-52 30-76 8 50-24 112Z" fill="#3f9c74"/>`;

const draw: Record<Tip, (moment: Moment) => Drawing> = {
  // The light comes from behind the speaker, then from behind the phone.
  light: ({ better, time }) => ({
    picture: `${wall(shade('#cfe0f5', between(0.72, 1, better)))}
      <g opacity="${1 - better}"><rect x="70" y="40" width="190" height="250" rx="8" fill="#fffbe6"/>
      <path d="M165 40v250M70 165h190" stroke="#c3cbd9" stroke-width="8"/>${sun(165, 140, 44)}</g>
      ${speaker({ x: 165, y: 250, size: 1, light: between(0.24, 1, better) }, time)}`,
    around: `<g opacity="${better}">${sun(72, 860, 40)}
      <path d="M112 800l40-46M138 838l58-30M84 784l14-54" stroke="#fff6cf" stroke-width="10" stroke-linecap="round"/></g>`,
  }),

  // Far away the street is louder than the voice.
  sound: ({ better, time }) => {
    const bars = Array.from({ length: 15 }, (_, index) => {
      const voice = Math.abs(Math.sin(time * 6 + index * 0.9) * Math.sin(time * 2 + index * 0.4));
      const noise = Math.abs(Math.sin(time * 31 + index * 7.7));
      const high = 10 + between(9 + 16 * noise, 74 * voice, better);
      const color = better > 0.5 ? '#ffffff' : '#ffc2c2';
      return `<rect x="${92 + index * 24}" y="${806 - high / 2}" width="12" height="${high}" rx="6" fill="${color}"/>`;
    });
    return {
      picture: `${wall('#d7e6da')}<g opacity="${1 - better}"><rect y="330" width="330" height="230" fill="#9aa5b5"/>
        <g transform="translate(${((time * 160) % 520) - 130} 352)"><path d="M0 44q0-20 20-20l18-24h58l24 24q18 2 18 20v14H0Z" fill="#e2604a"/>
        <circle cx="32" cy="60" r="14" fill="#2b3445"/><circle cx="106" cy="60" r="14" fill="#2b3445"/></g></g>
        ${speaker({ x: 165, y: between(300, 232, better), size: between(0.36, 1.08, better) }, time)}`,
      around: bars.join(''),
    };
  },

  // Eyes on the upper third, and room around the head.
  framing: ({ better, time }) => ({
    picture: `${wall('#f3dfc8')}${plant}
      ${speaker({ x: between(52, 165, better), y: between(474, 222, better), size: between(1.24, 0.96, better) }, time)}
      <path d="M110 0v560M220 0v560M0 187h330M0 374h330" stroke="#fff" stroke-width="3" opacity="${0.8 * better}"/>`,
  }),

  // A shaking hand, then a stand.
  steady: ({ better, time }) => {
    const shake = (1 - better) * (Math.sin(time * 17) + Math.sin(time * 11.3));
    return {
      picture: `${wall('#d3ecdf')}${plant}${speaker({ x: 165, y: 236, size: 0.96 }, time)}`,
      phone: `translate(${shake * 9} ${shake * 7}) rotate(${shake * 2.6} 270 400)`,
      around: `<g transform="translate(0 ${(1 - better) * 260})" fill="none" stroke="#2b3445" stroke-width="16" stroke-linecap="round">
        <path d="M270 700v70M270 760L150 930M270 760l120 170M270 760v160"/></g>`,
    };
  },

  // Nothing behind the speaker that tells another story.
  background: ({ better, time }) => ({
    picture: `${wall('#f6e3dc')}
      <g transform="translate(0 ${-330 * better})"><path d="M0 96h330M0 214h330" stroke="#a9765a" stroke-width="12"/>
      <path d="M14 90V34h26v56ZM44 90V22h20v68ZM250 90V40h54v50Z" fill="#5685fd"/><path d="M70 90l14-60 22 6-12 54ZM190 90V26h24v64Z" fill="#e2604a"/>
      <path d="M12 208v-56h60v56ZM256 208v-74h22v74ZM284 208v-60h26v60Z" fill="#41a387"/><circle cx="108" cy="186" r="22" fill="#ffb45e"/></g>
      <g transform="translate(${280 * better} 0)"><path d="M236 560V330h90v230Z" fill="#b9c2d0"/><path d="M226 330h104l-12-60h-70Z" fill="#d8456f"/></g>
      <g transform="translate(${-220 * better} 0)"><path d="M0 560V420h76v140Z" fill="#c99a5c"/><path d="M10 420v-44h52v44Z" fill="#e3bd83"/></g>
      ${speaker({ x: 165, y: 236, size: 0.96 }, time)}`,
  }),
};

const cross =
  '<path d="M-17-17l34 34M17-17l-34 34" stroke="#fff" stroke-width="10" stroke-linecap="round"/>';
const tick =
  '<path d="M-20 2l14 15L20-14" fill="none" stroke="#fff" stroke-width="10" stroke-linecap="round" stroke-linejoin="round"/>';

export const tips = Object.keys(draw) as Tip[];

/** One picture of the film, 540 x 960, on the ground of the tile that opens it. */
export function drawTip(tip: Tip, moment: Moment) {
  const { picture, around = '', phone = '' } = draw[tip](moment);
  const [top, bottom] = [...helperPictures[tip].matchAll(/stop-color="(#\w+)"/g)].map(
    ([, it]) => it,
  );
  const isBetter = moment.better > 0.5;
  const pop = 1 - 0.35 * Math.sin(Math.PI * moment.better);
  return `<svg xmlns="http://www.w3.org/2000/svg" width="540" height="960" viewBox="0 0 540 960">
    <defs><linearGradient id="ground" x1="0" y1="0" x2=".4" y2="1"><stop offset="0" stop-color="${top}"/><stop offset="1" stop-color="${bottom}"/></linearGradient>
    <clipPath id="screen"><rect width="330" height="560" rx="30"/></clipPath></defs>
    <rect width="540" height="960" fill="url(#ground)"/>${around}
    <g transform="${phone}"><rect x="89" y="104" width="362" height="592" rx="46" fill="#1c2b4a"/>
    <g transform="translate(105 120)" clip-path="url(#screen)">${picture}</g></g>
    <g transform="translate(432 690) scale(${pop})"><circle r="50" fill="#fff"/><circle r="42" fill="${isBetter ? '#1f9d63' : '#d8404f'}"/>${isBetter ? tick : cross}</g></svg>`;
}
