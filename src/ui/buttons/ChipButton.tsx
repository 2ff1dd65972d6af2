import { StyleSheet } from 'react-native';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, radii, tones } from '@/ui/theme/theme';
import { Touchable, type TouchableProps } from './Touchable';

interface Props extends Omit<TouchableProps, 'children'> {
  content: string;
  color?: string;
}

/** A small coloured button for one word. */
export function ChipButton({
  content,
  color = colors.primaryBlue,
  disabled,
  style,
  ...props
}: Props) {
  return (
    <Touchable
      disabled={disabled}
      style={[styles.chip, { backgroundColor: color }, disabled && styles.disabled, style]}
      {...props}
    >
      <Text numberOfLines={1} style={[styles.label, disabled && styles.disabledLabel]}>
        {content}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  chip: {
    alignItems: 'center',
    maxWidth: '100%',
    paddingHorizontal: calcWidth(24),
    paddingVertical: calcHeight(14),
    borderRadius: radii.pill,
  },
  disabled: { backgroundColor: tones.disabledGround },
  disabledLabel: { color: tones.disabledLabel },
  label: { color: colors.white, fontFamily: fontFamilies.GilroyMedium, fontSize: fontSizes.s16 },
});
