/*
 * Runs whole uploads against a test backend that records requests and can be told to delay, refuse
 * or drop them. Tests set such rules, upload a generated film, and check the stored bytes or the
 * number of requests made. The network state is a mock that is switched by hand, which lets a test
 * take the connection away in the middle of an upload.
 */
import { createHash } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { beforeEach, expect, jest, test } from '@jest/globals';
import { appActivitySaga } from '@/core/activity/appActivitySaga';
import { setConfig } from '@/core/activity/appActivitySlice';
import { EFileType } from '@/data/content/records/veskRecords';
import { getNetworkState, onNetworkChange } from '@/platform/network/network';
import { hurryPauses } from '@/test/hurryPauses';
import { until } from '@/test/startTestApp';
import { withCreator } from '@/test/withCreator';
import type { UploadProgress, UploadRequest } from './uploadRecords';
import { uploadToS3 } from './uploadToS3';
import { videoEndpoints } from './videoEndpoints';

jest.mock('@/core/tracking/consoleLines');
jest.mock('@/platform/network/network');
// The files of these tests are those of a browser.
jest.mock('@/platform/files/openLocalFile', () =>
  jest.requireActual('@/platform/files/openLocalFile.web'),
);
jest.mock('@/platform/files/putSlice', () => jest.requireActual('@/platform/files/putSlice.web'));
jest.mock('@/platform/files/postFile', () => jest.requireActual('@/platform/files/postFile.web'));

const MB = 1024 ** 2;
const PARTS = '/storage/*';
const FORM = '/storage';

const on = withCreator(appActivitySaga);
const wait = hurryPauses();

const watchers = new Set<() => void>();
/**
 * The new state is set before the watchers are told, so one that asks for it when told gets the
 * new one.
 */
const setOnline = (isConnected: boolean) => {
  jest.mocked(getNetworkState).mockReturnValue({ isConnected, type: '', ip: '', carrier: '' });
  watchers.forEach(tell => tell());
};

beforeEach(() => {
  setOnline(true);
  // Keeps the listener where setOnline can reach it; the returned function takes it out again.
  jest.mocked(onNetworkChange).mockImplementation(listener => {
    watchers.add(listener);
    return () => void watchers.delete(listener);
  });
  on.dispatch(setConfig({ featureFlags: { multiPartUpload: true } }));
});

/** Every part differs from the others. */
const film = (bytes = 12 * MB) => {
  const content = Buffer.alloc(bytes);
  // Writes the offset itself every 1000 bytes, so swapped parts change the hash. The last write
  // must end inside the buffer: with 1002 bytes, offset 1000 is written at 998.
  for (let at = 0; at < bytes; at += 1000) content.writeUInt32LE(at, Math.min(at, bytes - 4));
  return new File([content], 'canoe.webm', { type: 'video/webm' });
};
const upload = (more: Partial<UploadRequest> = {}) =>
  uploadToS3({
    file: film(),
    ...videoEndpoints(),
    orgId: 12,
    mediaType: EFileType.VIDEO,
    ...more,
  });

const hash = (content: Buffer) => createHash('md5').update(content).digest('hex');
const puts = () => on.sent('PUT', /^\/storage/);

/** What arrived for the task is the film, byte by byte. */
async function expectArrived(task: string, file = film()) {
  const { store, files } = on.backend;
  // A place can be handed out and not be filled, so the task alone isn't enough: the entry must be
  // stored as well.
  const stored = store.uploads.find(each => each.task === task && each.isStored);
  const arrived = readFileSync(files.path(`storage/${stored?.key}`));
  expect(hash(arrived)).toBe(hash(Buffer.from(await file.arrayBuffer())));
}

test('parts arrive whole and in order, however late or often each of them fails', async () => {
  const { rules } = on.backend;
  rules.add({ path: PARTS, query: { part: '1' }, times: 1, delayMs: 150 });
  rules.add({ path: PARTS, query: { part: '2' }, times: 2, status: 500 });
  rules.add({ path: PARTS, query: { part: '3' }, times: 1, drop: true });
  const progress: UploadProgress[] = [];
  const { taskId, fileName } = await upload({ onProgress: sent => progress.push(sent) });

  await expectArrived(taskId);
  expect(fileName).toMatch(/^[\w-]{10}\.webm$/);
  // One PUT for part 1, three for part 2 and two for part 3: only the failed parts are sent again.
  expect(puts()).toHaveLength(6);
  expect(progress.at(-1)).toEqual({ sent: 12 * MB, total: 12 * MB });
  expect(on.sent('POST', /^\/storage/)).toEqual([]);
});

test('when parts fail side by side they go one by one, then all in one form', async () => {
  const { rules } = on.backend;
  // Five refusals use up the tries of part 2, so the parallel round fails and the sequential one
  // finds the rule spent.
  rules.add({ path: PARTS, query: { part: '2' }, times: 5, status: 503 });
  await expectArrived((await upload()).taskId);
  const asked = on.sent('GET', /presign_multi/);
  // Two object names show that the second round asked for new addresses instead of using the first
  // ones again.
  expect(new Set(asked.map(({ query }) => query.file_name)).size).toBe(2);
  expect(asked[0].query.part_numbers).toBe('[1,2,3]');

  rules.add({ path: PARTS, status: 503 });
  await expectArrived((await upload()).taskId);
  const [form] = on.sent('POST', /^\/storage/);
  // S3 ignores form fields that come after the file, so the file has to be last.
  expect(form.parts?.at(-1)).toMatchObject({ name: 'file', filename: expect.any(String) });
});

test('a refused form begins anew with another place, and no record tells where to', async () => {
  const xml = '<?xml version="1.0"?>\n<Error><Code>SlowDown</Code></Error>';
  // The fifth form goes through. Each one took its own details, hence the five requests for them
  // below.
  on.backend.rules.add({ path: FORM, times: 4, status: 503, body: xml });
  const { taskId } = await upload({
    file: film(500),
    multiPartEndpoints: { preSignEndpoint: null, completeEndpoint: null },
  });
  await expectArrived(taskId, film(500));
  expect(on.sent('POST', /s3_upload_url/)).toHaveLength(5);
  expect(on.sent('GET', /presign_multi/)).toEqual([]);

  const told = await until(() => {
    // Gives false until the final record has been sent, so the wait goes on; then it gives the
    // text itself.
    const records = JSON.stringify(on.sent('POST', /crm\/track/).map(({ body }) => body));
    return records.includes('uploadToS3: done') && records;
  });
  expect(told).toContain('SlowDown');
  expect(told).not.toMatch(/x-signature|\/storage/);
});

test('a refused upload is tried again in one set, and says so at the first failure', async () => {
  on.backend.rules.add({ path: '/api/s3_upload_url/', status: 500 });
  on.backend.rules.add({ path: '/api/presign_multi_part_upload_urls/', status: 500 });
  const onTryAgain = jest.fn();
  await expect(upload({ onTryAgain })).rejects.toThrow('failed to get upload details');
  // Five in all, not five times five: no outer retry repeats the set.
  expect(on.sent('POST', /s3_upload_url/)).toHaveLength(5);
  expect(onTryAgain).toHaveBeenCalled();
});

test('a lost connection costs no try: the upload goes on when it is back', async () => {
  on.backend.rules.add({ path: PARTS, drop: true });
  const uploading = upload();
  await until(() => puts().length === 3);
  setOnline(false);
  await new Promise(resolve => wait(resolve, 400));
  // Three parts with five tries each could make 15 requests; staying below 10 shows that the tries
  // stopped while offline.
  expect(puts().length).toBeLessThan(10);
  on.backend.rules.remove();
  setOnline(true);
  await expectArrived((await uploading).taskId);
  expect(on.sent('POST', /^\/storage/)).toEqual([]);
});

test('an aborted upload ends at once and sends nothing more', async () => {
  on.backend.rules.add({ path: PARTS, delayMs: 300 });
  const cancel = new AbortController();
  // The expectation is attached before the abort, so the rejection isn't left unhandled.
  const failed = expect(upload({ signal: cancel.signal })).rejects.toThrow('');
  await until(() => puts().length === 3);
  const sent = on.sent('POST', /s3_upload|complete/).length;
  cancel.abort();
  await failed;
  // Outlasts the delay of 300, so that answers to the three open requests could still set off
  // more.
  await new Promise(resolve => wait(resolve, 500));
  expect(puts()).toHaveLength(3);
  expect(on.sent('POST', /s3_upload|complete/)).toHaveLength(sent);
});
