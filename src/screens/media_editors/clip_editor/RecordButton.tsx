import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { Touchable } from '@/ui/buttons/Touchable';
import { colors, radii } from '@/ui/theme/theme';
import { Transition } from '@/ui/widgets/Transition';

interface Props {
  isRecording: boolean;
  disabled: boolean;
  onPress: () => void;
}

/** A red disc that turns into a square while it records. */
export function RecordButton({ isRecording, disabled, onPress }: Props) {
  const { t } = useTranslation();
  return (
    <Touchable
      accessibilityLabel={t(isRecording ? 'clipEditor.stop' : 'clipEditor.record')}
      dataSet={{ cy: 'clip-editor-record' }}
      disabled={disabled}
      onPress={onPress}
      style={[styles.ring, disabled && styles.disabled]}
    >
      <Transition states={shapes} state={isRecording ? 1 : 0} duration={180} style={styles.disc} />
    </Touchable>
  );
}

const shapes = [
  { width: 60, height: 60, borderRadius: 30 },
  { width: 30, height: 30, borderRadius: 8 },
];

const styles = StyleSheet.create({
  ring: {
    width: 76,
    height: 76,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 4,
    borderColor: colors.white,
    borderRadius: radii.pill,
  },
  disabled: { opacity: 0.4 },
  disc: { backgroundColor: colors.lightRed },
});
