import { expect, test } from '@jest/globals';
import { linesOf, timelineOf } from '@/test/timelineVideo';
import { fitSounds } from './fitSounds';

const freeEnd = (at: number, latest: number) => ({ freeEnd: { at, latest } });

test.each([
  ['is cut when a film is shorter', ['m:audio 0-90', 'a 0-22'], freeEnd(90, 90), 'm 0-22'],
  ['goes on when films are added', ['m:audio 0-22', 'a 0-22, b 22-40'], freeEnd(22, 90), 'm 0-40'],
  ['ends with its file', ['m:audio 5-22', 'a 0-40'], freeEnd(17, 25), 'm 5-30'],
  [
    'leaves the next sound alone',
    ['m:audio 0-9, n:audio 20-30', 'a 0-40'],
    freeEnd(9, 90),
    'm 0-20, n 20-30',
  ],
  ['plays whole without pictures', ['m:audio 0-22'], freeEnd(22, 90), 'm 0-90'],
  ['is cut when it was moved', ['m:audio 3-25', 'a 0-22'], freeEnd(22, 90), 'm 3-22'],
  ['stays where it was drawn to', ['m:audio 0-50', 'a 0-22'], freeEnd(90, 90), 'm 0-50'],
  ['stays where no picture is', ['m:audio 30-50', 'a 0-22'], freeEnd(20, 60), 'm 30-50'],
])('music %s', (_name, lines, m, expected) => {
  const fitted = fitSounds(timelineOf(lines, { m }));
  expect(linesOf(fitted)[0]).toBe(expected);
  expect(fitted.duration).toBe(Math.max(...Object.values(fitted.itemsMap).map(({ end }) => end)));
  expect(fitSounds(fitted)).toBe(fitted);
});
