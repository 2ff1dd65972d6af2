import { expect, test } from '@jest/globals';
import { readEmbedCode } from './readEmbedCode';

const SITE = 'https://docs.google.com/presentation/d/e/2PACX-x/embed';
const code = (src: string, more = 'width="960" height="569"') =>
  `<iframe src="${src}" frameborder="0" ${more} allowfullscreen="true"></iframe>`;

test('a code as Google Slides gives it', () => {
  const src = `${SITE}?start=true&loop=false&delayms=5000`;
  expect(readEmbedCode(code(src))).toEqual({
    file_type: 'google_slides',
    media_url: src,
    original_embed: code(src),
    embed_version: '1',
    width: 960,
    height: 569,
    delayms: 5000,
    start: true,
    loop: false,
  });
});

test.each([
  ['no settings', SITE, { delayms: 3000, start: false, loop: false }],
  ['no delay', `${SITE}?delayms=0&loop=true`, { delayms: 3000, loop: true }],
  ['a delay that is none', `${SITE}?delayms=soon`, { delayms: 3000 }],
])('%s', (_name, src, fields) => {
  expect(readEmbedCode(code(src))).toMatchObject(fields);
});

test('sizes that are no numbers give way to the usual ones', () => {
  const media = readEmbedCode(code(SITE, 'width="100%" height="100%"'));
  expect(media).toMatchObject({ width: 960, height: 569 });
});

test.each([
  ['an address alone', SITE],
  ['a code with a line break after it', `${code(SITE)}\n`],
  ['a script', code('javascript:alert(1)')],
  ['a page in the code itself', code('data:text/html,hello')],
  ['no address', '<iframe width="960"></iframe>'],
])('%s is refused', (_name, text) => {
  expect(readEmbedCode(text)).toBeUndefined();
});
