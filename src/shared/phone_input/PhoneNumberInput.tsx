import type { StyleProp, ViewStyle } from 'react-native';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/ui/text/Text';
import { fontFamilies, fontSizes } from '@/ui/theme/theme';
import { PhoneField, type PhoneFieldProps } from './PhoneField';

interface Props extends PhoneFieldProps {
  /** False: the number as plain text. */
  isEditMode: boolean;
  /** Stands in for a missing number when it is not edited. */
  textPlaceholder?: string;
  /** Of that text, in points. */
  fontSize?: number;
  style?: StyleProp<ViewStyle>;
}

/** The one phone number field of the app. */
export function PhoneNumberInput({
  isEditMode,
  textPlaceholder,
  fontSize = fontSizes.s20,
  style,
  ...field
}: Props) {
  if (isEditMode) return <PhoneField style={style} {...field} />;
  return (
    <View style={style}>
      <Text style={[styles.number, { fontSize }]}>{field.phoneNumber || textPlaceholder}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  number: {
    fontFamily: fontFamilies.GilroyMedium,
    textAlign: 'center',
    // A number keeps its "+" in front in every language.
    writingDirection: 'ltr',
  },
});
