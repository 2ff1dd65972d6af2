import type {
  CreateVeskState,
  IntroEnhancementsChanges,
} from '@/data/content/open_vesk/createVeskState';
import {
  EEnhanceType,
  EUploadStatus,
  type IntroEnhancementRecord,
  type SubtitlesRecord,
} from '@/data/content/records/veskRecords';

type Intro = Pick<
  CreateVeskState,
  'introEnhancements' | 'introSubtitles' | 'introEnhancementsChanges'
>;

/** How the intro plays, with the choices that still wait for their save. */
export interface EnhancementChoices {
  isSubtitlesOn: boolean;
  isSpeechOn: boolean;
  /** Null until the spoken language is known. */
  locale: string | null;
  /** Null while there are none in the chosen language. */
  subtitles: SubtitlesRecord | null;
  /** The finished versions of the video. */
  original?: IntroEnhancementRecord;
  enhanced?: IntroEnhancementRecord;
}

const { done, failed, not_applicable } = EUploadStatus;

const isDone = ({ upload_status }: { upload_status: EUploadStatus }) => upload_status === done;

/** What the server plays to learners, or would play. */
function findSaved({ introSubtitles, introEnhancements }: Intro) {
  // Learners see nothing of subtitles that were switched on and could not be made.
  const active =
    introSubtitles?.find(
      ({ enabled, upload_status: status }) =>
        enabled && status !== failed && status !== not_applicable,
    ) ?? null;
  const versions = introEnhancements?.filter(isDone) ?? [];
  return {
    isSubtitlesOn: active !== null,
    subtitles: active ?? introSubtitles?.find(isDone) ?? null,
    original: versions.findLast(({ enhance_type }) => enhance_type === EEnhanceType.original),
    enhanced: versions.findLast(({ enhance_type }) => enhance_type !== EEnhanceType.original),
  };
}

export function readChoices(intro: Intro): EnhancementChoices {
  const { subtitlesEnabledState: choice, mediaId } = intro.introEnhancementsChanges;
  const saved = findSaved(intro);
  const { original, enhanced } = saved;
  const isSpeechSaved = enhanced?.enabled ?? false;
  return {
    original,
    enhanced,
    isSpeechOn: mediaId === undefined ? isSpeechSaved : mediaId === enhanced?.id,
    isSubtitlesOn: choice?.enabled ?? saved.isSubtitlesOn,
    // What was chosen before its language was known goes on under its name.
    locale: choice?.locale ?? saved.subtitles?.locale ?? null,
    subtitles: choice?.locale
      ? (intro.introSubtitles?.find(({ locale }) => locale === choice.locale) ?? null)
      : saved.subtitles,
  };
}

/** What there is to save once subtitles are switched or another language is chosen. */
export function chooseSubtitles(
  intro: Intro,
  change: Partial<Pick<EnhancementChoices, 'locale' | 'isSubtitlesOn'>>,
): IntroEnhancementsChanges {
  const { subtitlesEnabledState: _, ...others } = intro.introEnhancementsChanges;
  const { locale, isSubtitlesOn: enabled } = { ...readChoices(intro), ...change };
  const saved = findSaved(intro);
  const isSaved = enabled === saved.isSubtitlesOn && locale === (saved.subtitles?.locale ?? null);
  return isSaved ? others : { ...others, subtitlesEnabledState: { locale, enabled } };
}

export function chooseSpeech(intro: Intro, isSpeechOn: boolean): IntroEnhancementsChanges {
  const { mediaId: _, ...others } = intro.introEnhancementsChanges;
  const { original, enhanced } = findSaved(intro);
  const version = isSpeechOn ? enhanced : original;
  return !version || isSpeechOn === enhanced?.enabled ? others : { ...others, mediaId: version.id };
}
