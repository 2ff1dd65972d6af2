import { expect, test } from '@jest/globals';
import { formatSubtitles } from './formatSubtitles';

test.each([
  ['00:01:02.345 --> 00:01:05.000', [62.345, 65, '01:02', '01:05']],
  ['01:00:05.000 --> 01:00:07.500', [3605, 3607.5, '00:05', '00:07']],
  ['00:00:01.000 --> 00:00:02.000 align:start', [1, 2, '00:01', '00:02']],
  ['01:02.000 --> 01:03.000', [0, 0, '', '']],
])('%s', (time_line, times) => {
  const [{ startTime, endTime, startTimeText, endTimeText, line }] = formatSubtitles([
    { num: 1, line: 'Hello', time_line },
  ]);
  expect([startTime, endTime, startTimeText, endTimeText]).toEqual(times);
  expect(line).toBe('Hello');
});
