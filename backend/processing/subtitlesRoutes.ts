import type { FastifyRequest } from 'fastify';
import { EUploadStatus, type SubtitlesLine } from '@/data/content/records/veskRecords';
import { requireMember } from '../accounts/rights';
import { signedInUser } from '../accounts/sessions';
import { asSubtitlesRecord } from '../content/veskView';
import type { RegisterRoutes } from '../server/Backend';
import { bodyOf, idOf, isRecord, queryOf, textOf, wholeNumber } from '../server/input';
import { Refusal } from '../server/Refusal';
import type { Store } from '../store/Store';
import { usualPlan } from './processingPlan';
import { carryOutDueSteps } from './dueSteps';
import { writeSubtitlesFile } from './subtitleLines';
import { requireTask, requireTaskEditor, schedule, subtitlesOf } from './tasks';

/** Tracks of a task's video, their lines and their languages. */
export const subtitlesRoutes: RegisterRoutes = (app, backend) => {
  const { store } = backend;

  app.get('/api/subtitles/', async request => {
    const user = signedInUser(request, store);
    const task = store.tasks.get(queryOf(request).task_id);
    if (!task) return [];
    requireMember(user, task.organization);
    return subtitlesOf(task.id, store).map(asSubtitlesRecord);
  });

  app.get('/api/subtitles/:id/get_lines/', async request => {
    const { lines, ...track } = trackOf(request, store);
    requireMember(signedInUser(request, store), requireTask(track.task_id, store).organization);
    return { ...asSubtitlesRecord({ ...track, lines }), lines };
  });

  app.patch('/api/subtitles/:id/patch_lines/', async request => {
    const track = editableTrack(request, store);
    const changed = readLines(bodyOf(request).lines);
    const lines = track.lines.map(line => changed.get(line.num) ?? line);
    const s3_url = writeSubtitlesFile(track.id, lines, backend.files);
    return asSubtitlesRecord(store.subtitles.change(track.id, { lines, s3_url }));
  });

  app.patch('/api/subtitles/:id/', async request => {
    const track = editableTrack(request, store);
    const enabled = bodyOf(request).enabled === true;
    for (const { id } of subtitlesOf(track.task_id, store)) {
      if (id === track.id) store.subtitles.change(id, { enabled });
      else if (enabled) store.subtitles.change(id, { enabled: false });
    }
    return asSubtitlesRecord(store.subtitles.get(track.id)!);
  });

  app.post('/api/subtitles/translate/', async request => {
    const { task_id, locale, source_locale } = queryOf(request);
    const task = requireTaskEditor(request, task_id, store);
    if (!/^[a-z]{2,3}(-\w{2,8})?$/i.test(locale ?? '')) {
      throw new Refusal(400, `"${locale}" is no language.`);
    }
    const tracks = subtitlesOf(task.id, store);
    const isOrdered = task.steps.some(({ translation }) => translation?.locale === locale);
    const before = tracks.find(track => track.locale === locale);
    const isTriedAgain = before?.upload_status === EUploadStatus.failed;
    if (isOrdered || (before && !isTriedAgain)) return {};
    const done = tracks.filter(({ upload_status }) => upload_status === EUploadStatus.done);
    const source = done.find(track => track.locale === source_locale) ?? done[0];
    if (!source) throw new Refusal(400, 'There are no subtitles to translate yet.');
    const { translation } = task.plan ?? usualPlan;
    if (before) store.subtitles.change(before.id, { upload_status: EUploadStatus.in_progress });
    const steps = schedule('subtitles', before?.id ?? store.newId('subtitles'), translation, {
      locale,
      source: source.id,
    });
    store.tasks.change(task.id, { steps: [...task.steps, ...steps] });
    carryOutDueSteps(backend);
    return {};
  });

  // Asked without a bearer: the task's id alone names it.
  app.post('/api/common_services/content/subtitles/define_locale', async request => {
    const task = requireTask(bodyOf(request).taskId, store);
    for (const { id, locale, upload_status } of subtitlesOf(task.id, store)) {
      if (!locale && upload_status === EUploadStatus.done) {
        store.subtitles.change(id, { locale: 'en' });
      }
    }
    return { subtitles: subtitlesOf(task.id, store).map(asSubtitlesRecord) };
  });
};

function trackOf(request: FastifyRequest, store: Store) {
  const id = idOf(request);
  const track = store.subtitles.get(id);
  if (!track) throw new Refusal(404, `There are no subtitles ${id}.`);
  return track;
}

function editableTrack(request: FastifyRequest, store: Store) {
  const track = trackOf(request, store);
  requireTaskEditor(request, track.task_id, store);
  return track;
}

function readLines(sent: unknown) {
  if (!Array.isArray(sent) || !sent.every(isRecord)) {
    throw new Refusal(400, '"lines" has to be a list of records.');
  }
  return new Map(
    sent.map(({ num, line, time_line }): [number, SubtitlesLine] => {
      const number = wholeNumber(num, 'num');
      const time = textOf(time_line, 'time_line');
      if (!/^[\d:.]+ --> [\d:.]+$/.test(time)) throw new Refusal(400, `"${time}" is no time line.`);
      return [number, { num: number, line: textOf(line, 'line'), time_line: time }];
    }),
  );
}
