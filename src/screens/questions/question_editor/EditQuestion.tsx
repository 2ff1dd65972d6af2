import { useLayoutEffect, useState, type ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import { type NavigationProp, StackActions } from '@react-navigation/native';
import type { ScreenRoute, RouteParams } from '@/core/routes/routeParams';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { questionSuggestionSelector } from '@/data/content/open_vesk/createVeskSelectors';
import { EQuestionType, hasChoices } from '@/data/content/records/veskRecords';
import { isUnwritten } from '@/data/content/question/isUnwritten';
import { veskQuestionSelector } from '@/data/content/question/veskQuestionSelectors';
import {
  resetAnswers,
  setQuestionType,
  setIsMultiChoice,
  clearQuestions,
  setCreatedQuestion,
} from '@/data/content/question/veskQuestionSlice';
import { DeleteButton } from '@/ui/buttons/DeleteButton';
import { LinkButton } from '@/ui/buttons/LinkButton';
import { BaseModal } from '@/ui/dialogs/BaseModal';
import { BlueAndRedButtonsModal } from '@/ui/dialogs/BlueAndRedButtonsModal';
import { EditVeskNameInput } from '@/ui/form/EditVeskNameInput';
import type { VeskScreenNavigation } from '@/ui/headers/stackScreenOptions';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Touchable } from '@/ui/buttons/Touchable';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, radii } from '@/ui/theme/theme';
import { SettingsPopover } from '@/ui/settings_tooltip/SettingsPopover';
import { Routes } from '@/core/routes/Routes';
import {
  deleteVeskQuestion,
  resetQuestionSuggestion,
} from '@/data/content/open_vesk/createVeskActions';
import { selectedVeskIdSelector } from '@/data/content/vesks/veskSelectors';
import { useSave } from '@/data/content/saving/useSave';
import { QuestionForm } from '../question_form/QuestionForm';
import { questionForms } from '../question_form/questionForms';
import { QuestionButtons } from '../type_chooser/QuestionButtons';

export interface QuestionScreenProps {
  route: ScreenRoute<
    | 'VeskEditQuestion'
    | 'QuizEditQuestion'
    | 'SummaryNotes'
    | 'CreateSummaryNotes'
    | 'EditSummaryNotes'
  >;
  navigation: VeskScreenNavigation;
}

interface Props extends QuestionScreenProps {
  /** A question that the server has may be deleted here. */
  withDelete: boolean;
  isSaving: boolean;
  onContinue: () => void;
  /** The name of the screen in tracked events. */
  from: string;
}

/** The body of the screens on which a question is written. Each of them saves it in its own way. */
export function EditQuestion({ route, navigation, withDelete, isSaving, onContinue, from }: Props) {
  const { isEditMode = false } = route.params ?? {};
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const question = useSelector(veskQuestionSelector);
  const { type, isCreated, answers } = question;
  const suggestions = useSelector(questionSuggestionSelector);
  const isWritten = isCreated || !isUnwritten(question, suggestions);
  const [dialog, setDialog] = useState<'settings' | 'delete' | 'type'>();
  const closeDialog = () => setDialog(undefined);
  const deletion = useDeleteQuestion({ navigation, isEditMode, onDeleted: closeDialog });
  const isDeletable = withDelete && (isCreated || isEditMode);
  const isBusy = isSaving || deletion.isDeleting;

  useLayoutEffect(() => {
    const control = questionForms[type].hasSettings ? (
      <EditVeskNameInput onPress={isBusy ? undefined : () => setDialog('settings')} />
    ) : isDeletable ? (
      <DeleteButton
        width={BUTTON}
        height={BUTTON}
        disabled={isBusy}
        onPress={() => setDialog('delete')}
      />
    ) : (
      <View style={styles.balance} />
    );
    navigation.setOptions({
      headerTitle: () => (
        <QuestionTypeTitle type={type} disabled={isBusy} onPress={() => setDialog('type')} />
      ),
      headerRight: () => control,
    });
  }, [navigation, type, isDeletable, isBusy]);

  const changeType = (question_type: EQuestionType) => {
    dispatch(trackEvent({ event: 'add_question', props: { question_type, from } }));
    if (hasChoices(question_type) && answers.length === 0) {
      dispatch(resetAnswers());
    }
    dispatch(setQuestionType(question_type));
    closeDialog();
  };

  return (
    <>
      <QuestionForm
        isLoading={isBusy}
        onContinue={() => {
          // A second tap, while the saved question leaves the screen, would save it again.
          if (!navigation.isFocused()) return;
          dispatch(trackEvent({ event: 'continue_btn', props: { page_title: type, from } }));
          onContinue();
        }}
        isEditMode={isEditMode}
        from={from}
      />
      <QuestionSettingsModal
        isVisible={dialog === 'settings'}
        // On its way out it may be closed once more, when the next one is open.
        onClose={() => setDialog(now => (now === 'settings' ? undefined : now))}
        left={
          isDeletable && (
            <LinkButton
              isDangerous
              label={t('common.Delete')}
              onPress={() => setDialog('delete')}
            />
          )
        }
      />
      <BlueAndRedButtonsModal
        isVisible={dialog === 'delete'}
        onClose={closeDialog}
        title={t('confirmDeleteSection.question.title')}
        description={t('confirmDeleteSection.question.description')}
        leftButtonLabel={deletion.isDeleting ? undefined : t('confirmDeleteModal.replace')}
        onLeftButtonClick={deletion.isDeleting ? undefined : () => setDialog('type')}
        rightButtonLabel={t(
          deletion.isDeleting ? 'confirmDeleteModal.deleting' : 'confirmDeleteModal.delete',
        )}
        onRightButtonClick={deletion.start}
        dataSet={confirmDeleteQuestionDataset}
      />
      <BaseModal
        isVisible={dialog === 'type'}
        onClose={closeDialog}
        title={t('replaceModal.questions.title')}
        description={t('replaceModal.questions.description')}
      >
        <View style={styles.types}>
          <QuestionButtons
            isWritten={isWritten}
            onChoose={changeType}
            selectedQuestionType={type}
          />
        </View>
      </BaseModal>
    </>
  );
}

const confirmDeleteQuestionDataset = { cy: 'confirm-delete-question' };
const BUTTON = calcWidth(40);

interface QuestionTypeTitleProps {
  type: EQuestionType;
  disabled: boolean;
  onPress: () => void;
}

/** The title of the editor: names the question's type and changes it. */
function QuestionTypeTitle({ type, disabled, onPress }: QuestionTypeTitleProps) {
  const { t } = useTranslation();
  const name = t(questionForms[type].name);
  return (
    <Touchable
      accessibilityLabel={t('addQuestion.changeType', { name })}
      dataSet={{ cy: 'question-type-btn' }}
      disabled={disabled}
      onPress={onPress}
      style={styles.title}
    >
      <Text numberOfLines={1} style={styles.name}>
        {name}
      </Text>
      <ChevronDown size={20} strokeWidth={2.25} color={colors.primaryBlue} />
    </Touchable>
  );
}

interface QuestionSettingsModalProps {
  isVisible: boolean;
  onClose: () => void;
  left?: ReactNode;
}

/** Whether learners may choose several answers of a survey. */
function QuestionSettingsModal(props: QuestionSettingsModalProps) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { isMultiChoice } = useSelector(veskQuestionSelector);
  return (
    <SettingsPopover<{ is_multi_choice: boolean }>
      {...props}
      rows={[
        {
          key: 'is_multi_choice',
          label: t('veskCreated.settings.multipleAllowed'),
          value: isMultiChoice,
          color: colors.primaryBlue,
        },
      ]}
      onSave={({ is_multi_choice = false }) => dispatch(setIsMultiChoice(is_multi_choice))}
    />
  );
}

interface Options {
  navigation: Pick<NavigationProp<RouteParams>, 'dispatch' | 'goBack'>;
  isEditMode: boolean;
  onDeleted: () => void;
}

/** Deletes the saved question; the editor then leaves, unless it has been left already. */
function useDeleteQuestion({ navigation, isEditMode, onDeleted }: Options) {
  const dispatch = useDispatch();
  const veskId = useSelector(selectedVeskIdSelector);
  const { isSaving: isDeleting, save } = useSave();

  const leave = () => {
    dispatch(clearQuestions());
    onDeleted();
    if (isEditMode) navigation.goBack();
    else navigation.dispatch(StackActions.replace(Routes.CreateVeskStack.AddQuestion));
  };

  const start = () => {
    if (isDeleting) return;
    if (veskId === null) {
      leave();
      return;
    }
    // Before the request: the creation has the type chooser only while no question is saved, and
    // that is where this ends. A failed delete takes it back.
    dispatch(setCreatedQuestion(false));
    dispatch(resetQuestionSuggestion());
    save(deleteVeskQuestion({ veskId }), leave);
  };

  return { isDeleting, start };
}

const styles = StyleSheet.create({
  types: { alignItems: 'center', paddingTop: calcHeight(12) },
  balance: { width: BUTTON },
  title: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderRadius: radii.pill,
  },
  name: { flexShrink: 1, fontFamily: fontFamilies.GilroyMedium, fontSize: fontSizes.s18 },
});
