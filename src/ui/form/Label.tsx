import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { colors, fontFamilies, fontSizes, tones } from '@/ui/theme/theme';
import { TransitionText } from '@/ui/widgets/Transition';
import { FIELD_HEIGHT } from './fieldLook';

interface Props {
  label: string;
  /** Raised above the text, onto the border. */
  isShifted: boolean;
}

/** The name of a field: in the field while that is empty, else on its border. */
export const Label = memo(function Label({ label, isShifted }: Props) {
  return (
    <TransitionText
      aria-hidden
      numberOfLines={1}
      states={states}
      state={isShifted ? 1 : 0}
      duration={180}
      style={styles.label}
    >
      {label}
    </TransitionText>
  );
});

const LINE_HEIGHT = 19;
const TRANSPARENT_WHITE = 'rgba(255, 255, 255, 0)';

const states = [
  {
    top: (FIELD_HEIGHT - LINE_HEIGHT) / 2,
    start: 18,
    backgroundColor: TRANSPARENT_WHITE,
    fontSize: fontSizes.s16,
  },
  { top: -9, start: 20, backgroundColor: colors.white, fontSize: fontSizes.s12 },
];

const styles = StyleSheet.create({
  label: {
    position: 'absolute',
    zIndex: 1,
    maxWidth: '85%',
    paddingHorizontal: 5,
    color: tones.secondaryText,
    fontFamily: fontFamilies.UniSans,
    lineHeight: LINE_HEIGHT,
    pointerEvents: 'none',
  },
});
