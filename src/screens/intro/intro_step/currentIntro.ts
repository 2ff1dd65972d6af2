import type { CreateVeskState } from '@/data/content/open_vesk/createVeskState';
import { blankMedia, EFileType, type MediaRecord } from '@/data/content/records/veskRecords';

/** The intro that a vesk has, whichever record it comes from. */
export type CurrentIntro = MediaRecord & {
  /** Its video is on its way to the server: `media_url` is an address on the device. */
  isVideoPathLocal?: true;
};

type IntroState = Pick<
  CreateVeskState,
  'introMedia' | 'introEnhancements' | 'introEnhancementsChanges'
>;

/** Of a video the version in use; what the vesk had before a picture or a clip no longer counts. */
export function findCurrentIntro(state: IntroState): CurrentIntro | null {
  const { introMedia, introEnhancements, introEnhancementsChanges } = state;
  const { mediaId } = introEnhancementsChanges;
  const isVideo = !introMedia || (introMedia.file_type ?? EFileType.VIDEO) === EFileType.VIDEO;
  const version = isVideo
    ? introEnhancements?.find(({ id, enabled }) => (mediaId ? id === mediaId : enabled))
    : undefined;
  const intro = version ?? introMedia;
  return intro && { id: 0, ...blankMedia, ...intro, file_type: intro.file_type ?? EFileType.VIDEO };
}

/** What of it the device can show without asking the server for a link. */
export function findInitialUri({ introMedia }: IntroState, intro: CurrentIntro | null) {
  const isLocalVideo =
    intro?.file_type === EFileType.VIDEO && introMedia !== null && 'isVideoPathLocal' in introMedia;
  const isSlides = intro?.file_type === EFileType.GOOGLE_SLIDES;
  return isLocalVideo || isSlides ? (introMedia?.media_url ?? null) : null;
}
