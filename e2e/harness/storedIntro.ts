import type { LocalBackend } from './LocalBackend';

/** Address of the video that the newest vesk begins with, once the server has it whole. */
export async function storedIntro(backend: LocalBackend) {
  const { media, vesks } = await backend.state();
  const [intro] = (Object.values(vesks).at(-1)?.vesk_sections ?? []) as { task_id: string }[];
  const video = intro && Object.values(media).find(({ task_id }) => task_id === intro.task_id);
  return String(video?.s3_video_url ?? '');
}
