/*
 * Returns outdoor things as fragments of SVG markup, one function for each, painted in the colours
 * of the palette it is given. A fragment has no svg element around it, so the caller has to supply
 * one and move or scale the drawing. SVG paints in the order of the markup, so within each string
 * the back comes first and whatever covers it comes later. The functions share only the ground
 * shadow and keep no state: the same palette gives the same string.
 */
import type { Palette } from './palettes';

// Drawn around (0, 0), at most 340 wide and 320 high, standing on y = 150.

const ground = '<ellipse cx="0" cy="152" rx="150" ry="15" fill="#000" opacity=".16"/>';

/**
 * Each function takes from the palette just the colours it uses. The few colours written out as
 * hex, such as skin and wood, stay the same in every palette. No element has an id, so several
 * drawings can stand in one SVG without clashing.
 */
export const outdoorObjects = {
  // The flap starts with the same curve as the body, from (-104, -50) over the top to (104, -50),
  // so a change to one outline has to be made to the other. The roll on top is 50 high with rx 25,
  // which makes its ends half circles; the pale spot sits at the centre of the left one, y = -176
  // + 25 = -151.
  rucksack: ({ main, shade, accent, dark, light }: Palette) => `${ground}
    <path d="M-40-132a40 34 0 0 1 80 0" fill="none" stroke="${dark}" stroke-width="13"/>
    <path d="M-112-10c-26 8-34 34-34 70v50c0 18 10 28 26 28h20Z M112-10c26 8 34 34 34 70v50c0 18-10 28-26 28h-20Z" fill="${shade}"/>
    <path d="M-104-50c0-54 40-88 104-88s104 34 104 88v164c0 22-14 36-36 36H-68c-22 0-36-14-36-36Z" fill="${main}"/>
    <path d="M-104-50c0-54 40-88 104-88s104 34 104 88v18c-40 34-168 34-208 0Z" fill="${shade}"/>
    <path d="M-72 42h144v70c0 14-8 22-22 22H-50c-14 0-22-8-22-22Z" fill="${shade}"/><path d="M-72 42h144v24c-40 16-104 16-144 0Z" fill="${main}"/>
    <path d="M-48-30v62M48-30v62" stroke="${dark}" stroke-width="12"/><path d="M-58-6h20v20h-20ZM38-6h20v20H38Z" fill="${accent}"/>
    <path d="M-124-166h248v-2a0 0 0 0 1 0 0" fill="none"/><rect x="-122" y="-176" width="244" height="50" rx="25" fill="${accent}"/>
    <path d="M-70-176v50M70-176v50" stroke="${dark}" stroke-width="9"/><circle cx="-122" cy="-151" r="12" fill="${light}" opacity=".6"/>`,
  // The dark opening comes before the two light flaps, which cover its sides. Both flaps end at
  // its tip, (0, -66): the left one gets there by relative steps, 150 - 216 = -66. The ropes start
  // at y = 70, where the canvas is about 121 to either side, so x = 120 puts them on its edge.
  tent: ({ main, shade, accent, dark, light }: Palette) => `${ground}
    <path d="M0-128 170 150H-170Z" fill="${main}"/><path d="M0-128 170 150H64Z" fill="${shade}"/>
    <path d="M0-66 58 150H-58Z" fill="${dark}"/><path d="M0-66-58 150h-34c50-60 82-130 92-216Z" fill="${light}"/><path d="M0-66 58 150h34C42 90 10 20 0-66Z" fill="${light}" opacity=".8"/>
    <path d="M0-128v-34" stroke="${dark}" stroke-width="8" stroke-linecap="round"/><path d="M0-162l46 15-46 15Z" fill="${accent}"/>
    <path d="M-120 70-190 150M120 70l70 80" stroke="${light}" stroke-width="5"/>`,
  // There is no ground shadow, as this one floats: the pale strokes at the bottom stand for water.
  // The paddler is painted over the hull, and the arm after the paddle so that the hand lies on
  // it. The arm ends at (-4, 16), where the paddle passes at about y = 15; move them together.
  // Face and arm repeat one fixed colour.
  canoe: ({ main, shade, accent, dark, light }: Palette) => `
    <path d="M-188 42c-4 62 66 92 188 92s192-30 188-92c-50 30-112 42-188 42s-138-12-188-42Z" fill="${main}"/>
    <path d="M-176 78c34 38 92 56 176 56s142-18 176-56c-48 18-106 26-176 26s-128-8-176-26Z" fill="${shade}"/>
    <path d="M-188 42c50 30 112 42 188 42s138-12 188-42c-54 16-116 22-188 22s-134-6-188-22Z" fill="${light}"/>
    <path d="M-60 66-46-20a24 24 0 0 1 48 0l8 88Z" fill="${accent}"/><circle cx="-22" cy="-70" r="27" fill="#e0a27c"/><path d="M-51-76a29 29 0 0 1 58 0l20 6H-51Z" fill="${dark}"/>
    <path d="M-106-74 84 92" stroke="${dark}" stroke-width="10" stroke-linecap="round"/><path d="M70 70l30 2 34 46c8 14-8 26-20 16L76 100ZM-92-52l-30-4-32-44c-8-14 8-26 20-16l38 32Z" fill="${light}"/>
    <path d="M-30-4-4 16" stroke="#e0a27c" stroke-width="14" stroke-linecap="round"/>
    <path d="M-210 142h120M40 150h170M-60 164h60" stroke="${light}" stroke-width="8" stroke-linecap="round" opacity=".75"/>`,
  // The back boot is painted first, in the shaded colour, and the front one overlaps it. Its
  // points are scaled before they are moved: the bottom of its sole, y = 140, becomes 140 * .9 -
  // 10 = 116, higher than the front sole at 150, which makes it look farther away.
  boots: ({ main, shade, accent, dark, light }: Palette) => `${ground}
    <g transform="translate(-52 -10) scale(.9)" opacity=".92"><path d="M-70-130H26l4 120c28 26 96 28 112 70v46H-74Z" fill="${shade}"/><path d="M-80 106h226v34H-80Z" fill="${dark}"/></g>
    <path d="M-64-120H40l4 118c30 28 98 28 114 72v46H-68Z" fill="${main}"/><path d="M-64-120H40l1 30H-65Z" fill="${shade}"/>
    <path d="M84 46c40 10 66 28 74 48v22H60c2-30 10-52 24-70Z" fill="${shade}"/>
    <path d="M-74 116h238v26a8 8 0 0 1-8 8H-66a8 8 0 0 1-8-8Z" fill="${dark}"/><path d="M-74 116h238v9H-74Z" fill="${light}"/>
    <path d="M2-74 44-60M4-44l42 14M8-14l42 12M26 16l38-2M52 36l26-16" stroke="${accent}" stroke-width="9" stroke-linecap="round"/>`,
  // Three panels meet at x = -58 and x = 58, and the middle one has a fixed, darker paper colour
  // so that the folds show. The route ends at (102, -64), and the pin painted after it has its tip
  // at (106, -56). Round caps add 4.5 to both ends of a dash, so the gaps of 15 look like 6.
  map: ({ main, accent, dark, light, land }: Palette) => `${ground}
    <path d="M-170-92-58-126V112l-112 34ZM58-92l112-34V112L58 146Z" fill="${light}"/><path d="M-58-126 58-92v238L-58 112Z" fill="#e9e4d4"/>
    <path d="M-170-20c40-20 70-4 112-24v70c-44 16-70 4-112 28Z" fill="${land[0]}"/><path d="M-58-44c40-14 70 20 116 6v62c-46 16-76-14-116 0Z" fill="${land[0]}" opacity=".8"/>
    <path d="M58-38c40-10 70-40 112-42v60c-40 0-76 36-112 44Z" fill="${land[0]}"/>
    <path d="M-134 96c20-50 60-20 84-64s60-10 86-30 50-50 66-66" fill="none" stroke="${main}" stroke-width="9" stroke-dasharray="20 15" stroke-linecap="round"/>
    <circle cx="-134" cy="96" r="13" fill="${dark}"/><path d="M106-56c-28-34-40-52-40-74a40 40 0 0 1 80 0c0 22-12 40-40 74Z" fill="${accent}"/><circle cx="106" cy="-130" r="15" fill="${light}"/>`,
  // The circles leave out cx and cy, which default to 0, and rotate turns around the same point,
  // so the needle stays centred. The pale face of 126 on the disc of 150 leaves a rim 24 wide. The
  // knob reaches down to y = -140 and is painted first, so the disc hides its lower edge.
  compass: ({ main, accent, dark, light }: Palette) => `${ground}
    <rect x="-18" y="-176" width="36" height="36" rx="9" fill="${accent}"/><circle r="150" fill="${accent}"/><circle r="126" fill="${light}"/>
    <path d="M0-112v22M0 90v22M-112 0h22M90 0h22" stroke="${dark}" stroke-width="9" stroke-linecap="round"/>
    <path d="M-78-78l10 10M68 68l10 10M78-78 68-68M-68 68l-10 10" stroke="${dark}" stroke-width="6" stroke-linecap="round" opacity=".5"/>
    <g transform="rotate(32)"><path d="M0-96 24 0H-24Z" fill="${main}"/><path d="M0 96 24 0H-24Z" fill="${dark}"/></g><circle r="12" fill="${accent}"/>`,
  // The glow comes before the ground, so the shadow darkens it instead of being tinted by it. The
  // glass ends at y = -54 + 140 = 86, exactly where the base begins, and the base ends at 86 + 34
  // + 30 = 150.
  lantern: ({ main, shade, accent, dark, light }: Palette) => `
    <circle cy="20" r="170" fill="${accent}" opacity=".25"/>${ground}
    <path d="M-74-70C-74-180 74-180 74-70" fill="none" stroke="${dark}" stroke-width="9"/>
    <path d="M-62-84h124l16 30H-78Z" fill="${main}"/><path d="M-30-108h60v26h-60Z" fill="${shade}"/>
    <path d="M-66-54H66l14 140H-80Z" fill="${light}" opacity=".85"/><path d="M0-24c34 38 40 62 26 84-12 20-40 20-52 0-12-22 4-36 10-50 4 10 8 14 14 16 0-18-4-32 2-50Z" fill="${accent}"/><path d="M2 30c14 18 14 32 4 40-8 6-20 2-22-8-2-12 12-18 18-32Z" fill="${main}"/>
    <path d="M-34-54-42 86M34-54l8 140" stroke="${dark}" stroke-width="6" opacity=".4"/><path d="M-92 86H92v34a30 30 0 0 1-30 30H-62a30 30 0 0 1-30-30Z" fill="${main}"/><path d="M-92 86H92v16H-92Z" fill="${shade}"/>`,
  // Three flames lie inside one another, from the largest to the smallest. The logs come after
  // them and hide their feet. A log's round cap has a radius of 17, so the cut face of 11 leaves 6
  // of bark around it.
  campfire: ({ main, shade, accent, light }: Palette) => `
    <circle cy="30" r="180" fill="${accent}" opacity=".22"/>${ground}
    <path d="M8-150c90 84 112 142 88 208-24 60-144 70-184 6C-122 4-70-36-58-92c18 18 26 34 32 54 26-30 38-66 34-112Z" fill="${main}"/>
    <path d="M10-64c58 58 66 96 46 136-22 38-92 36-112-4-14-32 10-54 20-84 12 12 18 22 22 34 16-24 24-48 24-82Z" fill="${accent}"/>
    <path d="M4 20c28 28 30 48 18 66-14 18-44 14-50-6-4-18 8-28 14-40 6 6 10 10 12 16 4-10 8-22 6-36Z" fill="${light}"/>
    <g stroke-linecap="round" stroke-width="34"><path d="M-116 140 108 92" stroke="#7a4a2b"/><path d="M116 140-108 92" stroke="#96603a"/></g>
    <circle cx="116" cy="140" r="11" fill="#d9a877"/><circle cx="-116" cy="140" r="11" fill="#c48f60"/><path d="M-36-170q-10-16 4-30M70-156q-10-14 4-26" stroke="${shade}" stroke-width="7" stroke-linecap="round" fill="none" opacity=".6"/>`,
  // The cloud is painted over the sun. Its right end spans (92, 90) to (98, -26), about 116.2,
  // slightly more than two radii of 58; SVG then enlarges the radius to fit, which gives a half
  // circle.
  weather: ({ accent, light, dark, main }: Palette) => `
    <g stroke="${accent}" stroke-width="15" stroke-linecap="round"><path d="M66-166v-22M150-130l16-16M184-50h22M-18-130l-16-16"/></g><circle cx="66" cy="-50" r="82" fill="${accent}"/>
    <path d="M-112 90H92a58 58 0 0 0 6-116A84 84 0 0 0-62-52a72 72 0 0 0-50 142Z" fill="${light}"/>
    <path d="M-150 44c6 28 24 46 48 46H92c34 0 56-20 62-50-14 16-32 22-58 22H-96c-24 0-40-4-54-18Z" fill="${dark}" opacity=".1"/>
    <path d="M-90 116l-18 40M-20 116l-18 40M50 116l-18 40M110 112l-14 32" stroke="${main}" stroke-width="13" stroke-linecap="round"/>`,
  // The ring is a stroke, not a filled shape: radius 108 and width 76 cover 70 to 146. The four
  // coloured arcs must keep that radius and width to lie exactly on the pale ring.
  lifebuoy: ({ main, light, dark }: Palette) => `${ground}
    <circle r="108" fill="none" stroke="${light}" stroke-width="76"/><g fill="none" stroke="${main}" stroke-width="76"><path d="M-52-95A108 108 0 0 1 52-95M95-52a108 108 0 0 1 0 104M52 95A108 108 0 0 1-52 95M-95 52a108 108 0 0 1 0-104"/></g>
    <circle r="70" fill="none" stroke="${dark}" stroke-width="4" opacity=".25"/><circle r="148" fill="none" stroke="${light}" stroke-width="7"/>
    <path d="M-104-104l-10 34M104-104l10 34M104 104l10-34M-104 104l-10-34" stroke="${dark}" stroke-width="8" stroke-linecap="round"/>`,
  // The outer group turns filling off, as SVG would otherwise fill wheels and frame with black;
  // the saddle stands outside it because it needs a fill. Spokes reach 68 from the hub, just past
  // the tyre's inner edge at 74 - 6.5 = 67.5. Frame, seat tube and pedals all meet at (-10, 72).
  bike: ({ main, accent, dark, light }: Palette) => `${ground}
    <g fill="none"><g stroke="${dark}" stroke-width="13"><circle cx="-104" cy="72" r="74"/><circle cx="104" cy="72" r="74"/></g><g stroke="${light}" stroke-width="3" opacity=".9"><path d="M-104 4v136M-172 72h136M-152 24l96 96M-56 24l-96 96M104 4v136M36 72h136M56 24l96 96M152 24l-96 96"/></g>
    <g stroke="${main}" stroke-width="15" stroke-linecap="round" stroke-linejoin="round"><path d="M-104 72-46-40H68L-10 72Z"/><path d="M-10 72-56-66M104 72 58-84"/></g>
    <path d="M50-86c34-12 56-4 62 16" stroke="${dark}" stroke-width="13" stroke-linecap="round"/></g>
    <path d="M-92-82h68a10 10 0 0 1 0 20h-48Z" fill="${dark}"/><circle cx="-10" cy="72" r="21" fill="${accent}"/><path d="M-10 72 16 108M-10 72l-26-36" stroke="${dark}" stroke-width="9" stroke-linecap="round"/>`,
  // Cap, neck and body touch at y = -138 and y = -114. The shaded part repeats the body's right
  // outline, so both have to change together, and the label comes last to lie across the two.
  bottle: ({ main, shade, accent, light, dark }: Palette) => `${ground}
    <path d="M-36-172h72v34h-72Z" fill="${dark}"/><path d="M-28-138h56v24h-56Z" fill="${light}"/>
    <path d="M-30-114h60c36 12 50 36 50 68v166a30 30 0 0 1-30 30H-50a30 30 0 0 1-30-30V-46c0-32 14-56 50-68Z" fill="${main}"/><path d="M30-114c36 12 50 36 50 68v166a30 30 0 0 1-30 30H18c20-80 24-180 12-264Z" fill="${shade}"/>
    <path d="M-80-10H80v84H-80Z" fill="${light}"/><path d="M-44 56-10 12 12 38 26 24 48 56Z" fill="${accent}"/>`,
};
