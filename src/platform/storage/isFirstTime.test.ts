import { expect, test } from '@jest/globals';
import { isFirstTime } from './isFirstTime';

test('each thing is explained once on a device', async () => {
  const answers = [];
  for (const key of ['explore', 'filter', 'explore', 'filter'])
    answers.push(await isFirstTime(key));
  expect(answers).toEqual([true, true, false, false]);
});
