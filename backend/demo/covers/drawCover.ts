import { localAddress } from '../../server/localAddress';
import { backdrops, type BackdropName } from './backdrops';
import { indoorObjects } from './indoorObjects';
import { outdoorObjects } from './outdoorObjects';
import { palettes, type PaletteName } from './palettes';

const objects = { ...outdoorObjects, ...indoorObjects };

/** What it shows, where, and in which colours: "canoe-lake-dawn". */
export type CoverName = `${keyof typeof objects}-${BackdropName}-${PaletteName}`;

export const coverAddress = (name: CoverName) => localAddress(`/drawings/covers/${name}.svg`);

const own = <Table extends object>(table: Table, key: string | undefined) =>
  key !== undefined && Object.hasOwn(table, key) ? table[key as keyof Table] : undefined;

/** Backdrop and object apart, so that films can move them. */
export function drawCoverLayers(name: string) {
  const [object, place, colors] = name.split('-');
  const draw = own(objects, object);
  const backdrop = own(backdrops, place);
  const palette = own(palettes, colors);
  if (!draw || !backdrop || !palette) return undefined;
  const [top, bottom] = palette.sky;
  return {
    backdrop: `<defs><linearGradient id="sky" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="${top}"/><stop offset=".8" stop-color="${bottom}"/></linearGradient></defs><rect y="-100" width="800" height="800" fill="url(#sky)"/>${backdrop(palette)}`,
    object: `<g transform="translate(400 ${place === 'poster' ? 306 : 340}) scale(1.2)">${draw(palette)}</g>`,
  };
}

export const asCoverFile = (drawing: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="800" height="800" viewBox="0 -100 800 800">${drawing}</svg>`;

export function drawCover(name: string) {
  const layers = drawCoverLayers(name);
  return layers && asCoverFile(layers.backdrop + layers.object);
}
