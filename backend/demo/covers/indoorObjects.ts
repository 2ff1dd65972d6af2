import type { Palette } from './palettes';

// Drawn around (0, 0), at most 340 wide and 320 high, standing on y = 150.

const ground = '<ellipse cx="0" cy="152" rx="140" ry="14" fill="#000" opacity=".16"/>';
const lines = (from: number, count: number, color: string, x = -64, width = 128) =>
  Array.from(
    { length: count },
    (_, index) =>
      `<rect x="${x}" y="${from + index * 34}" width="${index % 2 ? width * 0.7 : width}" height="13" rx="6.5" fill="${color}"/>`,
  ).join('');

export const indoorObjects = {
  receipt: ({ main, accent, dark, light }: Palette) => `${ground}
    <path d="M-96-156H96v300l-24-18-24 18-24-18L0 144l-24-18-24 18-24-18-24 18Z" fill="${light}"/><path d="M-96-156H96v52H-96Z" fill="${main}"/>
    <g opacity=".28">${lines(-74, 4, dark)}</g><path d="M-64 74H64" stroke="${dark}" stroke-width="5" stroke-dasharray="12 9" opacity=".5"/>
    <g transform="translate(86 74)"><circle r="58" fill="${accent}"/><path d="M-24 6A27 27 0 1 0-8-24M-8-40l-6 18 20 6" fill="none" stroke="${dark}" stroke-width="11" stroke-linecap="round" stroke-linejoin="round"/></g>`,
  priceTag: ({ main, shade, accent, light, dark }: Palette) => `
    <g transform="rotate(-24)"><path d="M-156 0-84-92H128a24 24 0 0 1 24 24V68a24 24 0 0 1-24 24H-84Z" fill="${main}"/><path d="M-84 92H128a24 24 0 0 0 24-24V40C70 70-30 66-112 56Z" fill="${shade}"/>
    <circle cx="-88" r="19" fill="${light}"/><path d="M-30 46 66-46" stroke="${light}" stroke-width="17" stroke-linecap="round"/><circle cx="-16" cy="-32" r="19" fill="none" stroke="${light}" stroke-width="13"/><circle cx="54" cy="34" r="19" fill="none" stroke="${light}" stroke-width="13"/></g>
    <path d="M-78 36c-50 40-90 20-98-20s30-90 90-110" fill="none" stroke="${dark}" stroke-width="8" stroke-linecap="round"/><circle cx="142" cy="-130" r="16" fill="${accent}"/>`,
  boxes: ({ main, shade, accent, light, dark }: Palette) => `${ground}
    <path d="M-164 14H-4v136h-160Z" fill="#d9a468"/><path d="M-164 14H-4v30h-160Z" fill="#c48d50"/><path d="M-102 14h36v54l-18-13-18 13Z" fill="${light}"/>
    <path d="M8 34h156v116H8Z" fill="#c99457"/><path d="M8 34h156v26H8Z" fill="#b27d42"/><path d="M104 96h40v34h-40Z" fill="${light}" opacity=".8"/>
    <path d="M-84-124H62V14H-84Z" fill="${main}"/><path d="M-84-124H62v32H-84Z" fill="${shade}"/><path d="M-30-124h38v58l-19-14-19 14Z" fill="${accent}"/><path d="M-62-24v-22m-12 10 12-12 12 12M-30-24v-22m-12 10 12-12 12 12" fill="none" stroke="${dark}" stroke-width="6" stroke-linecap="round"/>`,
  extinguisher: ({ main, shade, accent, light, dark }: Palette) => `${ground}
    <path d="M20-120c90-10 120 40 112 130" fill="none" stroke="${dark}" stroke-width="15" stroke-linecap="round"/><path d="M114 6h38l10 54h-56Z" fill="${dark}"/>
    <path d="M-78-40c0-36 26-56 60-56s60 20 60 56v160a30 30 0 0 1-30 30h-60a30 30 0 0 1-30-30Z" fill="${main}"/><path d="M12-86c20 10 30 26 30 46v160a30 30 0 0 1-30 30h-14c22-70 26-160 14-226Z" fill="${shade}"/>
    <path d="M-36-126h36v34h-36Z" fill="${dark}"/><path d="M-90-156 34-142v18H-84ZM-70-118H20v12h-90Z" fill="${dark}"/><circle cx="-18" cy="-108" r="14" fill="${accent}"/>
    <path d="M-78-6H42v84H-78Z" fill="${light}"/><path d="M-16 6c26 28 28 44 18 56-8 10-28 10-36 0-8-14 4-22 8-32 4 4 6 8 8 12 6-12 8-22 2-36Z" fill="${main}"/>`,
  headset: ({ main, shade, accent, dark, light }: Palette) => `
    <path d="M-118 20v-30c0-78 48-128 118-128S118-88 118-10v30" fill="none" stroke="${dark}" stroke-width="23"/>
    <rect x="-152" y="-2" width="66" height="116" rx="30" fill="${main}"/><rect x="86" y="-2" width="66" height="116" rx="30" fill="${main}"/><path d="M-106-2a20 20 0 0 1 20 20v76a20 20 0 0 1-20 20ZM106-2a20 20 0 0 0-20 20v76a20 20 0 0 0 20 20Z" fill="${shade}"/>
    <path d="M118 108c0 34-30 46-76 46" fill="none" stroke="${dark}" stroke-width="11" stroke-linecap="round"/><rect x="-8" y="138" width="58" height="30" rx="15" fill="${accent}"/>
    <path d="M-54-30H54a16 16 0 0 1 16 16v50a16 16 0 0 1-16 16H-6l-30 26V52h-18a16 16 0 0 1-16-16v-50a16 16 0 0 1 16-16Z" fill="${light}"/><g fill="${main}"><circle cx="-30" cy="12" r="8.5"/><circle cy="12" r="8.5"/><circle cx="30" cy="12" r="8.5"/></g>`,
  checklist: ({ main, accent, light, dark }: Palette) => `${ground}
    <rect x="-116" y="-136" width="232" height="286" rx="22" fill="${main}"/><rect x="-92" y="-104" width="184" height="230" rx="9" fill="${light}"/><rect x="-50" y="-160" width="100" height="48" rx="15" fill="${dark}"/><circle cy="-138" r="9" fill="${light}"/>
    ${[-66, -10, 46].map(y => `<rect x="-70" y="${y}" width="36" height="36" rx="9" fill="${accent}"/><path d="M-62 ${y + 18}l9 10 14-19" fill="none" stroke="${dark}" stroke-width="7" stroke-linecap="round" stroke-linejoin="round"/><rect x="-18" y="${y + 11}" width="86" height="13" rx="6.5" fill="${dark}" opacity=".24"/>`).join('')}`,
  bubbles: ({ main, shade, accent, light }: Palette) => `
    <path d="M-150-130H64a28 28 0 0 1 28 28V8a28 28 0 0 1-28 28H-56l-50 44V36h-44a28 28 0 0 1-28-28v-110a28 28 0 0 1 28-28Z" fill="${main}"/><g fill="${light}"><rect x="-134" y="-84" width="170" height="17" rx="8.5"/><rect x="-134" y="-42" width="112" height="17" rx="8.5"/></g>
    <path d="M10 0h138a26 26 0 0 1 26 26v80a26 26 0 0 1-26 26h-20v38l-44-38H10a26 26 0 0 1-26-26V26A26 26 0 0 1 10 0Z" fill="${accent}"/><g fill="${shade}"><circle cx="36" cy="66" r="12"/><circle cx="79" cy="66" r="12"/><circle cx="122" cy="66" r="12"/></g>`,
  calendar: ({ main, accent, light, dark }: Palette) => `${ground}
    <rect x="-136" y="-116" width="272" height="266" rx="26" fill="${light}"/><path d="M-136-50v-40a26 26 0 0 1 26-26h220a26 26 0 0 1 26 26v40Z" fill="${main}"/><path d="M-70-146v52M70-146v52" stroke="${dark}" stroke-width="17" stroke-linecap="round"/>
    <g fill="${dark}" opacity=".16">${[0, 1, 2].flatMap(row => [0, 1, 2, 3].map(column => `<rect x="${-108 + column * 58}" y="${-24 + row * 54}" width="40" height="38" rx="8"/>`)).join('')}</g>
    <rect x="8" y="30" width="40" height="38" rx="8" fill="${accent}"/><path d="M16 50l9 9 15-19" fill="none" stroke="${dark}" stroke-width="7" stroke-linecap="round" stroke-linejoin="round"/>`,
  coffee: ({ main, shade, accent, light }: Palette) => `${ground}
    <path d="M-40-166q-22 24 0 46t0 44M14-166q-22 24 0 46t0 44" fill="none" stroke="${light}" stroke-width="13" stroke-linecap="round" opacity=".8"/>
    <path d="M86-28h26a46 46 0 0 1 0 92H78" fill="none" stroke="${main}" stroke-width="23"/><path d="M-118-52H98V66c0 46-30 74-74 74h-68c-44 0-74-28-74-74Z" fill="${main}"/><path d="M56-52h42V66c0 46-30 74-74 74H2c44-40 60-110 54-192Z" fill="${shade}"/>
    <path d="M-10 84c-42-30-56-44-56-64a27 27 0 0 1 56-12A27 27 0 0 1 46 20c0 20-14 34-56 64Z" fill="${accent}"/><ellipse cx="-10" cy="-52" rx="108" ry="16" fill="#5a3524"/>`,
  phone: ({ main, accent, light, dark }: Palette) => `${ground}
    <rect x="-88" y="-166" width="176" height="316" rx="28" fill="${dark}"/><rect x="-74" y="-142" width="148" height="262" rx="11" fill="${light}"/><path d="M-74-142H74V-14H-74Z" fill="${main}"/><path d="M-22-110v62l52-31Z" fill="${light}"/>
    <g opacity=".25">${lines(12, 3, dark, -56, 112)}</g><circle cy="135" r="8" fill="${light}"/><circle cx="92" cy="-132" r="37" fill="${accent}"/><path d="M76-132l12 13 20-25" fill="none" stroke="${dark}" stroke-width="10" stroke-linecap="round" stroke-linejoin="round"/>`,
  team: ({ main, shade, accent, dark, light }: Palette) => `${ground}
    ${[
      [-98, 24, '#b97a55', accent, dark],
      [98, 24, '#eebd9d', light, '#7a4a2b'],
      [0, -8, '#d99c76', main, shade],
    ]
      .map(
        ([x, y, skin, shirt, hair]) =>
          `<g transform="translate(${x} ${y})"><path d="M-80 ${150 - Number(y)}c0-78 30-112 80-112s80 34 80 112Z" fill="${shirt}"/><path d="M-18 20h36v30a18 18 0 0 1-36 0Z" fill="${skin}"/><circle cy="-18" r="46" fill="${skin}"/><path d="M-48-14c-6-44 18-62 48-62s54 18 48 62c-8-20-24-30-48-30s-40 10-48 30Z" fill="${hair}"/><path d="M-14 4q14 12 28 0" fill="none" stroke="${dark}" stroke-width="5" stroke-linecap="round"/><g fill="${dark}"><circle cx="-16" cy="-14" r="4.5"/><circle cx="16" cy="-14" r="4.5"/></g></g>`,
      )
      .join('')}`,
  shield: ({ main, shade, light }: Palette) => `${ground}
    <path d="M0-158 130-112v112c0 74-48 122-130 152-82-30-130-78-130-152v-112Z" fill="${main}"/><path d="M0-158 130-112v112c0 74-48 122-130 152Z" fill="${shade}"/><path d="M-56-6-16 40 60-50" fill="none" stroke="${light}" stroke-width="27" stroke-linecap="round" stroke-linejoin="round"/>`,
  firstAid: ({ main, shade, light, dark }: Palette) => `${ground}
    <path d="M-56-78v-28a24 24 0 0 1 24-24h64a24 24 0 0 1 24 24v28" fill="none" stroke="${dark}" stroke-width="17"/><rect x="-160" y="-82" width="320" height="232" rx="30" fill="${main}"/><path d="M-160 60h320v60a30 30 0 0 1-30 30h-260a30 30 0 0 1-30-30Z" fill="${shade}"/>
    <circle cy="34" r="74" fill="${light}"/><path d="M-17-18h34v35h35v34H17v35h-34V51h-35V17h35Z" fill="${main}"/>`,
  gift: ({ main, shade, accent, light }: Palette) => `${ground}
    <path d="M0-66c-60-10-96-34-84-66 14-30 66-6 84 66 18-72 70-96 84-66 12 32-24 56-84 66Z" fill="none" stroke="${accent}" stroke-width="21" stroke-linejoin="round"/>
    <path d="M-132 0h264v132a18 18 0 0 1-18 18h-228a18 18 0 0 1-18-18Z" fill="${main}"/><rect x="-150" y="-62" width="300" height="66" rx="13" fill="${shade}"/><path d="M-25-62h50v212h-50Z" fill="${accent}"/><path d="M-104 40v70" stroke="${light}" stroke-width="9" stroke-linecap="round" opacity=".4"/>`,
  key: ({ main, accent, dark, light }: Palette) => `
    <g transform="rotate(-38)"><circle cx="-92" r="66" fill="none" stroke="${accent}" stroke-width="35"/><path d="M-30-17h206v34h-26v36h-32V17H86v26H54V17H-30Z" fill="${accent}"/></g>
    <g transform="translate(78 70)"><rect x="-70" y="-24" width="140" height="108" rx="20" fill="${main}"/><path d="M-42-24v-26a42 42 0 0 1 84 0v26" fill="none" stroke="${dark}" stroke-width="19"/><circle cy="22" r="15" fill="${light}"/><path d="M-6 26H6l5 30h-22Z" fill="${light}"/></g>`,
  bulb: ({ accent, dark, light, main }: Palette) => `
    <g stroke="${accent}" stroke-width="13" stroke-linecap="round"><path d="M0-186v-12M128-134l14-14M-128-134l-14-14M178-20h18M-178-20h-18"/></g>
    <path d="M0-158c70 0 118 48 118 112 0 42-20 66-42 92-12 14-16 26-18 40H-58c-2-14-6-26-18-40-22-26-42-50-42-92 0-64 48-112 118-112Z" fill="${accent}"/><path d="M-78-50a78 70 0 0 1 56-66" fill="none" stroke="${light}" stroke-width="13" stroke-linecap="round"/>
    <path d="M-26 86V20L-46-10M26 86V20L46-10M-26 20h52" fill="none" stroke="${main}" stroke-width="9" stroke-linecap="round" stroke-linejoin="round"/><path d="M-56 92H56v18H-56ZM-50 116h100v18H-50ZM-30 140h60l-12 20h-36Z" fill="${dark}"/>`,
  chart: ({ main, shade, accent, light, dark }: Palette) => `${ground}
    <rect x="-166" y="-126" width="332" height="276" rx="24" fill="${light}"/><path d="M-118 34h46v78h-46Z" fill="${main}" opacity=".55"/><path d="M-46-6H0v118h-46Z" fill="${main}" opacity=".8"/><path d="M26-42h46v154H26Z" fill="${main}"/><path d="M98-80h40v192H98Z" fill="${shade}"/>
    <path d="M-116-18-30-62 44-88l74-30" fill="none" stroke="${accent}" stroke-width="13" stroke-linecap="round" stroke-linejoin="round"/><g fill="${dark}"><circle cx="-116" cy="-18" r="11"/><circle cx="-30" cy="-62" r="11"/><circle cx="44" cy="-88" r="11"/></g>`,
  trophy: ({ accent, main, dark, light }: Palette) => `${ground}
    <path d="M-86-106h-56c0 72 24 106 74 110M86-106h56c0 72-24 106-74 110" fill="none" stroke="${accent}" stroke-width="19"/><path d="M-92-142H92v52c0 82-34 128-92 128s-92-46-92-128Z" fill="${accent}"/><path d="M34-142h58v52c0 82-34 128-92 128C34-10 46-70 34-142Z" fill="#000" opacity=".1"/>
    <path d="M-18 34h36v54h-36Z" fill="${accent}"/><path d="M-66 84H66l14 66H-80Z" fill="${dark}"/><path d="M-36 104h72v24h-72Z" fill="${light}"/><path d="M0-108 16-74l36 4-27 25 8 36L0-28l-33 19 8-36-27-25 36-4Z" fill="${main}"/>`,
  heart: ({ main, shade, light }: Palette) => `
    <path d="M0 142C-118 62-162 10-162-50c0-50 36-86 82-86 34 0 62 18 80 50 18-32 46-50 80-50 46 0 82 36 82 86C162 10 118 62 0 142Z" fill="${main}"/><path d="M80-136c46 0 82 36 82 86C162 10 118 62 0 142c70-70 120-160 80-278Z" fill="${shade}"/>
    <path d="M-130 2h70l24-54 40 110 32-78 16 22h78" fill="none" stroke="${light}" stroke-width="15" stroke-linecap="round" stroke-linejoin="round"/>`,
  soap: ({ main, shade, accent, light }: Palette) => `${ground}
    <path d="M-20-116v-34h62" fill="none" stroke="${shade}" stroke-width="19" stroke-linecap="round"/><path d="M-44-118h48v34h-48Z" fill="${shade}"/><rect x="-96" y="-86" width="152" height="236" rx="34" fill="${main}"/><rect x="-96" y="-12" width="152" height="88" fill="${light}"/>
    <path d="M-20-2c18 22 24 32 24 42a24 24 0 0 1-48 0c0-10 6-20 24-42Z" fill="${accent}"/><g fill="${light}" stroke="${accent}" stroke-width="5"><circle cx="112" cy="96" r="40"/><circle cx="146" cy="30" r="24"/><circle cx="96" cy="12" r="15"/></g>`,
  pills: ({ main, shade, accent, light, dark }: Palette) => `${ground}
    <rect x="-96" y="-150" width="150" height="50" rx="13" fill="${dark}"/><rect x="-86" y="-102" width="130" height="252" rx="26" fill="${main}"/><rect x="-86" y="-46" width="130" height="124" fill="${light}"/><path d="M-32-24h22v24h24v22h-24v24h-22V22h-24V0h24Z" fill="${main}"/>
    <g transform="translate(112 106) rotate(-28)"><rect x="-56" y="-25" width="112" height="50" rx="25" fill="${light}"/><path d="M0-25h31a25 25 0 0 1 0 50H0Z" fill="${accent}"/></g><circle cx="94" cy="30" r="23" fill="${shade}"/><path d="M79 30h30" stroke="${light}" stroke-width="5"/>`,
  plate: ({ main, accent, light, dark, land }: Palette) => `${ground}
    <ellipse cy="40" rx="150" ry="104" fill="${light}"/><ellipse cy="40" rx="108" ry="72" fill="${dark}" opacity=".08"/><path d="M-64 60c-30-40 10-86 56-70 20-26 76-10 70 30 34 20 14 62-26 60-30 18-80 14-100-20Z" fill="${land[1]}"/><circle cx="-22" cy="24" r="21" fill="${main}"/><circle cx="30" cy="46" r="19" fill="${accent}"/><circle cx="34" cy="6" r="14" fill="${main}"/>
    <path d="M-176-120v70a20 20 0 0 0 40 0v-70M-156-120V120M168-120c-30 10-36 60-30 110h30V120" fill="none" stroke="${dark}" stroke-width="11" stroke-linecap="round"/>`,
  laptop: ({ main, accent, light, dark }: Palette) => `${ground}
    <rect x="-140" y="-122" width="280" height="200" rx="19" fill="${dark}"/><rect x="-122" y="-104" width="244" height="164" rx="6" fill="${light}"/><path d="M-122-104h244v34h-244Z" fill="${main}"/><g fill="${light}"><circle cx="-102" cy="-87" r="6"/><circle cx="-82" cy="-87" r="6"/></g>
    <g opacity=".24">${lines(-48, 3, dark, -102, 100)}</g><rect x="24" y="-50" width="78" height="88" rx="11" fill="${accent}"/><path d="M48-30v48l38-24Z" fill="${dark}"/><path d="M-176 78h352l-14 46a22 22 0 0 1-20 14h-284a22 22 0 0 1-20-14Z" fill="${main}"/><path d="M-40 78h80v13h-80Z" fill="${dark}" opacity=".5"/>`,
};
