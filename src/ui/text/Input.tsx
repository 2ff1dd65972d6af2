import type { ComponentRef, Ref } from 'react';
import { TextInput, type TextInputProps, type TextStyle } from 'react-native';
import { getIsRtl } from '@/core/texts/i18n';
import { inBrowser } from '@/platform/os';
import { pressEscape } from '@/ui/overlays/useEscape';
import { MOST_GROWTH } from './BaseText';
import { colors, fontFamilies, fontSizes } from '@/ui/theme/theme';

const base = {
  color: colors.text,
  fontFamily: fontFamilies.UniSans,
  fontSize: fontSizes.s16,
  ...(inBrowser ? { textAlign: 'start', outlineStyle: 'none' } : undefined),
} as TextStyle;

/** Browsers take the direction from the text; without one a placeholder needs the language's. */
const isEmptyProse = ({ value, keyboardType, inputMode }: TextInputProps) =>
  value === '' && !keyboardType && !inputMode;

export type InputRef = ComponentRef<typeof TextInput>;

/** The app's bare text field: no browser outline (fields draw their own). */
export function Input({ style, ...props }: TextInputProps & { ref?: Ref<InputRef> }) {
  const browserProps = inBrowser && {
    // Escape leaves what the field stands in, unless the field has a use for it.
    onKeyPress: ({ nativeEvent }: { nativeEvent: object }) =>
      pressEscape(nativeEvent as KeyboardEvent),
    ...(isEmptyProse(props) && { dir: getIsRtl() ? 'rtl' : 'ltr' }),
    // The framework still goes by the older name.
    ...(props.submitBehavior && { blurOnSubmit: props.submitBehavior === 'blurAndSubmit' }),
  };
  const marks = inBrowser &&
    props.autoFocus && { dataSet: { ...props.dataSet, autofocus: 'true' } };
  return (
    <TextInput
      maxFontSizeMultiplier={MOST_GROWTH}
      style={[base, style]}
      {...browserProps}
      {...props}
      {...marks}
    />
  );
}
