import type { Readable } from 'node:stream';
import { nanoid } from 'nanoid';
import { signedInUser } from '../accounts/sessions';
import type { RegisterRoutes } from '../server/Backend';
import { bodyOf, isRecord, queryOf, textOf } from '../server/input';
import { originOf } from '../server/localAddress';
import { Refusal } from '../server/Refusal';
import { refuse } from './slotRoutes';
import { BUCKET, openSlot } from './slots';
import { storeObject } from './storeObject';
import { finishParts, writePart } from './uploadedParts';
import type { StoredUpload } from './uploadRecords';

const MAX_PARTS = 10_000;

/** Uploads in parts that travel side by side. */
export const partRoutes: RegisterRoutes = (app, backend) => {
  const { store, files } = backend;

  app.get('/api/presign_multi_part_upload_urls/', async request => {
    const { file_name, part_numbers } = queryOf(request);
    const partCount = countParts(part_numbers);
    const { key, task } = openSlot(request, { fileName: file_name, kind: 'video' }, store);
    const uploadId = nanoid();
    store.uploads.change(key, { uploadId, partCount });
    const address = `${originOf(request)}/${BUCKET}/${key}?upload=${uploadId}`;
    return {
      upload_id: uploadId,
      urls: Array.from({ length: partCount }, (_, index) => `${address}&part=${index + 1}`),
      task_id: task,
    };
  });

  app.put<{ Params: { key: string } }>(`/${BUCKET}/:key`, async (request, reply) => {
    const { key } = request.params;
    const { upload: uploadId, part } = queryOf(request);
    const upload = store.uploads.get(key);
    const number = Number(part);
    if (!upload?.uploadId || upload.uploadId !== uploadId || !isPart(number, upload)) {
      return refuse(reply, 404, 'NoSuchUpload', 'There is no such upload.');
    }
    const body = (request.body as Readable | undefined) ?? request.raw;
    // Late parts are answered like all others and change nothing.
    if (upload.isStored) {
      body.resume();
      return reply.header('ETag', upload.parts[number].etag).send();
    }
    const size = Number(request.headers['content-length']);
    const stored = await writePart(body, number, size, upload, files);
    if (store.uploads.get(key)) {
      store.uploads.change(key, { parts: { ...store.uploads.get(key)?.parts, [number]: stored } });
    }
    return reply.header('ETag', stored.etag).send();
  });

  app.post('/api/complete_multi_part_upload/', async request => {
    const user = signedInUser(request, store);
    const { parts, upload_id, task_id } = bodyOf(request);
    const uploadId = textOf(upload_id, 'upload_id');
    const upload = store.uploads.find(each => each.uploadId === uploadId);
    if (!upload || upload.task !== task_id || store.tasks.get(upload.task)?.creator !== user.id) {
      throw new Refusal(404, `There is no upload "${uploadId}".`);
    }
    // The client asks again when only the answer was lost.
    if (!upload.isStored) {
      checkParts(parts, upload);
      await storeObject(upload.key, await finishParts(upload, files), backend);
    }
    return { task_id: upload.task };
  });
};

const isPart = (number: number, { partCount }: StoredUpload) =>
  Number.isInteger(number) && number >= 1 && number <= partCount;

function countParts(sent: string | undefined) {
  let numbers: unknown;
  try {
    numbers = JSON.parse(sent ?? '');
  } catch {
    numbers = null;
  }
  const isCount =
    Array.isArray(numbers) &&
    numbers.length > 0 &&
    numbers.length <= MAX_PARTS &&
    numbers.every((number, index) => number === index + 1);
  if (!isCount) throw new Refusal(400, '"part_numbers" has to be a list like [1,2,3].');
  return (numbers as number[]).length;
}

function checkParts(sent: unknown, { parts, partCount }: StoredUpload) {
  const isWhole =
    Array.isArray(sent) &&
    sent.length === partCount &&
    sent.every(
      (part, index) =>
        isRecord(part) && part.PartNumber === index + 1 && part.ETag === parts[index + 1]?.etag,
    );
  if (!isWhole) throw new Refusal(400, `The list of parts does not fit the ${partCount} stored.`);
}
