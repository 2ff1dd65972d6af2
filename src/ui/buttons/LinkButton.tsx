import { StyleSheet } from 'react-native';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, radii } from '@/ui/theme/theme';
import { Touchable, type TouchableProps } from './Touchable';

interface Props extends Omit<TouchableProps, 'children'> {
  label: string;
  fontSize?: number;
}

/** Words alone, in the colour of what can be pressed: for a way out beside the text that it belongs to. */
export const LinkButton = ({ label, fontSize = fontSizes.s16, style, ...props }: Props) => (
  <Touchable style={[styles.button, style]} {...props}>
    <Text style={[styles.label, { fontSize }]}>{label}</Text>
  </Touchable>
);

const styles = StyleSheet.create({
  button: { padding: 10, borderRadius: radii.small },
  label: { color: colors.primaryBlue, fontFamily: fontFamilies.GilroyMedium },
});
