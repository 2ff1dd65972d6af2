import type { LucideIcon } from 'lucide-react-native';
import { Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { Text } from '@/ui/text/Text';
import { fontFamilies } from '@/ui/theme/theme';
import { editorTones } from './editorTones';
import { useHint } from '@/ui/hints/hints';

interface Props {
  /** Says what a press does, to the eye as a hint and to screen readers. */
  label: string;
  icon: LucideIcon;
  /** The label also stands beside the icon. */
  isNamed?: boolean;
  /** What does the same on the keyboard: "Ctrl+Z". */
  keys?: string;
  onPress: () => void;
  /** A switch that is on, or a choice that is taken. */
  isOn?: boolean;
  disabled?: boolean;
  testID?: string;
  style?: StyleProp<ViewStyle>;
}

/** The editor's button: an icon that explains itself. */
export function ToolButton({
  label,
  icon: Icon,
  isNamed = false,
  keys,
  onPress,
  isOn,
  disabled = false,
  testID,
  style,
}: Props) {
  // A button that shows its name has only its keys to tell.
  const hint = useHint(isNamed && keys ? keys : label, isNamed ? undefined : keys);
  const color = disabled ? editorTones.off : isOn ? editorTones.accent : editorTones.text;
  return (
    <Pressable
      {...hint}
      role="button"
      aria-label={label}
      aria-pressed={isOn}
      disabled={disabled}
      onPress={onPress}
      testID={testID}
      style={state => [
        styles.button,
        isNamed && styles.named,
        isOn && styles.on,
        'hovered' in state && state.hovered === true && !isOn && styles.hovered,
        state.pressed && styles.pressed,
        style,
      ]}
    >
      <Icon size={18} color={color} strokeWidth={1.8} />
      {isNamed && <Text style={[styles.text, { color }]}>{label}</Text>}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    width: 32,
    height: 32,
    borderRadius: 8,
  },
  named: { width: 'auto', paddingHorizontal: 8 },
  hovered: { backgroundColor: editorTones.hover },
  on: { backgroundColor: editorTones.chosen },
  pressed: { opacity: 0.6 },
  text: { fontFamily: fontFamilies.GilroyMedium, fontSize: 13 },
});
