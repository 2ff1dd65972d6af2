import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { LinkButton } from '@/ui/buttons/LinkButton';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontSizes, radii, tones } from '@/ui/theme/theme';

/** Stands where statistics could not be loaded. */
export function Error({ onRefresh }: { onRefresh: () => void }) {
  const { t } = useTranslation();
  return (
    <View style={styles.card} testID="stats-error">
      <Text role="alert" style={styles.text}>
        {t('common.somethingWentWrong')}
      </Text>
      <LinkButton label={t('common.refresh')} onPress={onRefresh} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    gap: calcHeight(4),
    paddingVertical: calcHeight(24),
    paddingHorizontal: calcWidth(24),
    borderRadius: radii.card,
    backgroundColor: colors.white,
  },
  text: { color: tones.secondaryText, fontSize: fontSizes.s16, textAlign: 'center' },
});
