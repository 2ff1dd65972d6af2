import CloudAlert from 'lucide-react-native/icons/cloud-alert';
import MessageCircleQuestion from 'lucide-react-native/icons/message-circle-question-mark';
import { useTranslation } from 'react-i18next';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { PostAgain } from '@/shared/creation/PostAgain';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontSizes, tones } from '@/ui/theme/theme';

interface Props {
  quiz: { isSaving: boolean; isUnsaved: boolean };
}

const icon = { color: colors.lightPrimaryBlue, size: calcWidth(48), strokeWidth: 1.25 };

/** In place of the questions: none yet, or no quiz on the server that could take one. */
export function EmptyQuiz({ quiz: { isSaving, isUnsaved } }: Props) {
  const { t } = useTranslation();
  const text = isSaving ? 'saving' : isUnsaved ? 'notSaved' : 'empty';
  return (
    <View accessibilityRole={isUnsaved ? 'alert' : undefined} style={styles.middle}>
      {isSaving ? (
        <ActivityIndicator color={colors.primaryBlue} size="large" />
      ) : isUnsaved ? (
        <CloudAlert {...icon} />
      ) : (
        <MessageCircleQuestion {...icon} />
      )}
      <Text style={styles.text}>{t(`editQuiz.${text}`)}</Text>
      {isUnsaved && <PostAgain />}
    </View>
  );
}

const styles = StyleSheet.create({
  middle: {
    minHeight: 200,
    alignItems: 'center',
    justifyContent: 'center',
    gap: calcHeight(16),
    paddingHorizontal: calcWidth(24),
    paddingTop: calcHeight(24),
  },
  text: {
    maxWidth: 320,
    color: tones.secondaryText,
    fontSize: fontSizes.s15,
    lineHeight: 1.4 * fontSizes.s15,
    textAlign: 'center',
  },
});
