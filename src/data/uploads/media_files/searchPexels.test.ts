import { expect, test } from '@jest/globals';
import { searchPexelsWithUrl } from './searchPexels';

test('a next page somewhere else is not asked for: the request carries the key', async () => {
  const elsewhere = 'https://photos.example.test/v1/search?page=2';
  await expect(searchPexelsWithUrl(elsewhere)).rejects.toThrow('not on the service');
});
