import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { shallowEqual, useSelector } from 'react-redux';
import type { UnsavedPart } from '@/core/unsaved_work/unsavedWork';
import { localeName } from '@/core/texts/localeName';
import {
  activeSubtitlesSelector,
  createVeskSelector,
  editedSectionsSelector,
  introEnhancementsSelector,
} from '@/data/content/open_vesk/createVeskSelectors';
import {
  sectionOf,
  EEnhanceType,
  EFileType,
  type VeskPart,
  veskParts,
} from '@/data/content/records/veskRecords';
import { selectedVeskSelector } from '@/data/content/vesks/veskSelectors';
import { useLostVideo } from '@/data/intro_pipeline/uploads/lostUploads';
import { getHasEnhancementsEdit } from '@/data/intro_pipeline/suggestions/getHasEnhancementsEdit';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { isIntroProcessingSelector } from '@/data/content/open_vesk/isIntroProcessing';
import {
  refusedSectionsSelector,
  unsavedVeskPartsSelector,
} from '@/data/content/open_vesk/unsavedVeskParts';
import { veskQuestionSelector } from '@/data/content/question/veskQuestionSelectors';
import { veskSummaryCardsSelector } from '@/data/content/summary/veskSummarySelectors';
import { EditVeskIconType } from '../section_tiles/EditVeskIconType';
import { SectionItem } from '../section_tiles/SectionItem';
import type { RootState } from '@/root/store/rootReducer';
import { isSectionEmpty } from '../section_tiles/isSectionEmpty';
import { isStoryBrokenSelector } from '../section_tiles/veskParts';

const hasEnhancementsSelector = (state: RootState) =>
  getHasEnhancementsEdit(createVeskSelector(state));

const { INTRO, INTRO_ENHANCEMENTS } = EditVeskIconType;

/** The parts of the open vesk, each with the way to its editor. */
export function SectionTiles() {
  const vesk = useSelector(selectedVeskSelector);
  const edited = useSelector(editedSectionsSelector);
  const isUploadLost = useLostVideo()?.introBefore === '';
  const isStoryBroken = useSelector(isStoryBrokenSelector);
  const isProcessing = useSelector(isIntroProcessingSelector);
  const hasEnhancements = useSelector(hasEnhancementsSelector);
  const question = useSelector(veskQuestionSelector);
  const [firstCard] = useSelector(veskSummaryCardsSelector);
  const unsaved = useSelector(unsavedVeskPartsSelector, shallowEqual);
  const refused = useSelector(refusedSectionsSelector, shallowEqual);
  const isUnsaved = (part: UnsavedPart) => unsaved.includes(part) || refused.includes(part);
  const enhancements = useEnhancementNames();
  const storyTrouble = isUploadLost ? 'lost' : isStoryBroken && 'broken';
  const contents: Record<VeskPart, string | undefined> = {
    intro: useStoryKind(),
    question: question.text,
    summary: firstCard?.text,
  };
  return (
    <View style={styles.tiles}>
      {veskParts.map(type => (
        <SectionItem
          key={type}
          type={type}
          isEmpty={isSectionEmpty(vesk, type)}
          isEdited={edited[type]}
          trouble={type === INTRO ? storyTrouble : isUnsaved(type) && 'unsaved'}
          content={contents[type]}
        />
      ))}
      {(hasEnhancements || isProcessing) && (
        <SectionItem
          type={INTRO_ENHANCEMENTS}
          isProcessing={isProcessing}
          isEdited={edited.introEnhancements}
          trouble={isUnsaved('enhancements') && 'unsaved'}
          content={enhancements}
        />
      )}
    </View>
  );
}

const storyKinds = {
  [EFileType.VIDEO]: 'player.video',
  [EFileType.IMAGE]: 'analytics.answered.image',
  [EFileType.YOUTUBE]: 'common.youtube',
  [EFileType.GOOGLE_SLIDES]: 'googleSlides.title',
  [EFileType.AUDIO]: undefined,
} as const;

/** What learners watch: "Video", "Picture". */
function useStoryKind() {
  const { t } = useTranslation();
  const vesk = useSelector(selectedVeskSelector);
  if (isSectionEmpty(vesk, INTRO)) return undefined;
  // A video that is still being processed has only its task.
  const kind = storyKinds[sectionOf(vesk, INTRO)?.media?.file_type ?? EFileType.VIDEO];
  return kind && t(kind);
}

/** "English, Clear speech": what learners get of them. */
function useEnhancementNames() {
  const { t } = useTranslation();
  const subtitles = useSelector(activeSubtitlesSelector);
  const isSpeechClear = useSelector(introEnhancementsSelector)?.some(
    ({ enabled, enhance_type }) => enabled && enhance_type === EEnhanceType.speech_enhancement,
  );
  return [
    subtitles?.locale && t(localeName(subtitles.locale)),
    isSpeechClear && t('vesksMagic.buttons.speechMagic'),
  ]
    .filter(Boolean)
    .join(', ');
}

const styles = StyleSheet.create({
  tiles: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: calcWidth(8),
    width: '100%',
    maxWidth: calcWidth(640),
    marginTop: calcHeight(4),
    marginBottom: calcHeight(24),
  },
});
