import {
  useState,
  type ComponentType,
  type ReactNode,
  useEffect,
  useRef,
  type ComponentRef,
} from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import {
  EQuestionAnswerType,
  EQuestionType,
  type AnswerValue,
  type QuestionnaireAnswer,
  type QuestionnaireAnswers,
  type QuestionnaireQuestion,
  type QuestionnaireRecord,
} from '@/data/accounts/questionnaire/questionnaireRecords';
import { isWeb, inBrowser } from '@/platform/os';
import { Touchable } from '@/ui/buttons/Touchable';
import { BackButton } from '@/ui/headers/BackButton';
import { Exits } from '@/ui/overlays/Exits';
import { calcWidth } from '@/ui/scaling/scaling';
import { shadows } from '@/ui/shadow/createShadow';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, tones } from '@/ui/theme/theme';
import { Preloader } from '@/ui/loaders/Preloader';
import type { QuestionProps } from './questionProps';
import { SelectQuestion } from './SelectQuestion';

interface Props {
  /** Nothing while it loads. */
  questionnaire?: QuestionnaireRecord;
  answers: QuestionnaireAnswers;
  renderHeaderIcon?: () => ReactNode;
  onQuestionAnswer: (given: {
    answers: QuestionnaireAnswers;
    question: QuestionnaireQuestion;
    answer: QuestionnaireAnswer;
  }) => void;
  /** The user has moved on from the final question. */
  onFinish: () => void;
  /** The user doesn't wait for the questions. */
  onLeave: () => void;
}

/** One question at a time, in the order of the file. */
export function Questionnaire({
  questionnaire,
  answers,
  renderHeaderIcon,
  onQuestionAnswer,
  onFinish,
  onLeave,
}: Props) {
  const { t } = useTranslation();
  const questions = questionnaire?.questions ?? [];
  const [chosenIndex, setIndex] = useState<number>();
  const index = chosenIndex ?? findPlace(questions, answers);
  const question = questions[index];
  const isFinalQuestion = index >= questions.length - 1;

  const goBack = () => setIndex(index - 1);
  const goOn = () => (isFinalQuestion ? onFinish() : setIndex(index + 1));
  const answerQuestion = (value: AnswerValue, type: EQuestionAnswerType) => {
    if (!question) return;
    const answer = { type, value, ...getSync(question, type) };
    onQuestionAnswer({ answers: { ...answers, [question.id]: answer }, question, answer });
    goOn();
  };

  const Control = question && controls[question.type];
  const canSkip = !question || question.isSkippable || !canBeAnswered(question);
  return (
    <View style={styles.card}>
      <View style={styles.header}>
        <View style={styles.side}>
          {question?.canGoBack && index > 0 && (
            <>
              <BackButton onPress={goBack} />
              <Exits onLeave={goBack} />
            </>
          )}
        </View>
        {renderHeaderIcon?.()}
        <View style={[styles.side, styles.end]}>
          {canSkip && (
            <Touchable
              onPress={question ? goOn : onLeave}
              dataSet={{ cy: 'questionnaire-skip' }}
              style={styles.skip}
            >
              <Text style={styles.skipText}>{t('common.Skip')}</Text>
            </Touchable>
          )}
        </View>
      </View>
      {questions.length > 1 && (
        <View
          accessibilityLabel={t('questionnaires.title')}
          accessibilityRole="progressbar"
          accessibilityValue={{ min: 1, max: questions.length, now: index + 1 }}
          style={styles.dots}
        >
          {questions.map(({ id }, place) => (
            <View key={id} style={[styles.dot, place <= index && styles.passed]} />
          ))}
        </View>
      )}
      {question ? (
        <View key={question.id} style={styles.question}>
          <QuestionTexts question={question} />
          {Control && (
            <Control
              question={question}
              answer={answers[question.id]}
              isFinalQuestion={isFinalQuestion}
              onQuestionAnswer={answerQuestion}
            />
          )}
        </View>
      ) : (
        <View style={styles.loader}>
          <Preloader />
        </View>
      )}
    </View>
  );
}

/** Who comes back, after a reload or another dialog, goes on behind the last answer. */
const findPlace = (questions: QuestionnaireQuestion[], answers: QuestionnaireAnswers) =>
  Math.min(questions.findLastIndex(({ id }) => answers[id]) + 1, Math.max(questions.length - 1, 0));

const controls: { [Type in EQuestionType]?: ComponentType<QuestionProps> } = {
  BOOLEAN: BooleanQuestion,
  SINGLE_SELECT: SelectQuestion,
  MULTI_SELECT: SelectQuestion,
};

/** Whatever the file asks, there has to be a way on. */
function canBeAnswered({ type, options, allowCustomValue }: QuestionnaireQuestion) {
  if (type === EQuestionType.SINGLE_SELECT) return !!options?.length || allowCustomValue === true;
  return type in controls;
}

/** A text typed in place of several options has no property of its own in the customer records. */
function getSync(question: QuestionnaireQuestion, type: EQuestionAnswerType) {
  if (question.type === EQuestionType.MULTI_SELECT && type !== EQuestionAnswerType.array) return {};
  const { hubspotSyncField, hubspotSyncObject } = question;
  return {
    ...(hubspotSyncField !== undefined && { hubspotSyncField }),
    ...(hubspotSyncObject !== undefined && { hubspotSyncObject }),
  };
}

const NO = '0';

const YES = '1';

const options: QuestionnaireQuestion['options'] = [
  { id: NO, label: 'common.no' },
  { id: YES, label: 'common.yes' },
];

/** Yes or no, as a choice of two. */
function BooleanQuestion({ question, answer, onQuestionAnswer, ...props }: QuestionProps) {
  const isAnswered = typeof answer?.value === 'boolean';
  return (
    <SelectQuestion
      {...props}
      question={{ ...question, type: EQuestionType.SINGLE_SELECT, options }}
      answer={
        isAnswered
          ? { type: EQuestionAnswerType.string, value: answer.value ? YES : NO }
          : undefined
      }
      onQuestionAnswer={value =>
        onQuestionAnswer(String(value).startsWith(YES), EQuestionAnswerType.boolean)
      }
    />
  );
}

function QuestionTexts({ question }: { question: QuestionnaireQuestion }) {
  const { t } = useTranslation();
  const texts = useRef<ComponentRef<typeof View>>(null);
  // The pressed answer has gone with its question: the keyboard goes on from here.
  useEffect(() => {
    if (inBrowser) texts.current?.focus();
  }, []);
  return (
    <View ref={texts} tabIndex={-1} style={styles.texts}>
      {!!question.description && <Text style={styles.description}>{t(question.description)}</Text>}
      <Text accessibilityRole="header" style={styles.title}>
        {t(question.title)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    flexShrink: 1,
    width: '100%',
    backgroundColor: colors.white,
    ...(isWeb
      ? { maxWidth: 900, minHeight: 520, padding: 16, borderRadius: 20, ...shadows.raised }
      : { flexGrow: 1, paddingHorizontal: calcWidth(10) }),
  },
  header: { flexDirection: 'row', alignItems: 'center', minHeight: 56 },
  side: { flex: 1, alignItems: 'flex-start' },
  dots: { flexDirection: 'row', alignSelf: 'center', gap: 8, paddingBottom: 16 },
  dot: { width: 24, height: 4, borderRadius: 2, backgroundColor: colors.lightGray7 },
  passed: { backgroundColor: colors.primaryBlue },
  end: { alignItems: 'flex-end' },
  skip: { paddingVertical: 10, paddingHorizontal: 12 },
  skipText: { fontFamily: fontFamilies.GilroyMedium },
  // What has a footer begins at the top nevertheless.
  question: { flexShrink: 1, flexGrow: 1, justifyContent: isWeb ? 'center' : undefined },
  loader: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  texts: {
    gap: 8,
    marginTop: 8,
    marginBottom: 20,
    paddingHorizontal: 12,
    ...(inBrowser && ({ outlineStyle: 'none' } as unknown as ViewStyle)),
  },
  description: { color: tones.secondaryText, textAlign: 'center' },
  title: {
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s22,
    textAlign: 'center',
  },
});
