const tile = (top: string, bottom: string, drawing: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 218 308"><defs><linearGradient id="g" x1="0" y1="0" x2=".4" y2="1"><stop offset="0" stop-color="${top}"/><stop offset="1" stop-color="${bottom}"/></linearGradient></defs><rect width="218" height="308" fill="url(#g)"/><g fill="none" stroke="#fff" stroke-width="9" stroke-linecap="round" stroke-linejoin="round">${drawing}</g></svg>`;

/** Upright tiles of the helper panels. */
export const helperPictures = {
  // A waving hand of a new colleague, as a speech bubble with a smile.
  welcome: tile(
    '#5685fd',
    '#1253fa',
    `<path d="M50 96h118a16 16 0 0 1 16 16v74a16 16 0 0 1-16 16h-56l-34 30v-30H50a16 16 0 0 1-16-16v-74a16 16 0 0 1 16-16Z"/>
    <path d="M82 132v6M136 132v6M84 160q25 22 50 0"/>`,
  ),
  safety: tile(
    '#ffb45e',
    '#e2604a',
    `<path d="M48 180a61 61 0 0 1 122 0M34 180h150v18H34ZM92 124v32M126 124v32M92 124q17-8 34 0"/>`,
  ),
  howTo: tile(
    '#41c3a9',
    '#0f8a7e',
    `<path d="M60 92h98a12 12 0 0 1 12 12v104a12 12 0 0 1-12 12H60a12 12 0 0 1-12-12V104a12 12 0 0 1 12-12Z"/>
    <path d="M68 126l8 8 14-16M68 164l8 8 14-16M110 128h38M110 166h38M68 198h80"/>`,
  ),
  answer: tile(
    '#ff9fb8',
    '#d8456f',
    `<path d="M74 132a35 35 0 1 1 52 31q-17 9-17 27"/><path stroke-width="15" d="M109 222h.1"/>`,
  ),
  novelty: tile(
    '#b79cff',
    '#7a3fe0',
    `<path d="M42 128h134v30H42ZM54 158h110v58H54ZM109 128v88"/>
    <path d="M109 128q-36 2-36-18t19-14q14 5 17 32 3-27 17-32 19-6 19 14t-36 18Z"/>`,
  ),
  light: tile(
    '#ffd166',
    '#f0963a',
    `<circle cx="109" cy="154" r="32"/>
    <path d="M109 92v-14M109 230v-14M47 154H33M185 154h-14M65 110l-10-10M163 208l-10-10M65 198l-10 10M163 100l-10 10"/>`,
  ),
  sound: tile(
    '#a98bf0',
    '#6a41c8',
    `<path d="M109 82a24 24 0 0 1 24 24v44a24 24 0 0 1-48 0v-44a24 24 0 0 1 24-24Z"/>
    <path d="M62 146a47 47 0 0 0 94 0M109 194v34M82 228h54"/>`,
  ),
  framing: tile(
    '#6fc3e8',
    '#2a7fb8',
    `<path d="M44 112V88h28M146 88h28v24M174 196v24h-28M72 220H44v-24"/>
    <circle cx="109" cy="136" r="19"/><path d="M74 192c4-20 16-29 35-29s31 9 35 29"/>`,
  ),
  steady: tile(
    '#7fd6a4',
    '#2b9462',
    `<path d="M72 82h74a10 10 0 0 1 10 10v50a10 10 0 0 1-10 10H72a10 10 0 0 1-10-10V92a10 10 0 0 1 10-10Z"/>
    <circle cx="109" cy="117" r="16"/><path d="M109 152v78M109 172l-36 58M109 172l36 58"/>`,
  ),
  background: tile(
    '#ff9d7a',
    '#d9573a',
    `<path d="M38 218h142M48 118h122M66 118V88M84 118V80M102 118V88M138 118v-26h18v26"/>
    <circle cx="109" cy="162" r="17"/><path d="M76 218c2-20 14-30 33-30s31 10 33 30"/>`,
  ),
  share: tile(
    '#f58fb4',
    '#c8467f',
    `<circle cx="66" cy="154" r="19"/><circle cx="152" cy="104" r="19"/><circle cx="152" cy="204" r="19"/>
    <path d="M83 144l52-30M83 164l52 30"/>`,
  ),
  followUp: tile(
    '#7d93ad',
    '#33475f',
    `<path d="M46 86v130h130M76 186v-30M106 186v-62M136 186v-44M166 186V98"/>`,
  ),
  playlist: tile(
    '#6fc3e8',
    '#2a7fb8',
    `<path d="M44 104h130M44 142h130M44 180h58M44 218h58M134 176v48l38-24Z"/>`,
  ),
  quiz: tile(
    '#a98bf0',
    '#6a41c8',
    `<circle cx="58" cy="106" r="15"/><circle cx="58" cy="154" r="15"/><circle cx="58" cy="202" r="15"/>
    <path d="M94 106h80M94 154h80M94 202h80"/><path stroke-width="11" d="M58 154h.1"/>`,
  ),
  ideas: tile(
    '#ffd166',
    '#f0963a',
    `<path d="M88 196c0-20-26-26-26-58a47 47 0 0 1 94 0c0 32-26 38-26 58ZM90 214h38M98 232h22"/>`,
  ),
};
