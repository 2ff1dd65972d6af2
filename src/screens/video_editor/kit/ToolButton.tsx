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
  /** Also shown beside the icon. */
  text?: string;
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
  text,
  keys,
  onPress,
  isOn,
  disabled = false,
  testID,
  style,
}: Props) {
  // A button that shows its name has only its keys to tell.
  const hint = useHint(text && keys ? keys : label, text ? undefined : keys);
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
        text !== undefined && styles.withText,
        isOn && styles.on,
        'hovered' in state && state.hovered === true && !isOn && styles.hovered,
        state.pressed && styles.pressed,
        style,
      ]}
    >
      <Icon size={18} color={color} strokeWidth={1.8} />
      {text !== undefined && <Text style={[styles.text, { color }]}>{text}</Text>}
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
  withText: { width: 'auto', paddingHorizontal: 8 },
  hovered: { backgroundColor: editorTones.hover },
  on: { backgroundColor: editorTones.chosen },
  pressed: { opacity: 0.6 },
  text: { fontFamily: fontFamilies.GilroyMedium, fontSize: 13 },
});
