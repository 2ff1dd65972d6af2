import { randomBytes } from 'node:crypto';
import { extname } from 'node:path';
import type { FastifyRequest } from 'fastify';
import { nanoid } from 'nanoid';
import { requireCreator } from '../accounts/rights';
import { signedInUser } from '../accounts/sessions';
import { openTask, requireTaskEditor } from '../processing/tasks';
import { queryOf, textOf } from '../server/input';
import { originOf } from '../server/localAddress';
import type { Store } from '../store/Store';
import { bucketOf } from './buckets';
import type { StoredUpload } from './uploadRecords';

/**
 * A place for one object, in the task that the address names or in a new one: the video then joins
 * the sound that came ahead of it.
 */
export function openSlot(
  request: FastifyRequest,
  { organization, fileName, kind }: Slot,
  store: Store,
): Readonly<StoredUpload> {
  const user = signedInUser(request, store);
  const named = queryOf(request).task_id;
  const task = named ? requireTaskEditor(request, named, store) : undefined;
  const owner = task?.organization ?? organization ?? defaultOrganization(user);
  requireCreator(user, owner);
  const extension = /^\.\w{1,5}$/.exec(extname(textOf(fileName, 'file name')))?.[0] ?? '';
  const key = `${nanoid(16)}${extension.toLowerCase()}`;
  const { id } = task ?? openTask(owner, user.id, store);
  return reserve({ key, task: id, kind, creator: user.id }, store);
}

/** A place for media of the timeline editor: no task processes them. */
export function openAssetSlot(request: FastifyRequest, organization: number, store: Store) {
  const user = signedInUser(request, store);
  requireCreator(user, organization);
  const key = nanoid(20);
  return reserve({ key, task: key, kind: 'asset', creator: user.id }, store);
}

const reserve = (
  upload: Pick<StoredUpload, 'key' | 'task' | 'kind' | 'creator'>,
  store: Store,
): Readonly<StoredUpload> =>
  store.uploads.put(upload.key, {
    ...upload,
    signature: randomBytes(16).toString('hex'),
    parts: {},
    partCount: 0,
    isStored: false,
  });

/** What the app fills its form with. */
export const formOf = (upload: Readonly<StoredUpload>, request: FastifyRequest) => ({
  url: `${originOf(request)}/${bucketOf(upload)}`,
  fields: {
    key: upload.key,
    success_action_status: '204',
    'x-signature': upload.signature,
  },
  task_id: upload.task,
});

interface Slot {
  /** Absent where the client doesn't say for whom: then the user's default organization. */
  organization?: number;
  fileName: unknown;
  kind: 'video' | 'audio';
}

type User = ReturnType<typeof signedInUser>;

const defaultOrganization = ({ memberships }: User) =>
  (memberships.find(each => each.is_default) ?? memberships.find(each => each.is_creator))
    ?.organization ?? 0;
