import { readFileSync } from 'node:fs';
import { resolve } from 'node:path';
import { gzipSync } from 'node:zlib';
import type { RegisterRoutes } from '../server/Backend';

const packages = 'node_modules/@expo-google-fonts';

/** Family, folder, its files there. The app's own, as small as in browsers; the others are for summary cards. */
const families = [
  ['Rubik', 'src/assets/fonts', ['400Regular', '500Medium', '700Bold']],
  ['Frank Ruhl Libre', `${packages}/frank-ruhl-libre/400Regular`, ['400Regular']],
  ['Fredoka', `${packages}/fredoka/400Regular`, ['400Regular']],
  ['Amatic SC', `${packages}/amatic-sc/400Regular`, ['400Regular']],
] as const;

const fonts = families.flatMap(([family, folder, cuts]) =>
  cuts.map(cut => {
    const file = `${family.replaceAll(' ', '')}_${cut}.ttf`;
    return { family, weight: parseInt(cut, 10), file, source: resolve(folder, file) };
  }),
);

/** Browsers load only those that a page uses. */
export const fontFaces = fonts
  .map(
    ({ family, weight, file }) =>
      `@font-face { font-family: "${family}"; font-weight: ${weight}; font-display: swap; src: url("/learner/fonts/${file}") }`,
  )
  .join('\n');

export const learnerFontRoutes: RegisterRoutes = app => {
  for (const { file, source } of fonts) {
    app.get(`/learner/fonts/${file}`, async (_request, reply) =>
      reply
        .type('font/ttf')
        .header('cache-control', 'public, max-age=604800')
        .header('content-encoding', 'gzip')
        .send(gzipSync(readFileSync(source))),
    );
  }
};
