import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { leaveForHome } from '@/core/unsaved_work/leaveForHome';
import { LinkButton } from '@/ui/buttons/LinkButton';
import { calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontSizes, tones } from '@/ui/theme/theme';

/** There is no vesk to show. */
export function ReturnToFeed() {
  const { t } = useTranslation();
  return (
    <View style={styles.screen}>
      <Text style={styles.text}>{t('common.somethingWentWrong')}</Text>
      <LinkButton label={t('common.returnToFeed')} onPress={leaveForHome} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    padding: calcWidth(32),
    backgroundColor: colors.white,
  },
  text: { color: tones.secondaryText, fontSize: fontSizes.s16, textAlign: 'center' },
});
