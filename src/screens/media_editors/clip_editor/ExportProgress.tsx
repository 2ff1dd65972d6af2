import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { Text } from '@/ui/text/Text';
import { colors, fontSizes } from '@/ui/theme/theme';
import { LoadingBar } from '@/ui/widgets/LoadingBar';

/** The video is written; that takes as long as it lasts. */
export function ExportProgress({ part, onCancel }: { part: number; onCancel: () => void }) {
  const { t } = useTranslation();
  return (
    <View style={styles.shade}>
      <Text accessibilityLiveRegion="polite" style={styles.text}>
        {t('clipEditor.exporting')}
      </Text>
      <LoadingBar current={part} total={1} width={220} />
      <GenericButton
        backgroundColor="transparent"
        content={t('common.cancel')}
        onPress={onCancel}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  shade: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 24,
    backgroundColor: colors.black,
  },
  text: { color: colors.white, fontSize: fontSizes.s16 },
});
