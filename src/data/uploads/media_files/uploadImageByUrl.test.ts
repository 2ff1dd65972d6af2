import { expect, jest, test } from '@jest/globals';
import { plainApi } from '@/core/http/plainApi';
import { VesksApi } from '@/core/http/vesksApi';
import { hurryPauses } from '@/test/hurryPauses';
import { withCreator } from '@/test/withCreator';
import { uploadImageByUrl } from './uploadImageByUrl';

jest.mock('@/core/tracking/consoleLines');
// The device: it keeps the one file that was loaded last.
const mockDevice = { file: new ArrayBuffer(0) };
jest.mock('@/platform/files/downloadFile', () => ({
  downloadFile: (url: string) => ({ file: mockDownload(url) }),
  sweepFolder: () => undefined,
}));
jest.mock('@/platform/files/formFile', () => ({
  formFile: async (_address: string, name: string, type: string) =>
    new File([mockDevice.file], name, { type }),
}));

async function mockDownload(url: string) {
  const answer = await plainApi.get<ArrayBuffer>(url, { responseType: 'arraybuffer' });
  mockDevice.file = answer.data;
  return { address: 'file:///photo', type: answer.headers['content-type'] as string };
}

const on = withCreator();
hurryPauses();

const photo = (id: number) =>
  new URL(`/photos/${id}.jpeg?cs=tinysrgb&fit=crop&h=36.1&w=24.8`, VesksApi.defaults.baseURL).href;
const uploads = () => on.requests('/api/media/');

test('a photo becomes a picture of the server, also after a bad start', async () => {
  on.backend.rules.add({ path: '/photos/*', times: 1, status: 500 });
  on.backend.rules.add({ path: '/api/media/', times: 1, status: 500 });
  const media = await uploadImageByUrl({ url: photo(4200) });
  expect(media?.image_url).toMatch(/\/files\/media\/[\w-]{21}\.jpg$/);
  expect(uploads()).toHaveLength(2);
  expect(uploads()[1].parts).toMatchObject([
    { name: 'file', filename: expect.stringMatching(/^[\w-]+\.jpeg$/), type: 'image/jpeg' },
    { name: 'file_type', value: 'image' },
    { name: 'media_url', value: '' },
  ]);
});

test('what the photo service answers in place of a photo is never uploaded', async () => {
  expect(await uploadImageByUrl({ url: photo(1) })).toBeUndefined();
  expect(on.requests('/photos/1.jpeg')).toHaveLength(5);
  expect(uploads()).toHaveLength(0);
});
