import { expect, test } from '@jest/globals';
import { choosePlayableLink, type PlayableLink } from './playableLink';

const link = (name: string): PlayableLink => {
  const [rendition, kind = 'sd'] = name.split(' ');
  return { width: kind === 'any' ? 0 : 100, quality: kind, rendition, link: name };
};

test.each([
  [['360p', '540p', '720p', '1080p'], '540p'],
  [['1080p', '720p'], '720p'],
  [['source', '1080p'], '1080p'],
  [['540p one', '540p two'], '540p two'],
  [['1080p hls', '240p any', '360p any'], '360p any'],
  [['1080p hls'], undefined],
])('of %j plays %s', (names, chosen) => {
  expect(choosePlayableLink(names.map(link))).toBe(chosen);
});
