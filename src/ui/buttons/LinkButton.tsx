import { StyleSheet } from 'react-native';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, radii, tones } from '@/ui/theme/theme';
import { Touchable, type TouchableProps } from './Touchable';

interface Props extends Omit<TouchableProps, 'children'> {
  label: string;
  fontSize?: number;
  /** It takes something away. */
  isDangerous?: boolean;
}

/** Words alone, in the colour of what can be pressed: for a way out beside the text that it belongs to. */
export const LinkButton = ({
  label,
  fontSize = fontSizes.s16,
  isDangerous = false,
  style,
  ...props
}: Props) => (
  <Touchable style={[styles.button, style]} {...props}>
    <Text style={[styles.label, { fontSize }, isDangerous && styles.dangerous]}>{label}</Text>
  </Touchable>
);

const styles = StyleSheet.create({
  button: { padding: 10, borderRadius: radii.small },
  label: { color: colors.primaryBlue, fontFamily: fontFamilies.GilroyMedium },
  dangerous: { color: tones.danger },
});
