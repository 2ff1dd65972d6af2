import type { Palette } from './palettes';

// A cover is a square of 800 from y = -100 on. Cards crop it upright, previews wide, so the edges
// carry nothing that is missed.

const range = (count: number) => Array.from({ length: count }, (_, index) => index);

/** A soft line of hills from edge to edge, filled down to the ground. */
function hills(base: number, height: number, phase: number, fill: string) {
  const points = range(9).map(index => {
    const x = index * 100;
    const y = base - height * (0.5 + 0.5 * Math.sin(index * 1.1 + phase));
    return [x, Math.round(y)];
  });
  const curve = points
    .slice(1)
    .map(([x, y], index) => `S${x - 50} ${y} ${x} ${y + (index % 2)}`)
    .join('');
  return `<path d="M0 ${points[0][1]}${curve}V700H0Z" fill="${fill}"/>`;
}

const peak = (x: number, top: number, width: number, fill: string, snow: string) => `
  <path d="M${x - width} 530 ${x} ${top} ${x + width} 530Z" fill="${fill}"/>
  <path d="M${x} ${top}l${width * 0.28} ${(470 - top) * 0.28}-${width * 0.12}-8-${width * 0.12} 22-${width * 0.14}-20-${width * 0.18} 6Z" fill="${snow}"/>`;

const pine = (x: number, foot: number, size: number, fill: string) =>
  `<path d="M${x} ${foot - size}l${size * 0.3} ${size * 0.42}h-${size * 0.13}l${size * 0.24} ${size * 0.4}H${x - size * 0.41}l${size * 0.24}-${size * 0.4}h-${size * 0.13}Z" fill="${fill}"/>`;

const sun = (x: number, y: number, size: number, fill: string) =>
  `<circle cx="${x}" cy="${y}" r="${size * 1.7}" fill="${fill}" opacity=".25"/><circle cx="${x}" cy="${y}" r="${size}" fill="${fill}"/>`;

const cloud = (x: number, y: number, fill: string) =>
  `<path d="M${x} ${y}h120a24 24 0 0 0 0-48 22 22 0 0 0-12 3 36 36 0 0 0-68-3 26 26 0 0 0-40 48Z" fill="${fill}" opacity=".7"/>`;

export const backdrops = {
  hills: ({ sun: color, land, light }: Palette) => `
    ${sun(590, 150, 52, color)}${cloud(90, 170, light)}${cloud(440, 96, light)}
    ${hills(420, 110, 0.4, land[0])}${hills(490, 90, 2.2, land[1])}${hills(560, 50, 4, land[2])}`,

  lake: ({ sun: color, land, light }: Palette) => `
    ${sun(250, 170, 50, color)}
    ${peak(600, 130, 260, land[0], light)}${peak(180, 210, 240, land[0], light)}
    ${hills(450, 70, 1, land[1])}
    <path d="M0 440h800v260H0Z" fill="${land[1]}"/><path d="M0 440h800v260H0Z" fill="${light}" opacity=".28"/>
    <path d="M80 490h150M560 478h190M300 560h90M620 548h120M40 556h110" stroke="${light}" stroke-width="7" stroke-linecap="round" opacity=".55"/>`,

  forest: ({ sun: color, land }: Palette) => `
    ${sun(400, 190, 70, color)}
    ${range(11)
      .map(index => pine(index * 82 - 10, 430, 190 + 40 * Math.sin(index * 2), land[0]))
      .join('')}
    ${range(9)
      .map(index => pine(index * 104 - 20, 500, 230 + 44 * Math.cos(index * 3), land[1]))
      .join('')}
    <path d="M0 470h800v230H0Z" fill="${land[1]}"/>${hills(530, 34, 1, land[2])}${pine(40, 560, 260, land[2])}${pine(770, 570, 290, land[2])}`,

  peaks: ({ sun: color, land, light }: Palette) => `
    ${sun(180, 140, 46, color)}${cloud(470, 140, light)}
    ${peak(420, 110, 330, land[0], light)}${peak(120, 230, 250, land[1], light)}${peak(700, 210, 270, land[1], light)}
    ${hills(500, 50, 3, land[2])}<path d="M0 500h800v200H0Z" fill="${land[2]}"/>`,

  stars: ({ sun: color, land, light }: Palette) => `
    <g fill="${light}">${range(34)
      .map(
        i =>
          `<circle cx="${(i * 173) % 800}" cy="${((i * 89) % 430) - 100}" r="${1.5 + (i % 3)}" opacity="${0.4 + (i % 4) * 0.2}"/>`,
      )
      .join('')}</g>
    <path d="M610 90a58 58 0 1 0 52 84 48 48 0 0 1-52-84Z" fill="${color}"/>
    ${hills(450, 120, 2, land[0])}${hills(510, 80, 0, land[1])}${hills(570, 46, 3, land[2])}`,

  shop: ({ land, light, accent, sun: color }: Palette) => `
    <path d="M0-100h800v570H0Z" fill="${land[0]}" opacity=".45"/>
    <g fill="${light}" opacity=".75"><path d="M30 150h210v12H30ZM30 290h210v12H30ZM560 150h210v12H560ZM560 290h210v12H560Z"/></g>
    <g opacity=".8"><path d="M48 90h40v60H48ZM150 104h66v46h-66ZM590 98h54v52h-54ZM700 84h34v66h-34ZM60 236h60v54H60ZM150 224h36v66h-36ZM576 230h36v60h-36ZM640 244h96v46h-96Z" fill="${land[1]}"/>
    <path d="M98 110h36v40H98ZM656 116h30v34h-30ZM196 250h30v40h-30Z" fill="${accent}"/></g>
    <path d="M400-100v144" stroke="${land[2]}" stroke-width="6"/><path d="M350 92a50 50 0 0 1 100 0Z" fill="${land[2]}"/>
    <path d="M350 92h100l90 378H260Z" fill="${color}" opacity=".22"/>
    <path d="M0 470h800v230H0Z" fill="${land[1]}"/><path d="M0 470h800v14H0Z" fill="${land[2]}" opacity=".35"/>`,

  desk: ({ land, light, sky, sun: color }: Palette) => `
    <path d="M0-100h800v800H0Z" fill="${land[0]}" opacity=".35"/>
    <path d="M90 70h210v230H90Z" fill="${light}"/><path d="M102 82h186v206H102Z" fill="${sky[0]}"/>
    <circle cx="240" cy="136" r="26" fill="${color}"/><path d="M102 288v-66l52-44 46 40 30-24 58 56v38Z" fill="${land[1]}"/>
    <path d="M195 82v206M102 186h186" stroke="${light}" stroke-width="8"/>
    <path d="M560 120h170v10H560ZM590 66h22v54h-22ZM618 76h16v44h-16ZM640 60h26v60h-26Z" fill="${land[1]}"/>
    <path d="M0 462h800v238H0Z" fill="${land[1]}"/><path d="M0 462h800v16H0Z" fill="${light}" opacity=".4"/>`,

  poster: ({ land, light, accent }: Palette) => `
    <circle cx="400" cy="300" r="236" fill="${light}" opacity=".55"/>
    <circle cx="400" cy="300" r="190" fill="${light}" opacity=".6"/>
    <g fill="${accent}"><circle cx="120" cy="130" r="16"/><circle cx="690" cy="470" r="22"/></g>
    <g fill="none" stroke="${land[1]}" stroke-width="12" stroke-linecap="round" opacity=".6">
    <path d="M640 96q20-20 40 0t40 0 40 0M60 500q20-20 40 0t40 0 40 0"/></g>`,
};

export type BackdropName = keyof typeof backdrops;
