import { StyleSheet, View, type PressableProps } from 'react-native';
import { isWeb } from '@/platform/os';

const isForFingers = !isWeb || matchMedia('(any-pointer: coarse)').matches;

/** Lets fingers hit a small button beside its drawing: browsers know no `hitSlop`. */
export function withReach(children: PressableProps['children']): PressableProps['children'] {
  if (!isForFingers) return children;
  return state => (
    <>
      <View style={styles.reach} />
      {typeof children === 'function' ? children(state) : children}
    </>
  );
}

const FINGERTIP = 44;

const styles = StyleSheet.create({
  reach: {
    position: 'absolute',
    top: '50%',
    left: '50%',
    width: '100%',
    height: '100%',
    minWidth: FINGERTIP,
    minHeight: FINGERTIP,
    transform: 'translate(-50%, -50%)',
  },
});
