import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { ScrollView, StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { Routes } from '@/core/routes/Routes';
import { questionSuggestionSelector } from '@/data/content/open_vesk/createVeskSelectors';
import type { EQuestionType } from '@/data/content/records/veskRecords';
import { veskQuestionSelector } from '@/data/content/vesk_question/veskQuestionSelectors';
import {
  clearQuestions,
  setQuestionType,
  setSkipQuestion,
} from '@/data/content/vesk_question/veskQuestionSlice';
import { isVeskSummaryCreatedSelector } from '@/data/content/vesk_summary/veskSummarySelectors';
import { Touchable } from '@/ui/buttons/Touchable';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, tones } from '@/ui/theme/theme';
import { isUnwritten } from '../question_form/isUnwritten';
import { questionForms } from '../question_form/questionForms';
import { QuestionButtons } from './QuestionButtons';
import { WrittenQuestion } from './WrittenQuestion';

interface Props {
  route: { params?: { isEditMode?: boolean; isQuiz?: boolean } };
  navigation: NavigationProp<ParamListBase>;
}

/** The start of the question step: which type it will be, or none at all. */
export function AddQuestion({ route, navigation }: Props) {
  const { isEditMode = false, isQuiz = false } = route.params ?? {};
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const question = useSelector(veskQuestionSelector);
  const suggestions = useSelector(questionSuggestionSelector);
  const isSummaryCreated = useSelector(isVeskSummaryCreatedSelector);

  const openEditor = () =>
    navigation.navigate(
      isQuiz ? Routes.EditQuizStack.QuizEditQuestion : Routes.CreateVeskStack.VeskEditQuestion,
    );

  const choose = (question_type: EQuestionType) => {
    dispatch(trackEvent({ event: 'add_question', props: { question_type } }));
    dispatch(clearQuestions());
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
    <ScrollView style={styles.screen} contentContainerStyle={styles.content}>
      <Text accessibilityRole="header" style={styles.title}>
        {t('addQuestion.title')}
      </Text>
      {!question.isCreated && !isUnwritten(question, suggestions) && (
        <WrittenQuestion
          text={question.text}
          color={questionForms[question.type].color}
          onPress={goOn}
        />
      )}
      <QuestionButtons onChoose={choose} />
      {!isEditMode && !isQuiz && (
        <Touchable dataSet={{ cy: 'AddQuestion-skip-btn' }} onPress={skip} style={styles.skip}>
          <Text style={styles.skipText}>{t('addQuestion.skip')}</Text>
        </Touchable>
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: calcWidth(16),
  },
  title: {
    marginBottom: calcHeight(32),
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s26,
    lineHeight: 1.25 * fontSizes.s26,
    textAlign: 'center',
  },
  skip: { marginTop: calcHeight(44 - 16) - 12, padding: 12 },
  skipText: { color: tones.secondaryText, fontSize: fontSizes.s15 },
});
