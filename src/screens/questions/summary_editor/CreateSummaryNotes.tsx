import { useCallback, useEffect, useLayoutEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { isVeskSummaryCreatedSelector } from '@/data/content/summary/veskSummarySelectors';
import { DeleteButton } from '@/ui/buttons/DeleteButton';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { BlueAndRedButtonsModal } from '@/ui/dialogs/BlueAndRedButtonsModal';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { loadFonts } from '@/ui/theme/fonts';
import { colors, radii, tones } from '@/ui/theme/theme';
import type { EditableProp } from '@/screens/questions/note_card/NoteToolStrip';
import {
  deleteVeskSummary,
  editVeskSummary,
  resetSummarySuggestionCards,
} from '@/data/content/open_vesk/createVeskActions';
import { clearState } from '@/data/content/summary/veskSummarySlice';
import { selectedVeskIdSelector } from '@/data/content/vesks/veskSelectors';
import { useSave } from '@/data/content/saving/useSave';
import { openStepAfterSummary } from '@/screens/questions/summary_step/openStepAfterSummary';
import type { RootState } from '@/root/store/rootReducer';
import { EditorFrame } from '../EditorFrame';
import { NotePanel } from '../note_card/NotePanel';
import { NoteSticker } from '../note_card/NoteSticker';
import { SuggestionHeader } from '../question_card/SuggestionHeader';
import type { QuestionScreenProps } from '../question_editor/EditQuestion';
import { CardCarousel } from './CardCarousel';
import { useSummaryDeck } from './useSummaryDeck';

const MOST_CARDS = 8;

/** Where the creator writes the summary: a few cards, of which learners see one after the other. */
export function CreateSummaryNotes({ navigation, route }: QuestionScreenProps) {
  const { isEditMode = false, isPrefilled } = route.params ?? {};
  const { t } = useTranslation();
  const track = useTrackedEvent();
  const areFontsReady = useCardFonts();
  const deck = useSummaryDeck(isEditMode);
  const { cards, changeCard, deleteCard } = deck;
  const isCreated = useSelector(isVeskSummaryCreatedSelector);
  const { isBusy, save, remove } = useSummarySaves({ navigation, isEditMode, isPrefilled });
  const [shownIndex, setShownIndex] = useState(0);
  const [panel, setPanel] = useState<EditableProp>();
  const [isDialogOpen, setIsDialogOpen] = useState(false);
  const activeIndex = Math.min(shownIndex, Math.max(0, cards.length - 1));

  const isDeletable = isEditMode || isCreated;
  useLayoutEffect(() => {
    navigation.setOptions({
      headerTitle: t('addSummaryNotes.headerTitle'),
      headerRight: isDeletable
        ? () => (
            <DeleteButton
              width={calcWidth(40)}
              height={calcWidth(40)}
              disabled={isBusy}
              onPress={() => setIsDialogOpen(true)}
            />
          )
        : undefined,
    });
  }, [navigation, t, isDeletable, isBusy]);

  const add = () => {
    deck.addCardAfter(activeIndex);
    setShownIndex(activeIndex + 1);
    setPanel(undefined);
    track('add_a_card_btn');
  };
  const dropCard = useCallback(
    (id?: number) => {
      track('delete_card');
      deleteCard(id);
    },
    [track, deleteCard],
  );

  return (
    <EditorFrame
      add={
        cards.length < MOST_CARDS && {
          text: t('addSummaryNotes.addCard'),
          disabled: isBusy,
          onPress: add,
        }
      }
      next={
        <GenericButton
          content={t(isEditMode ? 'common.Save' : 'common.Continue')}
          width={124}
          isLoading={isBusy}
          disabled={cards.every(({ text }) => text === '')}
          dataSet={createSummaryNotesContinueBtnDataSet}
          onPress={save}
        />
      }
    >
      {deck.isProposed && (
        <SuggestionHeader
          title={t('addSummaryNotes.summarySuggestion.title')}
          subtitle={t('addSummaryNotes.summarySuggestion.header')}
        />
      )}
      <View style={styles.space} />
      <CardCarousel
        keys={cards.map(({ id }) => id)}
        activeIndex={activeIndex}
        onSwipe={setShownIndex}
        renderCard={index => (
          <NoteSticker
            note={cards[index]}
            index={index}
            label={t('addSummaryNotes.card', { number: index + 1, count: cards.length })}
            isActive={index === activeIndex}
            hasFont={areFontsReady}
            disabled={isBusy}
            editableProp={index === activeIndex ? panel : undefined}
            onIconPress={setPanel}
            onChange={changeCard}
            onPress={setShownIndex}
            onDelete={dropCard}
            disableDelete={cards.length === 1}
          />
        )}
      />
      <CardDots count={cards.length} activeIndex={activeIndex} onPress={setShownIndex} />
      <NotePanel editableProp={panel} note={cards[activeIndex]} onChange={changeCard} />
      <BlueAndRedButtonsModal
        isVisible={isDialogOpen}
        onClose={() => setIsDialogOpen(false)}
        title={t('confirmDeleteSection.summary.title')}
        description={t('confirmDeleteSection.summary.description')}
        leftButtonLabel={t('confirmDeleteModal.cancel')}
        rightButtonLabel={t('confirmDeleteModal.delete')}
        onRightButtonClick={() => {
          setIsDialogOpen(false);
          remove();
        }}
        dataSet={confirmDeleteSummaryNoteDataSet}
      />
    </EditorFrame>
  );
}

const createSummaryNotesContinueBtnDataSet = { cy: 'summary-notes-continue-btn' };
const confirmDeleteSummaryNoteDataSet = { cy: 'confirm-delete-summary' };

function useTrackedEvent() {
  const dispatch = useDispatch();
  return useCallback((event: string) => void dispatch(trackEvent({ event })), [dispatch]);
}

/** The fonts that only the cards are set in. Whether they are there. */
function useCardFonts(): boolean {
  const [areReady, setAreReady] = useState(false);
  useEffect(() => {
    loadFonts('FrankRuhlLibreRegular', 'FredokaRegular', 'AmaticSCRegular').then(
      () => setAreReady(true),
      () => undefined, // The system's font stays.
    );
  }, []);
  return areReady;
}

interface DotsProps {
  count: number;
  activeIndex: number;
  onPress: (index: number) => void;
}

/** One dot for each card; each leads to its card. */
function CardDots({ count, activeIndex, onPress }: DotsProps) {
  const { t } = useTranslation();
  return (
    <View style={styles.dots}>
      {Array.from({ length: count }, (_, index) => (
        <Touchable
          key={index}
          accessibilityLabel={t('addSummaryNotes.card', { number: index + 1, count })}
          aria-current={index === activeIndex}
          // The only one leads nowhere.
          aria-hidden={count === 1}
          disabled={count === 1}
          hitSlop={0}
          onPress={() => onPress(index)}
          style={styles.reach}
        >
          <View style={[styles.dot, index === activeIndex && styles.active]} />
        </Touchable>
      ))}
    </View>
  );
}

interface Options extends Pick<QuestionScreenProps, 'navigation'> {
  isEditMode: boolean;
  isPrefilled?: boolean;
}

/** Saves the cards and leads on, or deletes the summary and leads back. */
function useSummarySaves({ navigation, isEditMode, isPrefilled }: Options) {
  const store = useStore<RootState>();
  const { dispatch, getState } = store;
  const { isSaving, save } = useSave();

  const saveCards = () => {
    dispatch(trackEvent({ event: 'continue_btn', props: { page_title: 'CreateSummaryNotes' } }));
    const leadOn = () => {
      if (isEditMode) navigation.goBack();
      else openStepAfterSummary({ store, navigation, isPrefilled, from: 'CreateSummaryNotes' });
    };
    const veskId = selectedVeskIdSelector(getState());
    save(editVeskSummary({ veskId }), leadOn);
  };

  const remove = () => {
    dispatch(resetSummarySuggestionCards());
    const leave = () => {
      dispatch(clearState());
      navigation.goBack();
    };
    const veskId = selectedVeskIdSelector(getState());
    if (veskId === null) {
      leave();
      return;
    }
    save(deleteVeskSummary({ veskId }), leave);
  };

  return { isBusy: isSaving, save: saveCards, remove };
}

const styles = StyleSheet.create({
  space: { height: calcHeight(12) },
  dots: { flexDirection: 'row', justifyContent: 'center' },
  reach: { width: 26, height: 32, alignItems: 'center', justifyContent: 'center' },
  dot: { width: 8, height: 8, borderRadius: radii.pill, backgroundColor: tones.line },
  active: { backgroundColor: colors.primaryBlue },
});
