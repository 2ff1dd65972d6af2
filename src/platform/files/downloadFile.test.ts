import { expect, jest, test } from '@jest/globals';
import { downloadFile, sweepFolder } from './downloadFile';

const mockFiles = new Set(['/cache/films/of an earlier run.mp4']);

jest.mock('expo-file-system', () => ({
  Directory: class {
    exists = true;
    uri: string;
    constructor(...parts: string[]) {
      this.uri = parts.join('/');
    }
    create() {}
    delete() {
      for (const file of mockFiles) if (file.startsWith(this.uri)) mockFiles.delete(file);
    }
  },
  File: {
    async downloadFileAsync(_url: string, place: { uri: string }) {
      const uri = `${place.uri}/film.mp4`;
      mockFiles.add(uri);
      return { uri, type: 'video/mp4' };
    },
  },
}));

test('a film that waits for its upload outlives the next download', async () => {
  const load = () => {
    sweepFolder('/cache/films');
    return downloadFile('https://films.test/1', '/cache/films').file;
  };
  const [first, second] = [await load(), await load()];
  expect([...mockFiles]).toEqual([first.address, second.address]);
});
