import { LinearGradient } from 'expo-linear-gradient';
import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch, useSelector } from 'react-redux';
import {
  ONBOARDING_QUESTIONNAIRE_ID,
  type QuestionnaireAnswers,
} from '@/data/accounts/questionnaire/questionnaireRecords';
import {
  isOnboardingMissingSelector,
  questionnaireSelector,
  saveUserQuestionnaire,
  setUserQuestionnaire,
  userQuestionnaireByQuestionnaireIdSelector,
} from '@/data/accounts/questionnaire/questionnaireSlice';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import { isWeb } from '@/platform/os';
import { VesksWordmark } from '@/ui/brand/VesksWordmark';
import { Modal, type ModalProps } from '@/ui/modal/Modal';
import { calcWidth } from '@/ui/scaling/scaling';
import { colors } from '@/ui/theme/theme';
import { Questionnaire } from './Questionnaire';

const selectQuestionnaire = questionnaireSelector(ONBOARDING_QUESTIONNAIRE_ID);
const selectRecord = userQuestionnaireByQuestionnaireIdSelector(ONBOARDING_QUESTIONNAIRE_ID);
const noAnswers = { questionnaireId: ONBOARDING_QUESTIONNAIRE_ID, answers: {} };
const props = { object_id: ONBOARDING_QUESTIONNAIRE_ID };

interface Props extends Pick<ModalProps, 'isVisible' | 'onModalHide'> {
  onClose: () => void;
}

/** What a new user is asked before anything else; each answer is saved as it is given. */
export function OnboardingQuestionnaire({ onClose, ...modal }: Props) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const insets = useSafeAreaInsets();
  const questionnaire = useSelector(selectQuestionnaire);
  const record = useSelector(selectRecord) ?? noAnswers;
  const isMissing = useSelector(isOnboardingMissingSelector);
  const hasNothingToAsk = questionnaire ? !questionnaire.questions?.length : isMissing;

  const close = useEffectEvent(onClose);
  useEffect(() => {
    if (hasNothingToAsk) close();
  }, [hasNothingToAsk]);

  const keepAnswers = (answers: QuestionnaireAnswers) => {
    dispatch(setUserQuestionnaire({ ...record, answers }));
    dispatch(saveUserQuestionnaire(ONBOARDING_QUESTIONNAIRE_ID));
    dispatch(trackEvent({ event: 'questionnaire_anwser_question', props }));
  };
  const finish = () => {
    dispatch(trackEvent({ event: 'questionnaire_finish', props }));
    onClose();
  };

  return (
    <Modal
      {...modal}
      accessibilityLabel={t('questionnaires.title')}
      animationIn="fadeIn"
      animationInTiming={1}
      backdropOpacity={1}
      customBackdrop={backdrop}
      style={styles.screen}
    >
      <View style={[styles.content, { paddingTop: insets.top, paddingBottom: insets.bottom }]}>
        {isWeb && <VesksWordmark width={150} height={51} />}
        <Questionnaire
          questionnaire={hasNothingToAsk ? undefined : questionnaire}
          answers={record.answers}
          renderHeaderIcon={isWeb ? undefined : renderLogo}
          onQuestionAnswer={({ answers }) => keepAnswers(answers)}
          onFinish={finish}
          onLeave={onClose}
        />
      </View>
    </Modal>
  );
}

const renderLogo = () => <VesksWordmark width={calcWidth(100)} height={calcWidth(34)} />;

const styles = StyleSheet.create({
  screen: { margin: 0 },
  content: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    ...(isWeb && { gap: 28, marginVertical: 16, marginHorizontal: 12 }),
  },
  backdrop: { flex: 1 },
  white: { flex: 1, backgroundColor: colors.white },
});

const backdrop = isWeb ? (
  <LinearGradient colors={colors.questionnaireGradient} style={styles.backdrop} />
) : (
  <View style={styles.white} />
);
