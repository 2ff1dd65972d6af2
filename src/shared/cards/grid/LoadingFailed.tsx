import CloudAlert from 'lucide-react-native/icons/cloud-alert';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes } from '@/ui/theme/theme';

interface Props {
  /** Under cards that are there: one line. */
  isRow?: boolean;
  onRetry?: () => void;
}

/** A list, or the next part of it, did not come. */
export function LoadingFailed({ isRow = false, onRetry }: Props) {
  const { t } = useTranslation();
  return (
    <View style={isRow ? styles.row : styles.whole}>
      {!isRow && (
        <CloudAlert color={colors.lightPrimaryBlue} size={calcWidth(56)} strokeWidth={1.25} />
      )}
      <Text role="alert" style={[styles.text, isRow && styles.rowText]}>
        {t(isRow ? 'feedList.moreFailed' : 'feedList.failed')}
      </Text>
      {onRetry && (
        <GenericButton content={t('feedList.tryAgain')} onPress={onRetry} style={styles.button} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  whole: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: calcHeight(16),
    padding: calcWidth(24),
  },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    padding: 12,
  },
  text: {
    color: colors.darkGray2,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s17,
    textAlign: 'center',
  },
  rowText: { fontSize: fontSizes.s14 },
  button: { width: 'auto', minWidth: calcWidth(120), paddingHorizontal: 24 },
});
