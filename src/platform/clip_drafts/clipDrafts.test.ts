import { expect, jest, test } from '@jest/globals';
import { extractThumbnail } from '@/platform/video_thumbnail/extractThumbnail';
import { clipDrafts } from './clipDrafts';

jest.mock('@/platform/video_thumbnail/extractThumbnail', () => ({
  extractThumbnail: jest.fn(() => Promise.reject(new Error('No picture'))),
}));
jest.mock('expo-file-system', () => {
  const files = new Set<string>(['/recorded.mp4', '/picture.jpeg']);
  class File {
    uri: string;
    constructor(...parts: string[]) {
      this.uri = parts.join('/');
    }
    get exists() {
      return files.has(this.uri);
    }
    async copy({ uri }: File) {
      files.add(uri);
    }
    delete() {
      files.delete(this.uri);
    }
  }
  return {
    File,
    Directory: class {
      create() {}
    },
    Paths: { document: '/documents' },
  };
});

const draft = {
  id: 'one',
  savedAt: 1,
  duration: 9,
  start: 0,
  end: 9,
  source: 'camera' as const,
  music: null,
};

/** The picture comes when the test says so. */
function holdPicture() {
  let draw = () => {};
  jest.mocked(extractThumbnail).mockReturnValueOnce(
    new Promise<string>(resolve => {
      draw = () => resolve('/picture.jpeg');
    }),
  );
  return async () => {
    draw();
    await new Promise(resolve => setTimeout(resolve, 20));
  };
}

test('a clip is kept before its picture is there', async () => {
  const draw = holdPicture();
  await clipDrafts.save(draft, '/recorded.mp4');
  expect(await clipDrafts.list()).toEqual([{ ...draft, thumbnail: null }]);
  expect(await clipDrafts.open('one')).toBe('/documents/clips/one.mp4');

  // Cut meanwhile.
  await clipDrafts.save({ ...draft, end: 5 }, '/recorded.mp4');
  await draw();
  expect(await clipDrafts.list()).toEqual([
    { ...draft, end: 5, thumbnail: '/documents/clips/one.jpeg' },
  ]);
});

test('a late picture brings no deleted clip back', async () => {
  const draw = holdPicture();
  await clipDrafts.save({ ...draft, id: 'two' }, '/recorded.mp4');
  await clipDrafts.remove('two');
  await draw();
  expect((await clipDrafts.list()).map(({ id }) => id)).not.toContain('two');
});

test('a clip that is discarded while it is copied stays away', async () => {
  const saving = clipDrafts.save({ ...draft, id: 'three' }, '/recorded.mp4');
  await clipDrafts.remove('three');
  await saving;
  expect((await clipDrafts.list()).map(({ id }) => id)).not.toContain('three');
});
