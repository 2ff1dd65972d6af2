/** Drawn behind the head, and over it. */
const hairs = {
  long: {
    back: 'M56 108c0-44 26-70 64-70s64 26 64 70c0 34 6 62 14 84H42c8-22 14-50 14-84Z',
    front: 'M70 108c0-36 20-56 50-56s50 20 50 56c-16-4-30-12-40-26-12 14-34 24-60 26Z',
  },
  bob: {
    back: 'M58 112c0-46 26-72 62-72s62 26 62 72c0 18-2 34-8 46H66c-6-12-8-28-8-46Z',
    front: 'M70 108c0-36 20-56 50-56s50 20 50 56c-2-14-8-20-16-22H86c-8 2-14 8-16 22Z',
  },
  bun: {
    back: 'M98 34a22 20 0 1 1 44 0a22 20 0 1 1-44 0ZM70 104c0-38 20-58 50-58s50 20 50 58v16H70Z',
    front: 'M70 108c0-36 20-56 50-56s50 20 50 56c-10-18-28-28-50-28s-40 10-50 28Z',
  },
  short: {
    back: 'M70 104c0-40 20-60 50-60s50 20 50 60v14H70Z',
    front:
      'M72 110c-6-36 12-62 46-62 36 0 56 24 50 62-4-12-8-20-12-26-22 4-48 2-66-8-8 8-14 20-18 34Z',
  },
  curly: {
    back:
      'M62 96a22 22 0 0 1 8-36a26 26 0 0 1 38-20a28 28 0 0 1 38 4a26 26 0 0 1 28 24a22 22 0 0 1 4 34' +
      'a16 16 0 0 1-8 20H70a16 16 0 0 1-8-26Z',
    front:
      'M70 108c0-36 20-56 50-56s50 20 50 56a14 14 0 0 1-14-12a16 16 0 0 1-22-8a18 18 0 0 1-28 0a16 16 0 0 1-22 8a14 14 0 0 1-14 12Z',
  },
  none: { back: '', front: '' },
};
export type Hair = keyof typeof hairs;

const darkHair = ['#2b2320', '#2b2320', '#4a3024', '#8d8f96'];
const lightHair = ['#7a4a2b', '#b5793f', '#d8b36a', '#a5432b'];
const faces = [
  { skin: '#f6d3bd', hairColors: [...lightHair, ...darkHair] },
  { skin: '#eebd9d', hairColors: [...lightHair, ...darkHair] },
  { skin: '#d99c76', hairColors: darkHair },
  { skin: '#b97a55', hairColors: darkHair },
  { skin: '#8c5a3c', hairColors: ['#1f1917', '#1f1917', '#a9abb1'] },
  { skin: '#6b432d', hairColors: ['#17120f', '#17120f', '#a9abb1'] },
];
const shirts = ['#1253fa', '#0f8a7e', '#e2604a', '#7a4fd0', '#f0a63a', '#33475f', '#c8467f'];
const backgrounds = ['#dfe8ff', '#d9f1ea', '#ffe6d8', '#ece2fb', '#fff0cf', '#e3e9f0', '#fbdde8'];

export const isHair = (text: unknown): text is Hair =>
  typeof text === 'string' && Object.hasOwn(hairs, text);

/** A portrait for a name: the same name always gives the same face. */
export function drawAvatar(name: string, chosenHair?: Hair) {
  const pick = picker(name);
  const styles = Object.keys(hairs).filter(style => style !== 'none') as Hair[];
  const { skin, hairColors } = pick(faces);
  const hairColor = pick(hairColors);
  const shirt = pick(shirts);
  const background = pick(backgrounds);
  const hair = hairs[chosenHair ?? pick(styles)];
  const hasGlasses = pick([true, false, false, false]);
  const hasBeard = (chosenHair === 'short' || chosenHair === 'none') && pick([true, false]);
  const hasCollar = pick([true, false]);

  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 240 240">
<rect width="240" height="240" fill="${background}"/>
<path d="${hair.back}" fill="${hairColor}"/>
<path d="M24 240c2-42 34-62 74-66h44c40 4 72 24 74 66Z" fill="${shirt}"/>
<path d="M98 150h44v26c0 14-10 22-22 22s-22-8-22-22Z" fill="${skin}"/>
<path d="M98 160c8 10 36 10 44 0v8c-12 12-32 12-44 0Z" fill="#000" opacity=".12"/>
${hasCollar ? '<path d="M94 174l26 28-16 16-22-40ZM146 174l-26 28 16 16 22-40Z" fill="#fff" opacity=".85"/>' : ''}
<circle cx="72" cy="116" r="10" fill="${skin}"/><circle cx="168" cy="116" r="10" fill="${skin}"/>
<path d="M72 100c0-30 20-46 48-46s48 16 48 46v18c0 32-22 52-48 52s-48-20-48-52Z" fill="${skin}"/>
${
  hasBeard
    ? `<path d="M72 116c4 12 14 18 26 18 6-6 38-6 44 0 12 0 22-6 26-18 2 38-18 60-48 60s-50-22-48-60Z" fill="${hairColor}"/>`
    : ''
}
<path d="${hair.front}" fill="${hairColor}"/>
<path d="M90 104q10-6 20 0M130 104q10-6 20 0" stroke="${hairColor}" stroke-width="4" stroke-linecap="round" fill="none"/>
<circle cx="100" cy="116" r="4.5" fill="#26201d"/><circle cx="140" cy="116" r="4.5" fill="#26201d"/>
<path d="M120 118l-4 14h7" stroke="#000" stroke-opacity=".22" stroke-width="3" stroke-linecap="round" stroke-linejoin="round" fill="none"/>
<path d="M106 144q14 13 28 0Z" fill="#fff" stroke="#a2463c" stroke-width="3" stroke-linejoin="round"/>
<circle cx="88" cy="134" r="8" fill="#e8604a" opacity=".16"/><circle cx="152" cy="134" r="8" fill="#e8604a" opacity=".16"/>
${
  hasGlasses
    ? '<g fill="none" stroke="#33475f" stroke-width="3.5"><circle cx="100" cy="116" r="15"/><circle cx="140" cy="116" r="15"/><path d="M115 114q5-4 10 0M85 112l-12-3M155 112l12-3"/></g>'
    : ''
}
</svg>`;
}

/** Picks from lists, always the same for the same text. */
function picker(text: string) {
  let state = 2166136261;
  for (const letter of text) state = Math.imul(state ^ (letter.codePointAt(0) ?? 0), 16777619);
  return <T>(choices: readonly T[]) => {
    state = Math.imul(state ^ (state >>> 15), 2246822507) + 0x9e3779b9;
    return choices[((state ^ (state >>> 13)) >>> 0) % choices.length];
  };
}
