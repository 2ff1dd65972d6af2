import type { LucideIcon } from 'lucide-react-native';
import { useRef } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { Touchable } from '@/ui/buttons/Touchable';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, radii, tones } from '@/ui/theme/theme';
import { editorTones } from '../kit/editorTones';

interface Props {
  label: string;
  icon: LucideIcon;
  onPress: () => void;
  disabled?: boolean;
  /** For what is no panel's first purpose. */
  isQuiet?: boolean;
  testID?: string;
  style?: StyleProp<ViewStyle>;
}

/** What a panel is there for, in one press. */
export function PanelButton({
  label,
  icon: Icon,
  onPress,
  disabled = false,
  isQuiet = false,
  testID,
  style,
}: Props) {
  const color = disabled ? tones.disabledLabel : isQuiet ? editorTones.accent : colors.white;
  return (
    <Touchable
      disabled={disabled}
      onPress={onPress}
      testID={testID}
      style={[styles.button, isQuiet && styles.quiet, disabled && styles.disabled, style]}
    >
      <Icon size={18} color={color} strokeWidth={2} />
      <Text style={[styles.label, { color }]}>{label}</Text>
    </Touchable>
  );
}

interface FileProps extends Omit<Props, 'onPress'> {
  /** Kinds of files, as browsers name them: "audio/*". */
  accept: string;
  multiple?: boolean;
  onFiles: (files: File[]) => void;
  inputTestID: string;
}

/** Lets one choose files. */
export function FileButton({ accept, multiple, onFiles, inputTestID, ...button }: FileProps) {
  const input = useRef<HTMLInputElement>(null);
  return (
    <>
      <PanelButton {...button} onPress={() => input.current?.click()} />
      <input
        ref={input}
        multiple={multiple}
        type="file"
        accept={accept}
        tabIndex={-1}
        data-testid={inputTestID}
        style={{ display: 'none' }}
        onChange={({ currentTarget }) => {
          onFiles([...(currentTarget.files ?? [])]);
          // So that the same file can be chosen again.
          currentTarget.value = '';
          // The space bar plays, and doesn't ask for more files.
          (document.activeElement as HTMLElement | null)?.blur();
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    height: 42,
    borderRadius: radii.pill,
    backgroundColor: colors.primaryBlue,
  },
  quiet: { backgroundColor: editorTones.chosen },
  disabled: { backgroundColor: tones.disabledGround },
  label: { fontFamily: fontFamilies.GilroyMedium, fontSize: 14 },
});
