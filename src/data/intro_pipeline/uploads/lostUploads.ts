import { useSelector } from 'react-redux';
import { nameOfIntro } from '@/data/content/intro/nameOfIntro';
import { isIntroProcessingSelector } from '@/data/content/open_vesk/isIntroProcessing';
import { introRunSelector } from '@/data/content/intro/introRun';
import type { VeskRecord } from '@/data/content/records/veskRecords';
import { selectedVeskSelector } from '@/data/content/vesks/veskSelectors';
import { useLoaded } from '@/platform/lifecycle/useLoaded';
import { sharedValue } from '@/platform/lifecycle/sharedValue';
import { isLockHeld } from '@/platform/page/tabLock';
import { notesByVesk } from '../notesByVesk';

/** A video that was being taken to its vesk, by whatever run of the app. */
export interface VideoOnItsWay {
  veskId: number;
  /** Of the run that takes it there: its tab holds a lock of this name. */
  processId: string;
  /** As long as the vesk has this intro, the video hasn't arrived. '' for none. */
  introBefore: string;
  /** Of the timeline editor, whose film the server makes without anybody's help. */
  videoId?: string;
  isBroken?: boolean;
  /** A picture of the video, which a vesk without a cover has got ahead of it. */
  coverUrl?: string;
}

const videos = notesByVesk<VideoOnItsWay>('videos-on-their-way');
/** Runs of this tab: whether one is under way is known here. */
const ours = new Set<string>();

/** Outlives a reload, which cuts the upload off: the file itself does not. */
export function noteUpload(video: VideoOnItsWay) {
  ours.add(video.processId);
  videos.change(video.veskId, before => ({ ...before, ...video }));
}

/** It has arrived, or its creator has given it up. */
export const forgetUpload = (veskId: number) => videos.change(veskId, () => undefined);

/** The server couldn't make it, and is not asked again before its maker says so. */
export const noteBrokenFilm = (veskId: number) =>
  videos.change(veskId, before => before && { ...before, isBroken: true });

/** A film is lost only when another try has failed here: until then somebody goes on waiting for it. */
const isWaitedFor = async ({ processId, videoId, isBroken }: VideoOnItsWay) =>
  (videoId !== undefined && !isBroken && !ours.has(processId)) || (await isLockHeld(processId));

/** Those that nobody waits for any more, since their page has ended. */
export async function findLeftFilms() {
  const noted = await videos.read();
  const areHeld = await Promise.all(noted.map(({ processId }) => isLockHeld(processId)));
  return noted.filter(({ videoId, isBroken }, index) => videoId && !isBroken && !areHeld[index]);
}

const lostVideos = sharedValue<readonly VideoOnItsWay[]>([]);
let look: Promise<void> | undefined;

/** Once for all cards that ask at the same time. */
export function lookForLostVideos() {
  look ??= findLostVideos().finally(() => (look = undefined));
}

async function findLostVideos() {
  const noted = await videos.read();
  const areUnderWay = await Promise.all(noted.map(isWaitedFor));
  lostVideos.set(noted.filter((_, index) => !areUnderWay[index]));
}

/** Whether the last look has found that the video of this vesk hasn't arrived. */
export const useIsVideoLost = (vesk: VeskRecord | null | undefined) =>
  lostVideos.useOf(lost =>
    lost.some(
      ({ veskId, introBefore }) => veskId === vesk?.id && introBefore === nameOfIntro(vesk),
    ),
  );

/** The video that was meant for the open vesk and hasn't arrived. This tab doesn't take it there. */
function useNotedVideo() {
  const vesk = useSelector(selectedVeskSelector);
  const isProcessing = useSelector(isIntroProcessingSelector);
  const introRun = useSelector(introRunSelector);
  const id = vesk?.id;
  const key = id && !isProcessing ? `${id} ${introRun}` : undefined;
  const found = useLoaded(key, async () => {
    const video = (await videos.read()).find(({ veskId }) => veskId === id);
    const isElsewhere = video && !ours.has(video.processId) && (await isWaitedFor(video));
    return video && { ...video, isElsewhere };
  })?.value;
  const isMissing =
    !isProcessing && found?.veskId === id && found?.introBefore === nameOfIntro(vesk);
  return isMissing ? found : undefined;
}

/** Nothing is on its way any more. */
export function useLostVideo(): VideoOnItsWay | undefined {
  const video = useNotedVideo();
  return video?.isElsewhere ? undefined : video;
}

/** Another tab, or the server, is still at it. */
export const useIsVideoElsewhere = () => useNotedVideo()?.isElsewhere === true;
