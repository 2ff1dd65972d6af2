import { StyleSheet } from 'react-native';
import { Touchable, type TouchableProps } from '@/ui/buttons/Touchable';
import { scale1 } from '@/ui/scaling/scaling';
import { createShadow } from '@/ui/shadow/createShadow';
import { colors } from '@/ui/theme/theme';
import { Transition } from '@/ui/widgets/Transition';

interface Props extends Pick<TouchableProps, 'dataSet' | 'testID' | 'disabled'> {
  isOn: boolean;
  onToggle?: (isOn: boolean) => void;
  /** What it switches, for screen readers. */
  label?: string;
  offColor?: string;
}

export function Switch({
  isOn,
  onToggle,
  label,
  offColor = colors.lightGray9,
  disabled,
  ...props
}: Props) {
  return (
    <Touchable
      accessibilityRole="switch"
      accessibilityLabel={label}
      aria-checked={isOn}
      disabled={disabled}
      onPress={() => onToggle?.(!isOn)}
      style={[styles.switch, disabled && styles.disabled]}
      {...props}
    >
      <Transition
        states={[{ backgroundColor: offColor }, { backgroundColor: colors.primaryBlue }]}
        state={isOn ? 1 : 0}
        duration={180}
        style={styles.track}
      >
        <Transition states={places} state={isOn ? 1 : 0} duration={180} style={styles.thumb} />
      </Transition>
    </Touchable>
  );
}

const WIDTH = 44;
const HEIGHT = 26;
const GAP = 3;
const THUMB = HEIGHT - 2 * GAP;

const places = [{ start: scale1(GAP) }, { start: scale1(WIDTH - THUMB - GAP) }];

const styles = StyleSheet.create({
  switch: { width: scale1(WIDTH), height: scale1(HEIGHT), borderRadius: scale1(HEIGHT / 2) },
  disabled: { opacity: 0.5 },
  track: { flex: 1, borderRadius: scale1(HEIGHT / 2) },
  thumb: {
    position: 'absolute',
    top: scale1(GAP),
    width: scale1(THUMB),
    height: scale1(THUMB),
    borderRadius: scale1(THUMB / 2),
    backgroundColor: colors.white,
    ...createShadow({ distance: 3, offset: [0, 1], color: colors.transparentBlack }),
  },
});
