import { expect, test } from '@jest/globals';
import { moved } from './moved';

const list = [1, 2, 3].map(id => ({ id }));

test.each([
  [1, 1, [2, 1, 3]],
  [1, 2, [2, 3, 1]],
  [3, -1, [1, 3, 2]],
])('%d by %d places', (id, steps, order) => {
  expect(moved(list, id, steps).map(item => item.id)).toEqual(order);
});

test.each([
  ['the first up', 1, -1],
  ['the last down', 3, 1],
  ['one that is not there', 4, 1],
])('%s stays the same list', (_what, id, steps) => expect(moved(list, id, steps)).toBe(list));
