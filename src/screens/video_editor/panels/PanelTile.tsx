import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { useTap } from '@/ui/buttons/useTap';
import { useHint } from '@/ui/hints/hints';
import { editorTones } from '../kit/editorTones';

interface Props {
  label: string;
  onPress: () => void;
  testID?: string;
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** Something to put into the film, shown as it will look. */
export function PanelTile({ label, onPress, testID, children, style }: Props) {
  const { t } = useTranslation();
  // One would expect to drag it to the timeline.
  const hint = useHint(t('videoEditor.clickToAdd'));
  const tap = useTap(onPress, true);
  return (
    <Pressable
      {...hint}
      role="button"
      aria-label={label}
      onPress={tap}
      testID={testID}
      style={state => [
        styles.tile,
        'hovered' in state && state.hovered === true && styles.hovered,
        state.pressed && styles.pressed,
        style,
      ]}
    >
      {children}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: 'transparent',
    borderRadius: 10,
    backgroundColor: editorTones.field,
    overflow: 'hidden',
  },
  hovered: { borderColor: editorTones.accent },
  pressed: { opacity: 0.7 },
});
