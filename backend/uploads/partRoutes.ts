import type { Readable } from 'node:stream';
import type { FastifyReply, FastifyRequest } from 'fastify';
import { nanoid } from 'nanoid';
import { signedInUser } from '../accounts/sessions';
import type { RegisterRoutes } from '../server/Backend';
import { bodyOf, isRecord, queryOf, textOf, wholeNumber } from '../server/input';
import { originOf } from '../server/localAddress';
import { Refusal } from '../server/Refusal';
import { bucketOf, buckets } from './buckets';
import { refuse } from './slotRoutes';
import { openAssetSlot, openSlot } from './slots';
import { storeObject } from './storeObject';
import { finishParts, writePart } from './uploadedParts';
import type { StoredUpload } from './uploadRecords';

const MAX_PARTS = 10_000;
const ASSETS = '/api/common_services/cloud_asset/s3/upload/multipart';

/** Uploads in parts that travel side by side. */
export const partRoutes: RegisterRoutes = (app, backend) => {
  const { store, files } = backend;
  const joining = new Map<string, Promise<unknown>>();

  app.get('/api/presign_multi_part_upload_urls/', async request => {
    const { file_name, part_numbers } = queryOf(request);
    const partCount = countParts(part_numbers);
    const upload = openSlot(request, { fileName: file_name, kind: 'video' }, store);
    return openParts(upload, partCount, request);
  });

  app.get(`${ASSETS}/create`, async request => {
    const { orgId, part_numbers } = queryOf(request);
    const partCount = countParts(part_numbers);
    const upload = openAssetSlot(request, wholeNumber(orgId, 'orgId'), store);
    return openParts(upload, partCount, request);
  });

  function openParts(upload: Readonly<StoredUpload>, partCount: number, request: FastifyRequest) {
    const uploadId = nanoid();
    store.uploads.change(upload.key, { uploadId, partCount });
    const address = `${originOf(request)}/${bucketOf(upload)}/${upload.key}?upload=${uploadId}`;
    return {
      upload_id: uploadId,
      urls: Array.from({ length: partCount }, (_, index) => `${address}&part=${index + 1}`),
      task_id: upload.task,
    };
  }

  for (const bucket of buckets) app.put(`/${bucket}/:key`, takePart);

  async function takePart(request: FastifyRequest, reply: FastifyReply) {
    const { key } = request.params as { key: string };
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
    if (!Number.isInteger(size))
      return refuse(reply, 411, 'MissingContentLength', 'How long is it?');
    const stored = await writePart(body, number, size, upload, files);
    if (store.uploads.get(key)) {
      store.uploads.change(key, { parts: { ...store.uploads.get(key)?.parts, [number]: stored } });
    }
    return reply.header('ETag', stored.etag).send();
  }

  for (const path of ['/api/complete_multi_part_upload/', `${ASSETS}/complete`]) {
    app.post(path, joinParts);
  }

  async function joinParts(request: FastifyRequest) {
    const user = signedInUser(request, store);
    const { parts, upload_id, task_id } = bodyOf(request);
    const uploadId = textOf(upload_id, 'upload_id');
    const upload = store.uploads.find(each => each.uploadId === uploadId);
    if (!upload || upload.task !== task_id || upload.creator !== user.id) {
      throw new Refusal(404, `There is no upload "${uploadId}".`);
    }
    // The client asks again when only the answer was lost, perhaps while the parts are being joined.
    if (!upload.isStored) {
      checkParts(parts, upload);
      const join = async () => storeObject(upload.key, await finishParts(upload, files), backend);
      const joined = joining.get(uploadId) ?? join().finally(() => joining.delete(uploadId));
      joining.set(uploadId, joined);
      await joined;
    }
    return { task_id: upload.task };
  }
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
