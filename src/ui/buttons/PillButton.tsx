import type { ReactElement } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { calcFontSize, calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, radii, tones } from '@/ui/theme/theme';
import { Touchable, type TouchableProps } from './Touchable';

export interface PillButtonProps extends Omit<TouchableProps, 'children'> {
  content?: string;
  /** White with a blue label. */
  inverted?: boolean;
  renderedIcon?: ReactElement;
  /** "left" is the start of the button in the reading direction, anything else its end. */
  iconPosition?: 'left' | 'right';
  isLoading?: boolean;
  activityIndicatorColor?: string;
  /** Design size. */
  fontSize?: number;
  fontFamily?: string;
}

/** A capsule whose label stays in the middle, whatever stands at its ends. */
export function PillButton({
  content,
  inverted = false,
  renderedIcon,
  iconPosition = 'left',
  isLoading = false,
  disabled = false,
  activityIndicatorColor,
  fontSize = 16,
  fontFamily = fontFamilies.GilroyMedium,
  onPress,
  style,
  ...props
}: PillButtonProps) {
  const color = disabled ? tones.disabledLabel : inverted ? colors.primaryBlue : colors.white;
  const extra = isLoading ? (
    <ActivityIndicator color={activityIndicatorColor ?? color} size="small" />
  ) : (
    renderedIcon
  );
  const isFirst = iconPosition === 'left';

  return (
    <Touchable
      isSingle
      aria-busy={isLoading}
      {...props}
      disabled={disabled}
      onPress={event => {
        if (!disabled && !isLoading && typeof onPress === 'function') onPress(event);
      }}
      style={[styles.button, inverted && styles.inverted, disabled && styles.disabled, style]}
    >
      {extra && <View style={styles.end}>{isFirst && extra}</View>}
      <Text
        numberOfLines={1}
        style={[styles.label, { color, fontFamily, fontSize: calcFontSize(fontSize) }]}
      >
        {content}
      </Text>
      {extra && <View style={styles.end}>{!isFirst && extra}</View>}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    height: calcHeight(50),
    paddingHorizontal: calcWidth(10),
    borderRadius: radii.pill,
    backgroundColor: colors.primaryBlue,
  },
  inverted: { backgroundColor: colors.white },
  disabled: { backgroundColor: tones.disabledGround },
  label: { flex: 1, textAlign: 'center' },
  // Both ends are as wide, so that the label between them is centred.
  end: { minWidth: calcWidth(24), alignItems: 'center', justifyContent: 'center' },
});
