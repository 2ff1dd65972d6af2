import { EEnhanceType, EUploadStatus } from '@/data/content/records/veskRecords';
import { clipAddress, clips } from '../media/clips';
import { translateLine, subtitleLines, writeSubtitlesFile } from '../processing/subtitleLines';
import { openTask, startVersions } from '../processing/tasks';
import { transcripts } from '../processing/transcripts';
import type { Backend } from '../server/Backend';
import type { DemoIntro, DemoVesk } from './DemoVesk';
import { storyAddress } from './stories/storyRoutes';
import { videoState } from './videoStates';

type Video = Extract<DemoIntro, { clip: unknown }>;

/** An uploaded video with what the server has made of it so far; nothing more will come. */
export function addDemoVideo(
  { clip, state, isTranslated }: Video,
  { owner, summary, subject, cover }: DemoVesk,
  organization: number,
  backend: Backend,
) {
  const { store } = backend;
  const task = openTask(organization, owner ?? 0, store);
  const { original, speech, subtitles, locale = languageOf(subject) } = videoState(state);
  const { width, height, seconds } = clips[clip];
  const address =
    typeof cover === 'string' ? storyAddress({ clip, cover, title: subject }) : clipAddress(clip);
  store.tasks.change(task.id, { video: { address, width, height, duration: seconds } });
  for (const { id, enhance_type } of startVersions(task.id, store)) {
    const upload_status = enhance_type === EEnhanceType.original ? original : speech;
    const isDone = upload_status === EUploadStatus.done;
    const file = isDone ? { media_url: `v${id}`, s3_video_url: address, width, height } : {};
    store.media.change(id, { upload_status, ...file });
  }
  if (!subtitles) return task.id;

  const spoken = isTranslated ? transcripts[1].lines : (summary ?? [subject]);
  const languages = isTranslated ? ['en', 'he', 'fr'] : [locale];
  for (const language of languages) {
    const id = store.newId('subtitles');
    const texts =
      language && isTranslated ? spoken.map(line => translateLine(line, language)) : spoken;
    const isDone = subtitles === EUploadStatus.done;
    const lines = isDone ? subtitleLines(texts, seconds) : [];
    store.subtitles.put(id, {
      id,
      task_id: task.id,
      locale: isDone ? language : null,
      upload_status: subtitles,
      enabled: isDone && language === languages[0] && language !== null,
      s3_url: isDone ? writeSubtitlesFile(id, lines, backend.files) : null,
      lines,
    });
  }
  return task.id;
}

const languageOf = (text: string) => (/^[֐-׿]/.test(text) ? 'he' : 'en');
