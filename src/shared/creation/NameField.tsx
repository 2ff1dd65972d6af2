import { useState } from 'react';
import { StyleSheet, type TextInputProps } from 'react-native';
import { fieldLook, getNameLook } from '@/ui/form/fieldLook';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Input } from '@/ui/text/Input';
import { colors, fontFamilies, fontSizes, radii, tones } from '@/ui/theme/theme';

interface Props extends Pick<TextInputProps, 'dataSet' | 'testID'> {
  label: string;
  value: string;
  /** With every letter. */
  onRename: (name: string) => void;
  /** In letters. */
  longest: number;
  /** Each visit starts with an empty field: the name is a first one, hardly worth a correction. */
  isEmptiedOnFocus?: boolean;
}

/** The name of something new, which can be changed in its place. */
export function NameField({ label, value, onRename, longest, isEmptiedOnFocus, ...marks }: Props) {
  // Only during a visit.
  const [typed, setTyped] = useState<string>();
  const shown = typed ?? value;
  return (
    <Input
      {...marks}
      accessibilityLabel={label}
      enterKeyHint="done"
      maxLength={longest}
      onBlur={() => setTyped(undefined)}
      onChangeText={name => {
        setTyped(name);
        if (name !== value) onRename(name);
      }}
      onFocus={() => setTyped(isEmptiedOnFocus ? '' : value)}
      placeholder={value || label}
      placeholderTextColor={tones.secondaryText}
      style={[
        styles.input,
        getNameLook(shown),
        !shown && styles.missing,
        typed !== undefined && [styles.focused, fieldLook.focused],
      ]}
      value={shown}
    />
  );
}

const styles = StyleSheet.create({
  input: {
    width: calcWidth(300),
    maxWidth: '100%',
    height: calcHeight(46),
    marginVertical: calcHeight(16),
    paddingVertical: 0,
    paddingHorizontal: calcWidth(12),
    borderWidth: 1,
    borderColor: tones.line,
    borderRadius: radii.pill,
    backgroundColor: colors.white,
    fontFamily: fontFamilies.GilroyBold,
    fontSize: fontSizes.s18,
    textAlign: 'center',
  },
  // A name that is still to come looks like none.
  missing: { fontFamily: fontFamilies.GilroyMedium },
  focused: { borderColor: colors.primaryBlue },
});
