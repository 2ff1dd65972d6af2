import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import {
  createVeskSelector,
  editedSectionsSelector,
} from '@/data/content/open_vesk/createVeskSelectors';
import { selectedVeskSelector } from '@/data/content/vesks/veskSelectors';
import { useIsUploadLost } from '@/data/intro_pipeline/uploads/lostUploads';
import { getHasEnhancementsEdit } from '@/data/intro_pipeline/suggestions/getHasEnhancementsEdit';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { isIntroProcessingSelector } from '@/data/content/open_vesk/isIntroProcessing';
import {
  areChoicesUnsavedSelector,
  isQuestionUnsavedSelector,
  isSummaryUnsavedSelector,
} from '@/data/content/saving/unsavedVeskParts';
import { veskQuestionSelector } from '@/data/content/vesk_question/veskQuestionSelectors';
import { veskSummaryCardsSelector } from '@/data/content/vesk_summary/veskSummarySelectors';
import { EditVeskIconType } from '../section_tiles/EditVeskIconType';
import { SectionItem } from '../section_tiles/SectionItem';
import type { RootState } from '@/root/store/rootReducer';
import { isSectionEmpty } from './isSectionEmpty';

const hasEnhancementsSelector = (state: RootState) =>
  getHasEnhancementsEdit(createVeskSelector(state));

const { INTRO, QUESTION, SUMMARY, INTRO_ENHANCEMENTS } = EditVeskIconType;
const sections = [INTRO, QUESTION, SUMMARY];

/** The parts of the open vesk, each with the way to its editor. */
export function SectionTiles() {
  const vesk = useSelector(selectedVeskSelector);
  const edited = useSelector(editedSectionsSelector);
  const unsaved = {
    intro: false,
    question: useSelector(isQuestionUnsavedSelector),
    summary: useSelector(isSummaryUnsavedSelector),
  };
  const firstWords = {
    intro: undefined,
    question: useSelector(veskQuestionSelector).text,
    summary: useSelector(veskSummaryCardsSelector)[0]?.text,
  };
  const isUploadLost = useIsUploadLost();
  const isProcessing = useSelector(isIntroProcessingSelector);
  const hasEnhancements = useSelector(hasEnhancementsSelector);
  const areChoicesUnsaved = useSelector(areChoicesUnsavedSelector);
  return (
    <View style={styles.tiles}>
      {sections.map(type => (
        <SectionItem
          key={type}
          type={type}
          disabled={isSectionEmpty(vesk, type)}
          edited={edited[type]}
          isLost={isUploadLost && type === INTRO}
          isUnsaved={unsaved[type]}
          firstWords={firstWords[type]}
        />
      ))}
      {(hasEnhancements || isProcessing) && (
        <SectionItem
          type={INTRO_ENHANCEMENTS}
          disabled={isProcessing}
          edited={edited.introEnhancements}
          isUnsaved={areChoicesUnsaved}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  tiles: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: calcWidth(8),
    width: '100%',
    maxWidth: calcWidth(440),
    marginTop: calcHeight(4),
    marginBottom: calcHeight(24),
  },
});
