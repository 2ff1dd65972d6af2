import { expect, test } from '@jest/globals';
import type { UserRecord } from '@/data/accounts/userRecords';
import { getCreatorFilterType, getOtherCreators } from './creatorFilters';

const creator = (id: number, first_name: string) => ({ id, first_name }) as UserRecord;

test('creators are listed by first name, without the user', () => {
  const creators = ['Zoe', 'anna', '', 'Bo', 'Me', 'Bo'].map((name, id) => creator(id, name));
  expect(getOtherCreators(creators, 4).map(({ id }) => id)).toEqual([3, 5, 0, 1, 2]);
});

test.each([
  [null, 'all'],
  [[7], 'me'],
  [[8], 'user'],
  [[8, 9], 'everyone_but_me'],
])('%j is the filter "%s"', (ids, type) => {
  expect(getCreatorFilterType(ids, 7)).toBe(type);
});
