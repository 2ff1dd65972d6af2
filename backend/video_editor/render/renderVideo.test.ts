import { spawnSync } from 'node:child_process';
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, beforeAll, expect, test } from '@jest/globals';
import { ffmpegPath, hasSound } from '../../media/ffmpeg';
import { makeSound } from '../../media/sounds';
import { composeVideo } from '../demo/composeVideo';
import { group, sound } from '../demo/demoItems';
import { renderVideo } from './renderVideo';

const folder = mkdtempSync(join(tmpdir(), 'vesks-sound-'));
const film = join(folder, 'film.mp4');
afterAll(() => rmSync(folder, { recursive: true, force: true }));

beforeAll(async () => {
  const { config } = composeVideo(
    {
      id: 'sounds',
      resolution: { width: 64, height: 64 },
      layers: [
        [
          sound('song', [0, 2]),
          sound('song', [3, 5], { volume: 0.25 }),
          sound('song', [5, 7], { isMuted: true }),
          sound('song', [7, 9], { fadeIn: 2 }),
        ],
        // Of what is in the group, only its first two seconds fit.
        [group([9, 11], [[sound('song', [0, 9])]], { volume: 0.5 })],
      ],
    },
    12,
  );
  await renderVideo(config, () => makeSound('song'), film);
});

/** How loud the film is from there on, in dB; silence has about -91. */
function loudness(start: number, seconds: number) {
  const args = ['-ss', start, '-t', seconds, '-i', film, '-af', 'volumedetect', '-f', 'null', '-'];
  const { stderr } = spawnSync(ffmpegPath()!, args.map(String));
  return Number(/mean_volume: (\S+)/.exec(stderr.toString())?.[1]);
}

test.each([
  ['between two sounds', 2.2, 0.6, -91],
  ['at a quarter of the volume', 3, 2, -12],
  ['when it is muted', 5.2, 1.6, -91],
  ['within a group at half the volume', 9, 2, -6],
])('the film is as loud as the editor %s', (_, start, seconds, expected) => {
  const full = expected < -90 ? 0 : loudness(0, 2);
  expect(Math.abs(loudness(start, seconds) - full - expected)).toBeLessThan(1);
});

test('a sound that fades in grows louder', () => {
  const levels = [7, 7.5, 8.5].map(start => loudness(start, 0.5));
  expect(levels).toEqual(levels.toSorted((a, b) => a - b));
  expect(levels[2] - levels[0]).toBeGreaterThan(8);
});

test('a playlist that was uploaded as a film opens no other file', async () => {
  const [other, playlist] = [join(folder, 'other.ts'), join(folder, 'playlist')];
  spawnSync(ffmpegPath()!, ['-i', film, '-vn', other]);
  const lines = ['#EXTM3U', '#EXT-X-TARGETDURATION:12', '#EXTINF:12,', `file://${other}`];
  writeFileSync(playlist, [...lines, '#EXT-X-ENDLIST'].join('\n'));
  expect(await hasSound(other)).toBe(true);
  expect(await hasSound(playlist)).toBe(false);
});
