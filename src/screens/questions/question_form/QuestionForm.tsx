import { useRef, useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { View, StyleSheet, Pressable } from 'react-native';
import Animated, { useAnimatedRef } from 'react-native-reanimated';
import { useSelector, useStore } from 'react-redux';
import isEqual from 'fast-deep-equal';
import { questionSuggestionSelector } from '@/data/content/open_vesk/createVeskSelectors';
import {
  hasChoices,
  hasRightAnswer,
  ESectionType,
  sectionOf,
} from '@/data/content/records/veskRecords';
import { getProposedTexts } from '@/data/content/question/isUnwritten';
import {
  isQuestionWritten,
  lacksAnswer,
  lacksRightAnswer,
  leastQuestionText,
} from '@/data/content/question/isQuestionWritten';
import { veskQuestionSelector } from '@/data/content/question/veskQuestionSelectors';
import { calcHeight, keyboardDismiss } from '@/ui/scaling/scaling';
import { fontSizes, tones, radii } from '@/ui/theme/theme';
import { questionCardColors } from '@/data/content/question/questionCardColors';
import type { VeskQuestionState } from '@/data/content/question/veskQuestionState';
import { formatQuestionFromServer } from '@/data/content/vesks/formatVeskFromServer';
import { Text } from '@/ui/text/Text';
import type { RootState } from '@/root/store/rootReducer';
import { useKeyboardHeight } from '@/platform/keyboard/useKeyboardHeight';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { Tooltip, type TooltipMethods } from '@/ui/tooltip/Tooltip';
import { AnswerList } from '../answers/AnswerList';
import { EditorFrame } from '../EditorFrame';
import { QuestionSticker } from '../question_card/QuestionSticker';
import { SuggestionHeader } from '../question_card/SuggestionHeader';
import { LEAST_ANSWERS, questionForms } from './questionForms';
import {
  coverWithQuestionImage,
  type QuestionFormState,
  useQuestionImage,
} from './useQuestionImage';
import { useQuestionForm } from './useQuestionForm';
import { useQuestionSuggestion } from './useQuestionSuggestion';

interface Props {
  /** The question is being saved. */
  isLoading: boolean;
  onContinue: () => void;
  isEditMode: boolean;
  from: string;
}

/** Where the creator writes the question, whatever its type. */
export function QuestionForm({ isLoading, onContinue, isEditMode, from }: Props) {
  const { t } = useTranslation();
  const store = useStore<QuestionFormState>();
  const question = useSelector(veskQuestionSelector);
  const { type, text, answers } = question;
  const settings = questionForms[type];
  const color = questionCardColors[type];
  const { height, mostAnswers } = settings;
  const form = useQuestionForm(from);
  const image = useQuestionImage(settings, from);
  const isSuggested = useQuestionSuggestion();
  const suggestions = useSelector(questionSuggestionSelector);
  const proposed = isSuggested ? getProposedTexts(suggestions) : [];
  const scrollRef = useAnimatedRef<Animated.ScrollView>();

  // Focus alone leaves half of a new answer below the edge.
  const countInView = useRef(answers.length);
  const showNewAnswer = () => {
    const isNew = answers.length > countInView.current && answers.at(-1)?.text === '';
    countInView.current = answers.length;
    if (isNew) scrollRef.current?.scrollToEnd();
  };

  const hasAnswers = hasChoices(type);
  const hasCorrectAnswer = hasRightAnswer(type);
  const canAdd = answers.length < mostAnswers;
  // In the order in which it is written. A question that is too short says so itself.
  const lack = lacksAnswer(question)
    ? 'addQuestion.fillAnswersTooltip'
    : lacksRightAnswer(question) && 'addQuestion.markCorrectAnswerTooltip';

  return (
    <EditorFrame
      scrollRef={scrollRef}
      onContentSizeChange={showNewAnswer}
      add={
        canAdd && {
          text: t('addQuestion.addAnswer'),
          disabled: isLoading,
          dataSet: addAnswerBtnDataSet,
          onPress: form.addAnswer,
        }
      }
      next={
        <ContinueWithHint
          label={t(isEditMode ? 'common.Save' : 'common.Continue')}
          isLoading={isLoading}
          disabled={!isQuestionWritten(question) || lacksRightAnswer(question)}
          hint={lack ? t(lack) : undefined}
          onPress={() => {
            coverWithQuestionImage(store);
            onContinue();
          }}
        />
      }
    >
      {isSuggested && <SuggestionHeader title={t('addQuestion.questionSuggestion.title')} />}
      <QuestionSticker
        text={text}
        placeholder={t(settings.placeholder)}
        onChangeText={form.changeText}
        isProposed={proposed.includes(text)}
        leastText={leastQuestionText[type]}
        disabled={isLoading}
        color={color}
        height={height}
        mediaURI={image.uri}
        onAddImage={image.choose}
        onDeleteImage={image.remove}
      />
      {hasAnswers && (
        <View style={styles.answers}>
          <AnswerList
            answers={answers}
            actions={form}
            proposed={proposed}
            color={color}
            hasCorrectAnswer={hasCorrectAnswer}
            canAdd={canAdd}
            canDelete={answers.length > LEAST_ANSWERS}
            firstField={text ? answers.find(answer => !answer.text)?.id : undefined}
            disabled={isLoading}
            scrollRef={scrollRef}
          />
        </View>
      )}
      <AnsweredNote />
      {image.dialogs}
    </EditorFrame>
  );
}

const addAnswerBtnDataSet = { cy: 'question-add-answer-btn' };

const wordsOf = ({ type, text, answers }: VeskQuestionState) => [
  type,
  text,
  answers.map(answer => [answer.text, answer.is_correct]),
];

/** Another question would take over the answers that people have given to the saved one. */
const takesAnswersOverSelector = ({ vesk: { selectedVesk }, veskQuestion }: RootState) => {
  if (!selectedVesk?.answers) return false;
  const saved = formatQuestionFromServer(sectionOf(selectedVesk, ESectionType.QUESTION));
  return saved.isCreated && !isEqual(wordsOf(saved), wordsOf(veskQuestion));
};

/** Says so before the question is saved. */
function AnsweredNote() {
  const { t } = useTranslation();
  if (!useSelector(takesAnswersOverSelector)) return null;
  return (
    <Text role="status" style={styles.note}>
      {t('addQuestion.answered')}
    </Text>
  );
}

interface ContinueWithHintProps {
  label: string;
  isLoading: boolean;
  disabled: boolean;
  /** What is still missing: a tap on the button says so. */
  hint?: string;
  onPress: () => void;
}

function ContinueWithHint({ label, isLoading, disabled, hint, onPress }: ContinueWithHintProps) {
  const tooltip = useRef<TooltipMethods>(null);
  const { keyboardHeight } = useKeyboardHeight();
  const isHintDue = useRef(false);

  // The keyboard has to go first, or the hint would point at where the button was.
  const showHint = () => {
    isHintDue.current = keyboardHeight > 0;
    keyboardDismiss();
    if (!isHintDue.current) tooltip.current?.show();
  };
  useEffect(() => {
    if (keyboardHeight > 0 || !isHintDue.current) return;
    isHintDue.current = false;
    tooltip.current?.show();
  }, [keyboardHeight]);
  useEffect(() => {
    if (!hint) tooltip.current?.hide();
  }, [hint]);

  return (
    <Tooltip text={hint ?? ''} methodsRef={tooltip}>
      <GenericButton
        content={label}
        width={124}
        isLoading={isLoading}
        disabled={disabled}
        dataSet={questionContinueBtnDataSet}
        onPress={onPress}
      />
      {hint && (
        // A disabled button takes no presses, and a browser keeps them from what is around it.
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={hint}
          onPress={showHint}
          style={styles.over}
        />
      )}
    </Tooltip>
  );
}

const questionContinueBtnDataSet = { cy: 'question-continue-btn' };

const styles = StyleSheet.create({
  answers: { marginTop: calcHeight(20) },
  note: {
    marginTop: calcHeight(16),
    color: tones.secondaryText,
    fontSize: fontSizes.s13,
    lineHeight: 1.4 * fontSizes.s13,
    textAlign: 'center',
  },
  over: { ...StyleSheet.absoluteFill, borderRadius: radii.pill },
});
