import type { ComponentRef, Ref } from 'react';
import { TextInput, type TextInputProps, type TextStyle } from 'react-native';
import { inBrowser } from '@/platform/os';
import { colors, fontFamilies, fontSizes } from '../theme/theme';

const base = {
  color: colors.text,
  fontFamily: fontFamilies.UniSans,
  fontSize: fontSizes.s16,
  ...(inBrowser ? { textAlign: 'start', outlineStyle: 'none' } : undefined),
} as TextStyle;

export type InputRef = ComponentRef<typeof TextInput>;

/** The app's bare text field: no system text scaling, no browser outline (fields draw their own). */
export function Input({ style, ...props }: TextInputProps & { ref?: Ref<InputRef> }) {
  // In a browser the framework still goes by the older name.
  const browserProps = inBrowser &&
    props.submitBehavior && { blurOnSubmit: props.submitBehavior === 'blurAndSubmit' };
  return <TextInput allowFontScaling={false} style={[base, style]} {...browserProps} {...props} />;
}
