import {
  Pressable,
  StyleSheet,
  type PressableProps,
  type StyleProp,
  type ViewStyle,
} from 'react-native';

interface Props extends Pick<PressableProps, 'onPress' | 'testID'> {
  style?: StyleProp<ViewStyle>;
}

/** The ground beside what is open. Only mouse and fingers find it: the keyboard has Escape. */
export const Backdrop = ({ style, ...props }: Props) => (
  <Pressable
    accessible={false}
    aria-hidden
    tabIndex={-1}
    style={[StyleSheet.absoluteFill, styles.plain, style]}
    {...props}
  />
);

const styles = StyleSheet.create({ plain: { cursor: 'auto' } });
