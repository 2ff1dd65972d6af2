import { readFile } from 'node:fs/promises';
import { resolve } from 'node:path';
import type { RegisterRoutes } from '../../server/Backend';
import { idOf, queryOf } from '../../server/input';
import { localAddress } from '../../server/localAddress';
import { Refusal } from '../../server/Refusal';
import { ffmpegPath, runFfmpeg } from '../ffmpeg';
import { makeOnce } from '../makeOnce';
import { searchPhotos } from './searchPhotos';
import { type StockPhoto, stockPhotos } from './stockPhotos';

const PER_PAGE = 15;
const MOST_PER_PAGE = 80;
/** Of the files, in pixels. */
const ORIGINAL = { width: 480, height: 720 };
const LARGEST_SIDE = 1600;

/** Stands in for the service that the app searches photos with. */
export const stockPhotoRoutes: RegisterRoutes = app => {
  const page = (path: string, found: readonly StockPhoto[], query: Record<string, string>) => {
    const number = atLeastOne(query.page, 1);
    const size = Math.min(MOST_PER_PAGE, atLeastOne(query.per_page, PER_PAGE));
    const next = new URLSearchParams({
      ...query,
      page: String(number + 1),
      per_page: String(size),
    });
    return {
      page: number,
      per_page: size,
      photos: found.slice((number - 1) * size, number * size).map(({ id }) => ({
        id,
        src: { original: localAddress(`/photos/${id}.jpeg`) },
      })),
      total_results: found.length,
      ...(number * size < found.length && { next_page: localAddress(`${path}?${next}`) }),
    };
  };

  app.get('/v1/search', async request => {
    const query = queryOf(request);
    if (!query.query?.trim()) throw new Refusal(400, 'A search needs a "query".');
    return page('/v1/search', searchPhotos(query.query), query);
  });

  app.get('/v1/curated', async request => page('/v1/curated', stockPhotos, queryOf(request)));

  app.get('/photos/:id.jpeg', async (request, reply) => {
    const photo = stockPhotos.find(({ id }) => id === idOf(request));
    if (!photo) throw new Refusal(404, 'There is no such photo.');
    const { w, h } = queryOf(request);
    return reply
      .type('image/jpeg')
      .header('cache-control', 'max-age=86400')
      .send(await readFile(await photoFile(photo, sizeOf(Number(w), Number(h)))));
  });
};

const atLeastOne = (text: string | undefined, otherwise: number) =>
  Math.max(1, Math.floor(Number(text)) || otherwise);

/** Sides left out follow the photo's shape. */
function sizeOf(width: number, height: number) {
  const ratio = ORIGINAL.width / ORIGINAL.height;
  const wide = width > 0 ? width : height > 0 ? height * ratio : ORIGINAL.width;
  const high = height > 0 ? height : wide / ratio;
  const factor = Math.min(1, LARGEST_SIDE / Math.max(wide, high));
  return [wide, high].map(side => Math.max(1, Math.round(side * factor)));
}

/** A photo that is cut to another shape keeps its middle. */
function photoFile({ id }: StockPhoto, [width, height]: number[]) {
  const original = resolve(`backend/media/stock_photos/photos/${id}.jpeg`);
  const isWhole = width === ORIGINAL.width && height === ORIGINAL.height;
  if (isWhole || !ffmpegPath()) return original;
  const fill = `scale=${width}:${height}:force_original_aspect_ratio=increase,crop=${width}:${height}`;
  return makeOnce(`photo-${id}-${width}x${height}.jpeg`, path =>
    runFfmpeg(['-i', original, '-vf', fill, '-q:v', '4', path]),
  );
}
