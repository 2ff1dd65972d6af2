import { readFileSync } from 'node:fs';
import { resolve } from 'node:path';
import type { RegisterRoutes } from '../server/Backend';

const folder = resolve('node_modules/@expo-google-fonts');

/** Family, its package, weights. The app's own; those after the first are for summary cards. */
const families = [
  ['Rubik', 'rubik', ['400Regular', '500Medium', '600SemiBold', '700Bold']],
  ['Frank Ruhl Libre', 'frank-ruhl-libre', ['400Regular']],
  ['Fredoka', 'fredoka', ['400Regular']],
  ['Amatic SC', 'amatic-sc', ['400Regular']],
] as const;

const fonts = families.flatMap(([family, name, cuts]) =>
  cuts.map(cut => {
    const file = `${family.replaceAll(' ', '')}_${cut}.ttf`;
    return { family, weight: parseInt(cut, 10), file, source: `${name}/${cut}/${file}` };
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
        .send(readFileSync(`${folder}/${source}`)),
    );
  }
};
