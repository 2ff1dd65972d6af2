import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';
import type { DataSet } from '../../../types/data_set';
import { Touchable } from '@/ui/buttons/Touchable';
import type { ModalProps } from '@/ui/modal/Modal';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, radii, tones } from '@/ui/theme/theme';
import { DialogCard } from './DialogCard';

interface Props extends Omit<ModalProps, 'children'> {
  /** Without it there is no close button. */
  onClose?: () => void;
  title?: string;
  titleStyles?: StyleProp<TextStyle>;
  description?: ReactNode;
  topIcon?: ReactNode;
  leftButtonLabel?: string;
  /** Without a handler of its own the left answer closes; the right one is not shown. */
  onLeftButtonClick?: () => void;
  rightButtonLabel?: string;
  onRightButtonClick?: () => void;
  /** Red at the start, blue at the end. */
  reverseColors?: boolean;
  /** Neither answer takes anything away: grey at the start, blue at the end. */
  isHarmless?: boolean;
  /** Test id of the right button. */
  dataSet?: DataSet;
}

/** The question with two answers, as a rule a blue and a red one. */
export function BlueAndRedButtonsModal({
  onClose,
  leftButtonLabel,
  onLeftButtonClick = leftButtonLabel === undefined ? undefined : onClose,
  rightButtonLabel,
  onRightButtonClick,
  reverseColors = false,
  isHarmless = false,
  dataSet,
  ...props
}: Props) {
  const answers = [onLeftButtonClick, onRightButtonClick].filter(answer => answer !== undefined);
  const onlyAnswer = answers.length === 1 ? answers[0] : undefined;
  const isBlueLast = reverseColors || isHarmless;
  const first = isHarmless ? styles.quiet : styles.red;
  const [left, right] = isBlueLast ? [first, styles.blue] : [styles.blue, styles.red];
  return (
    <DialogCard onBackButtonPress={onClose ?? onlyAnswer} onClose={onClose} {...props}>
      <View style={styles.bar}>
        <View style={styles.slot}>
          {onLeftButtonClick && (
            <Touchable style={styles.button} onPress={onLeftButtonClick}>
              <Text style={[styles.label, left]}>{leftButtonLabel}</Text>
            </Touchable>
          )}
        </View>
        <View style={styles.slot}>
          {onRightButtonClick && (
            <Touchable style={styles.button} onPress={onRightButtonClick} dataSet={dataSet}>
              <Text style={[styles.label, right]}>{rightButtonLabel}</Text>
            </Touchable>
          )}
        </View>
      </View>
    </DialogCard>
  );
}

const styles = StyleSheet.create({
  // The labels' own padding is part of the space above them.
  bar: {
    flexDirection: 'row',
    alignSelf: 'stretch',
    justifyContent: 'space-between',
    alignItems: 'center',
    marginTop: calcHeight(54) - 12,
    paddingHorizontal: calcWidth(12),
    paddingBottom: calcHeight(12),
  },
  slot: { flexShrink: 1 },
  button: { paddingVertical: 12, paddingHorizontal: calcWidth(12), borderRadius: radii.small },
  label: {
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s17,
    lineHeight: 1.25 * fontSizes.s17,
    textAlign: 'center',
  },
  blue: { color: colors.primaryBlue },
  red: { color: tones.danger },
  quiet: { color: tones.secondaryText },
});
