const logo = (background: string, drawing: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 240 240"><rect width="240" height="240" fill="${background}"/>${drawing}</svg>`;

/** Of the demo organizations; one has none. */
export const logos = {
  vesks: logo(
    '#1253fa',
    `<path d="M62 72l44 96a16 16 0 0 0 28 0l22-48" fill="none" stroke="#fff" stroke-width="24" stroke-linecap="round" stroke-linejoin="round"/>
    <circle cx="172" cy="78" r="17" fill="#ffd166"/>`,
  ),
  // A quill that is a fern, over a hill.
  quillfern: logo(
    '#e9f3ea',
    `<path d="M0 196c40-36 84-44 124-26s80 4 116-26v96H0Z" fill="#b9d8be"/>
    <path d="M74 190C92 130 124 84 178 50" fill="none" stroke="#1d5b43" stroke-width="9" stroke-linecap="round"/>
    <g fill="#2f8a62"><path d="M96 150c-26 2-40-8-46-26 24-4 42 4 52 16ZM112 124c-26-2-38-14-40-32 24 0 40 10 48 24ZM132 98c-22-6-32-20-30-38 22 4 34 16 38 30Z"/>
    <path d="M100 146c6 24 24 32 46 28-4-20-20-34-40-36ZM118 118c8 22 26 28 46 22-6-20-22-30-40-30ZM138 92c10 18 26 20 42 12-8-16-20-22-34-20Z" opacity=".8"/></g>`,
  ),
  // A bollard and two waves.
  brindlewick: logo(
    '#103a5c',
    `<path d="M84 66h72v20h-12v54h-48V86H84Z" fill="#f2b544"/>
    <path d="M76 140h88v14H76Z" fill="#d9952a"/>
    <g fill="none" stroke="#bfe0f2" stroke-width="11" stroke-linecap="round">
    <path d="M40 172q20-16 40 0t40 0 40 0 40 0"/><path d="M60 196q15-12 30 0t30 0 30 0 30 0" opacity=".6"/></g>`,
  ),
  // A flask that holds a mountain lake.
  pellwick: logo(
    '#f1edfb',
    `<path d="M100 48h40v54l42 70c8 14-2 28-16 28H74c-14 0-24-14-16-28l42-70Z" fill="#fff" stroke="#4b3a8c" stroke-width="9" stroke-linejoin="round"/>
    <path d="M88 140l18-22 14 16 12-12 40 54c4 8 0 15-8 15H76c-8 0-12-7-8-15Z" fill="#7b62d3"/>
    <path d="M66 172q14-9 27 0t27 0 27 0 27 0l4 8c2 6-2 11-10 11H72c-8 0-12-5-10-11Z" fill="#4fb6d6"/>
    <path d="M92 48h56" stroke="#4b3a8c" stroke-width="11" stroke-linecap="round"/>`,
  ),
  // A tansy of printed dots.
  tansyholt: logo(
    '#fff4d6',
    `<g fill="#e0a100"><circle cx="120" cy="86" r="22"/><circle cx="82" cy="108" r="19"/><circle cx="158" cy="108" r="19"/><circle cx="100" cy="62" r="14"/><circle cx="142" cy="62" r="14"/></g>
    <g fill="#fff4d6"><circle cx="120" cy="86" r="7"/><circle cx="82" cy="108" r="6"/><circle cx="158" cy="108" r="6"/></g>
    <path d="M120 108v84M82 127c4 20 18 34 38 40M158 127c-4 20-18 34-38 40" fill="none" stroke="#33475f" stroke-width="9" stroke-linecap="round"/>`,
  ),
};
