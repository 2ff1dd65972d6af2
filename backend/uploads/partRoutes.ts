import { createHash } from 'node:crypto';
import { createReadStream, createWriteStream, mkdirSync } from 'node:fs';
import { rename, rm, stat } from 'node:fs/promises';
import type { Readable } from 'node:stream';
import { pipeline } from 'node:stream/promises';
import { nanoid } from 'nanoid';
import { signedInUser } from '../accounts/sessions';
import type { Backend, RegisterRoutes } from '../server/Backend';
import { bodyOf, isRecord, queryOf, textOf } from '../server/input';
import { originOf } from '../server/localAddress';
import { Refusal } from '../server/Refusal';
import { refuse } from './slotRoutes';
import { BUCKET, openSlot } from './slots';
import { storeObject } from './storeObject';
import type { StoredUpload } from './uploadRecords';

const MIN_PART_BYTES = 5 * 1024 * 1024;
const MAX_PARTS = 10_000;

/** Uploads in parts that travel side by side. */
export const partRoutes: RegisterRoutes = (app, backend) => {
  const { store, files } = backend;
  const partFile = (uploadId: string, part: number) => files.path(`parts/${uploadId}-${part}`);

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
    mkdirSync(files.path('parts'), { recursive: true });
    // A part that comes twice at once must not be mixed up: each has a file until it is whole.
    const incoming = `${partFile(uploadId, number)}-${nanoid(6)}`;
    const hash = createHash('md5');
    const body = (request.body as Readable | undefined) ?? request.raw;
    await pipeline(
      body,
      async function* (chunks) {
        for await (const chunk of chunks as AsyncIterable<Buffer>) {
          hash.update(chunk);
          yield chunk;
        }
      },
      createWriteStream(incoming),
    );
    const etag = `"${hash.digest('hex')}"`;
    const current = store.uploads.get(key);
    // Late parts are answered like all others and change nothing.
    if (!current || current.isStored) await rm(incoming, { force: true });
    else {
      await rename(incoming, partFile(uploadId, number));
      store.uploads.change(key, { etags: { ...store.uploads.get(key)?.etags, [number]: etag } });
    }
    return reply.header('ETag', etag).send();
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
      await joinParts(upload, partFile, backend);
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

function checkParts(sent: unknown, { etags, partCount }: StoredUpload) {
  const isWhole =
    Array.isArray(sent) &&
    sent.length === partCount &&
    sent.every(
      (part, index) =>
        isRecord(part) && part.PartNumber === index + 1 && part.ETag === etags[index + 1],
    );
  if (!isWhole) throw new Refusal(400, `The list of parts does not fit the ${partCount} stored.`);
}

async function joinParts(
  { key, uploadId = '', partCount }: StoredUpload,
  partFile: (uploadId: string, part: number) => string,
  backend: Backend,
) {
  const parts = Array.from({ length: partCount }, (_, index) => partFile(uploadId, index + 1));
  for (const part of parts.slice(0, -1)) {
    if ((await stat(part)).size < MIN_PART_BYTES) {
      throw new Refusal(400, `Every part but the last has at least ${MIN_PART_BYTES} bytes.`);
    }
  }
  const whole = `${partFile(uploadId, 0)}-${nanoid(6)}`;
  for (const part of parts) {
    await pipeline(createReadStream(part), createWriteStream(whole, { flags: 'a' }));
  }
  await storeObject(key, whole, backend);
  await Promise.all(parts.map(part => rm(part, { force: true })));
}
