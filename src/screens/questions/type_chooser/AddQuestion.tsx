import type { NavigationProp } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { useSelector, useStore } from 'react-redux';
import { StyleSheet, View } from 'react-native';
import type { RouteParams, ScreenRoute } from '@/core/routes/routeParams';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { Routes } from '@/core/routes/Routes';
import { useUnsavedStep } from '@/core/unsaved_work/useUnsavedWork';
import { beginQuizQuestion } from '@/data/content/open_playlist/beginQuizQuestion';
import { questionSuggestionSelector } from '@/data/content/open_vesk/createVeskSelectors';
import type { EQuestionType } from '@/data/content/records/veskRecords';
import { veskQuestionSelector } from '@/data/content/question/veskQuestionSelectors';
import {
  clearQuestions,
  setQuestionType,
  setSkipQuestion,
} from '@/data/content/question/veskQuestionSlice';
import { isVeskSummaryCreatedSelector } from '@/data/content/summary/veskSummarySelectors';
import { isUnwritten } from '@/data/content/question/isUnwritten';
import { cleanEditAndCreateVeskState } from '@/data/content/vesks/veskActions';
import { questionCardColors } from '@/data/content/question/questionCardColors';
import type { RootState } from '@/root/store/rootReducer';
import { ChevronRightIcon } from '@/ui/buttons/ChevronRightIcon';
import { Touchable } from '@/ui/buttons/Touchable';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { fontFamilies, fontSizes, radii, tones } from '@/ui/theme/theme';
import { StepStart } from '../StepStart';
import { QuestionButtons } from './QuestionButtons';

interface Props {
  route: ScreenRoute<'AddQuestion'>;
  navigation: NavigationProp<RouteParams>;
}

/** The start of the question step: which type it will be, or none at all. */
export function AddQuestion({ route, navigation }: Props) {
  const { isEditMode = false, isQuiz = false } = route.params ?? {};
  const { t } = useTranslation();
  const store = useStore<RootState>();
  const { dispatch } = store;
  const question = useSelector(veskQuestionSelector);
  const suggestions = useSelector(questionSuggestionSelector);
  const isSummaryCreated = useSelector(isVeskSummaryCreatedSelector);

  // The next question of a quiz begins anew.
  useUnsavedStep('question', isQuiz, () => dispatch(cleanEditAndCreateVeskState()));

  const openEditor = () =>
    navigation.navigate(
      isQuiz ? Routes.EditQuizStack.QuizEditQuestion : Routes.CreateVeskStack.VeskEditQuestion,
    );

  const choose = (question_type: EQuestionType) => {
    dispatch(trackEvent({ event: 'add_question', props: { question_type } }));
    if (isQuiz) beginQuizQuestion(store);
    else dispatch(clearQuestions());
    dispatch(setQuestionType(question_type));
    openEditor();
  };

  const goOn = () => {
    dispatch(setSkipQuestion(false));
    openEditor();
  };

  const skip = () => {
    dispatch(trackEvent({ event: 'skip_question_creation' }));
    dispatch(setSkipQuestion(true));
    const { CreateSummaryNotes, SummaryNotes } = Routes.CreateVeskStack;
    navigation.navigate(isSummaryCreated ? CreateSummaryNotes : SummaryNotes);
  };

  return (
    <StepStart
      title={t('addQuestion.title')}
      skip={
        isEditMode || isQuiz
          ? undefined
          : { label: t('addQuestion.skip'), dataSet: skipDataSet, onPress: skip }
      }
    >
      {!(question.isCreated && (isEditMode || isQuiz)) && !isUnwritten(question, suggestions) && (
        <WrittenQuestion
          text={question.text}
          color={questionCardColors[question.type]}
          onPress={goOn}
        />
      )}
      <QuestionButtons onChoose={choose} />
    </StepStart>
  );
}

const skipDataSet = { cy: 'AddQuestion-skip-btn' };

interface WrittenQuestionProps {
  text: string;
  color: string;
  onPress: () => void;
}

/** The question that the creator has begun and left: the way back to it. */
function WrittenQuestion({ text, color, onPress }: WrittenQuestionProps) {
  const { t } = useTranslation();
  return (
    <Touchable
      dataSet={{ cy: 'AddQuestion-written-question-btn' }}
      onPress={onPress}
      style={[styles.card, { backgroundColor: color }]}
    >
      <View style={styles.texts}>
        <Text style={styles.title}>{t('addQuestion.written')}</Text>
        {text !== '' && (
          <Text numberOfLines={2} style={styles.text}>
            {text}
          </Text>
        )}
      </View>
      <ChevronRightIcon />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    width: calcWidth(327),
    maxWidth: '100%',
    marginBottom: calcHeight(20),
    paddingVertical: calcHeight(12),
    paddingHorizontal: calcWidth(20),
    borderRadius: radii.card,
  },
  texts: { flex: 1, gap: 4 },
  title: { color: tones.secondaryText, fontSize: fontSizes.s13 },
  text: {
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s15,
    lineHeight: 1.35 * fontSizes.s15,
  },
});
