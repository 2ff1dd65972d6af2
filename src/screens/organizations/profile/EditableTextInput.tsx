import type { ComponentProps } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { FormTextInput } from '@/ui/form/FormTextInput';
import { Text } from '@/ui/text/Text';
import { fontFamilies, fontSizes } from '@/ui/theme/theme';

interface Props extends Omit<
  ComponentProps<typeof FormTextInput>,
  'value' | 'onChangeText' | 'style'
> {
  isEditMode: boolean;
  text: string;
  placeholder: string;
  onTextChange: (text: string) => void;
  /** Of the plain text, in points. */
  fontSize?: number;
  /** Stands in for a missing text when it is not edited. */
  textPlaceholder?: string;
  style?: StyleProp<ViewStyle>;
}

/** A field while the profile is edited, else a line of text. */
export function EditableTextInput({
  isEditMode,
  text,
  placeholder,
  onTextChange,
  fontSize = fontSizes.s18,
  textPlaceholder,
  style,
  ...field
}: Props) {
  return (
    <View style={[styles.wide, style]}>
      {isEditMode ? (
        <FormTextInput
          label={placeholder}
          onChangeText={onTextChange}
          style={styles.wide}
          value={text}
          {...field}
        />
      ) : (
        <Text numberOfLines={1} style={[styles.text, { fontSize }]}>
          {text || textPlaceholder}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  wide: { width: '100%' },
  text: { fontFamily: fontFamilies.GilroyMedium, textAlign: 'center' },
});
