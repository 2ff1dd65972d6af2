import { StyleSheet } from 'react-native';
import { Touchable, type TouchableProps } from './Touchable';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, radii, tones } from '@/ui/theme/theme';

interface Props extends Pick<TouchableProps, 'onPress' | 'dataSet'> {
  label: string;
  /** It takes something away. */
  isDangerous?: boolean;
}

/** A text button in the last line of the settings. */
export const SettingsButton = ({ label, isDangerous, ...props }: Props) => (
  <Touchable style={styles.button} {...props}>
    <Text style={[styles.label, isDangerous && styles.dangerous]}>{label}</Text>
  </Touchable>
);

const styles = StyleSheet.create({
  // The label stands in line with the settings above it.
  button: { marginHorizontal: -12, padding: 12, borderRadius: radii.small },
  label: {
    color: colors.primaryBlue,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s16,
    lineHeight: 1.35 * fontSizes.s16,
  },
  dangerous: { color: tones.danger },
});
