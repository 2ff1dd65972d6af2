import { StyleSheet, type TextStyle } from 'react-native';
import { inBrowser, IS_ANDROID } from '@/platform/os';
import { calcWidth, calcHeight } from '@/ui/scaling/scaling';
import { colors, fontSizes, radii, tones } from '@/ui/theme/theme';

/** Of the box that a field's text stands in; on the smallest phones still as high as a finger needs. */
export const FIELD_HEIGHT = Math.max(44, calcHeight(IS_ANDROID ? 59 : 49));

export const EFieldBorder = { plain: 0, active: 1, error: 2 } as const;

/** States of the border, by `EFieldBorder`. */
export const fieldBorders = [
  { borderColor: tones.line },
  { borderColor: colors.primaryBlue },
  { borderColor: tones.danger },
];

/** What all fields of forms share, whatever stands in them. */
export const fieldLook = StyleSheet.create({
  field: { width: calcWidth(297), maxWidth: '100%' },
  box: {
    flexDirection: 'row',
    minHeight: FIELD_HEIGHT,
    borderWidth: 1,
    borderRadius: radii.pill,
    backgroundColor: colors.white,
    overflow: 'hidden',
  },
  /** A name may be longer than its field. */
  name: (inBrowser ? { textOverflow: 'ellipsis' } : {}) as TextStyle,
  longName: { fontSize: fontSizes.s13 },
  focused: { boxShadow: `0px 0px 0px 3px ${colors.lightblue4}` },
});

/** In letters: up to here a name has room in its full size. */
const ROOMY = 28;

/** Of a name in its field. */
export const getNameLook = (name: string) => [
  fieldLook.name,
  name.length > ROOMY && fieldLook.longName,
];
