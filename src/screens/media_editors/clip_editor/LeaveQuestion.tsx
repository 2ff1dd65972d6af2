import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, radii, tones } from '@/ui/theme/theme';

interface Props {
  /** The draft could not be written. */
  hasFailed: boolean;
  isSaving: boolean;
  onSave: () => void;
  onDiscard: () => void;
  onStay: () => void;
}

/** What becomes of a video that is left unfinished. */
export function LeaveQuestion({ hasFailed, isSaving, onSave, onDiscard, onStay }: Props) {
  const { t } = useTranslation();
  return (
    <View style={styles.shade}>
      <View accessibilityRole="alert" style={styles.card}>
        <Text style={styles.title}>{t('clipEditor.leaveTitle')}</Text>
        <Text style={[styles.text, hasFailed && styles.failed]}>
          {t(hasFailed ? 'clipEditor.saveFailed' : 'clipEditor.leaveText')}
        </Text>
        <GenericButton
          content={t('clipEditor.saveDraft')}
          dataSet={{ cy: 'clip-editor-save-draft' }}
          isLoading={isSaving}
          onPress={onSave}
          width={260}
        />
        <GenericButton
          look="outlined"
          content={t('clipEditor.stay')}
          onPress={onStay}
          width={260}
        />
        <GenericButton
          backgroundColor="transparent"
          color={tones.danger}
          content={t('clipEditor.discard')}
          onPress={onDiscard}
          width={260}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  shade: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 20,
    backgroundColor: colors.transparentBlack2,
  },
  card: {
    width: 340,
    maxWidth: '100%',
    alignItems: 'center',
    gap: 12,
    padding: 24,
    borderRadius: radii.card,
    backgroundColor: colors.white,
  },
  title: { fontFamily: fontFamilies.GilroyMedium, fontSize: fontSizes.s18, textAlign: 'center' },
  text: {
    marginBottom: 8,
    color: tones.secondaryText,
    lineHeight: 1.4 * fontSizes.s16,
    textAlign: 'center',
  },
  failed: { color: tones.danger },
});
