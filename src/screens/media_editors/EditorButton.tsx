import type { LucideIcon } from 'lucide-react-native';
import { StyleSheet, View } from 'react-native';
import { Touchable, type TouchableProps } from '@/ui/buttons/Touchable';
import { Text } from '@/ui/text/Text';
import { colors, fontSizes, radii } from '@/ui/theme/theme';

interface Props extends Omit<TouchableProps, 'children'> {
  icon: LucideIcon;
  /** Of the icon. */
  size?: number;
  label: string;
  /** Written below the drawing. */
  isNamed?: boolean;
}

/** A round, see-through button over the picture. */
export function EditorButton({
  icon: Icon,
  size = 22,
  label,
  isNamed = false,
  style,
  ...props
}: Props) {
  return (
    <Touchable
      accessibilityLabel={label}
      {...props}
      style={[styles.button, props.disabled && styles.disabled, style]}
    >
      <View style={styles.circle}>
        <Icon color={colors.white} size={size} />
      </View>
      {isNamed && (
        <Text numberOfLines={1} style={styles.label}>
          {label}
        </Text>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: { alignItems: 'center', gap: 6, borderRadius: radii.small },
  disabled: { opacity: 0.4 },
  circle: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radii.pill,
    backgroundColor: colors.transparentBlack2,
  },
  label: { color: colors.white, fontSize: fontSizes.s12 },
});
