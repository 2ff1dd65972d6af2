import type { ReactNode } from 'react';
import { Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { editorTones } from '../kit/editorTones';

interface Props {
  label: string;
  onPress: () => void;
  testID?: string;
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** Something to put into the film, shown as it will look. */
export const PanelTile = ({ label, onPress, testID, children, style }: Props) => (
  <Pressable
    role="button"
    aria-label={label}
    onPress={onPress}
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
