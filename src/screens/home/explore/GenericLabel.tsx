import { StyleSheet } from 'react-native';
import { Touchable } from '@/ui/buttons/Touchable';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes } from '@/ui/theme/theme';

interface Props {
  isPressed: boolean;
  text: string;
  onPress: () => void;
}

/** A word that can be switched on and off. */
export function GenericLabel({ isPressed, text, onPress }: Props) {
  return (
    <Touchable
      aria-pressed={isPressed}
      hitSlop={{ top: 8, bottom: 8 }}
      onPress={onPress}
      style={[styles.label, isPressed && styles.pressed]}
    >
      <Text style={[styles.text, isPressed && styles.pressedText]}>{text}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  label: {
    height: 30,
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderWidth: 1,
    borderColor: colors.primaryBlue,
    borderRadius: 15,
    backgroundColor: colors.white,
  },
  pressed: { borderColor: colors.white, backgroundColor: colors.primaryBlue },
  text: {
    color: colors.primaryBlue,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s13,
  },
  pressedText: { color: colors.white },
});
