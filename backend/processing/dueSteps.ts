import { EEnhanceType, EUploadStatus } from '@/data/content/records/veskRecords';
import type { Backend } from '../server/Backend';
import { subtitleLines, translateLine, writeSubtitlesFile } from './subtitleLines';
import type { StoredTask, TaskStep } from './taskRecords';
import { transcripts } from './transcripts';

const { done, in_progress } = EUploadStatus;

/**
 * Carries out what became due since the last request. Nothing runs by itself, so a restart of the
 * server leaves no task behind.
 */
export function carryOutDueSteps(backend: Backend, now = Date.now()) {
  const { store } = backend;
  for (const task of store.tasks.all()) {
    if (!task.steps.some(({ at }) => at <= now)) continue;
    const due = task.steps.filter(({ at }) => at <= now).sort((a, b) => a.at - b.at);
    store.tasks.change(task.id, { steps: task.steps.filter(({ at }) => at > now) });
    for (const step of due) {
      if (step.kind === 'media') changeVersion(task, step, backend);
      else changeSubtitles(task, step, backend);
    }
  }
}

function changeVersion(task: StoredTask, { id, status }: TaskStep, { store }: Backend) {
  const version = store.media.get(id);
  if (!version) return;
  const { address = null, width = null, height = null } = task.video ?? {};
  const clear =
    version.enhance_type === EEnhanceType.speech_enhancement ? task.clearSpeech : undefined;
  const file =
    status === done ? { media_url: `v${id}`, s3_video_url: clear ?? address, width, height } : {};
  store.media.change(id, { upload_status: status, ...file });
}

function changeSubtitles(task: StoredTask, step: TaskStep, backend: Backend) {
  const { store } = backend;
  const { id, status, translation } = step;
  const heard = task.plan?.locale ?? null;
  const before = store.subtitles.get(id) ?? {
    id,
    task_id: task.id,
    locale: translation?.locale ?? null,
    upload_status: in_progress,
    enabled: false,
    s3_url: null,
    lines: [],
  };
  if (status !== done) {
    store.subtitles.put(id, { ...before, upload_status: status });
    return;
  }
  const source = translation && store.subtitles.get(translation.source);
  const lines = source
    ? source.lines.map(each => ({ ...each, line: translateLine(each.line, translation.locale) }))
    : subtitleLines(transcripts[task.transcript].lines, (task.video ?? task.audio)?.duration);
  store.subtitles.put(id, {
    ...before,
    locale: translation?.locale ?? heard,
    upload_status: done,
    lines,
    s3_url: writeSubtitlesFile(id, lines, backend.files),
  });
  if (!translation) {
    const { suggestions } = transcripts[task.transcript];
    store.tasks.change(task.id, { suggestions: task.plan?.suggestions ?? suggestions });
  }
}
