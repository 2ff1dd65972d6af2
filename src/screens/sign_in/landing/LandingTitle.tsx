import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { isInvitedSelector } from '@/core/activity/appActivitySelectors';
import { Text } from '@/ui/text/Text';
import { fontFamilies, fontSizes, tones } from '@/ui/theme/theme';

/** The product in two sentences; who follows an invitation is greeted. */
export function LandingTitle() {
  const { t } = useTranslation();
  const isInvited = useSelector(isInvitedSelector);
  return (
    <View style={styles.block}>
      <Text accessibilityRole="header" style={styles.title}>
        {t(isInvited ? 'initialScreen.invited' : 'initialScreen.title')}
      </Text>
      <Text style={styles.explanation}>
        {t(isInvited ? 'initialScreen.invitedExplanation' : 'initialScreen.explanation')}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 10 },
  title: {
    fontFamily: fontFamilies.GilroyBold,
    fontSize: fontSizes.s32,
    lineHeight: fontSizes.s32 * 1.15,
    letterSpacing: -0.4,
    textAlign: 'center',
  },
  explanation: {
    color: tones.secondaryText,
    fontSize: fontSizes.s16,
    lineHeight: fontSizes.s16 * 1.4,
    textAlign: 'center',
  },
});
