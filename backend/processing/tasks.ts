import type { FastifyRequest } from 'fastify';
import { nanoid } from 'nanoid';
import {
  blankMedia,
  EEnhanceType,
  EFileType,
  EUploadStatus,
} from '@/data/content/records/veskRecords';
import { requireEditor } from '../accounts/rights';
import { signedInUser } from '../accounts/sessions';
import type { StoredMedia } from '../content/contentRecords';
import { Refusal } from '../server/Refusal';
import type { Store } from '../store/Store';
import { usualPlan, type PlannedStep } from './processingPlan';
import type { StoredFile, StoredTask, TaskStep } from './taskRecords';
import { transcripts } from './transcripts';

/** The one plan in its collection, so that a reset forgets it. */
export const NEXT_PLAN = 'next';

export function requireTask(id: unknown, store: Store) {
  const task = typeof id === 'string' ? store.tasks.get(id) : undefined;
  if (!task) throw new Refusal(400, `There is no upload task "${String(id)}".`);
  return task;
}

/** Its video belongs to the vesk that shows it, before there is one to whoever sent it. */
export function requireTaskEditor(request: FastifyRequest, id: unknown, store: Store) {
  const task = requireTask(id, store);
  const vesk = store.vesks.find(each => each.vesk_sections.some(({ task_id }) => task_id === id));
  const owner = vesk ? vesk.owner : task.creator;
  requireEditor(signedInUser(request, store), task.organization, owner);
  return task;
}

/** A task may stay without a file for ever. */
export function openTask(organization: number, creator: number, store: Store) {
  const id = nanoid(12);
  return store.tasks.put(id, {
    id,
    organization,
    creator,
    video: null,
    audio: null,
    plan: null,
    steps: [],
    transcript: store.tasks.all().length % transcripts.length,
    suggestions: null,
  });
}

/** The versions of the task's video, the original first. */
export const versionsOf = (task: string, store: Store) =>
  store.media.all().filter(({ task_id }) => task_id === task);

export const subtitlesOf = (task: string, store: Store) =>
  store.subtitles.all().filter(({ task_id }) => task_id === task);

/** Both versions are listed as soon as somebody waits for them. */
export function startVersions(task: string, store: Store) {
  const before = versionsOf(task, store);
  if (before.length) return before;
  return Object.values(EEnhanceType).map(type =>
    store.media.put(...entry(newVersion(task, type, store))),
  );
}

const entry = <T extends { id: number }>(record: T): [number, T] => [record.id, record];

const newVersion = (task: string, type: EEnhanceType, store: Store): StoredMedia => ({
  id: store.newId('media'),
  task_id: task,
  file_type: EFileType.VIDEO,
  enhance_type: type,
  upload_status: EUploadStatus.in_progress,
  enabled: type === EEnhanceType.original,
  approved: false,
  ...blankMedia,
});

/** Sound alone gives subtitles; a video gives all, but for subtitles that are well under way. */
export function startProcessing(
  id: string,
  kind: 'video' | 'audio',
  file: StoredFile,
  store: Store,
) {
  const task = requireTask(id, store);
  const plan = task.plan ?? store.processingPlans.get(NEXT_PLAN) ?? usualPlan;
  const steps = [...task.steps];
  if (kind === 'video') {
    for (const version of startVersions(id, store)) {
      steps.push(...schedule('media', version.id, plan[version.enhance_type!]));
    }
  }
  if (needsSubtitles(task, store)) {
    for (const track of subtitlesOf(id, store)) store.subtitles.remove(track.id);
    steps.push(...schedule('subtitles', store.newId('subtitles'), plan.subtitles));
  }
  store.tasks.change(id, { [kind]: file, plan, steps });
}

/** Sound that could not be understood is tried again with the video. */
function needsSubtitles(task: Readonly<StoredTask>, store: Store) {
  if (task.steps.some(({ kind }) => kind === 'subtitles')) return false;
  return subtitlesOf(task.id, store).every(
    ({ upload_status }) => upload_status === EUploadStatus.failed,
  );
}

export const schedule = (
  kind: TaskStep['kind'],
  id: number,
  steps: PlannedStep[],
  translation?: TaskStep['translation'],
): TaskStep[] =>
  steps.map(([ms, status]) => ({ at: Date.now() + ms, kind, id, status, translation }));
