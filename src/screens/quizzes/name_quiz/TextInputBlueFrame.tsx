import { useState } from 'react';
import { StyleSheet, View, type TextInputProps } from 'react-native';
import { fieldLook } from '@/ui/form/fieldLook';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Input } from '@/ui/text/Input';
import { colors, fontFamilies, fontSizes, radii, tones } from '@/ui/theme/theme';

const nameYourQuizDataSet = { cy: 'name-your-quiz-input' };

/** The one field of a screen. */
export function TextInputBlueFrame(props: TextInputProps) {
  const [isFocused, setIsFocused] = useState(false);
  return (
    <View style={[styles.frame, isFocused && fieldLook.focused]}>
      <Input
        placeholderTextColor={tones.secondaryText}
        {...props}
        dataSet={nameYourQuizDataSet}
        testID={nameYourQuizDataSet.cy}
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
        style={[styles.input, !props.value && styles.empty]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {
    alignSelf: 'stretch',
    borderWidth: 1,
    borderColor: colors.primaryBlue,
    borderRadius: radii.card,
    backgroundColor: colors.white,
  },
  input: {
    height: calcHeight(60),
    paddingVertical: 0,
    paddingHorizontal: calcWidth(18),
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s20,
  },
  // An example must not look like a name.
  empty: { fontFamily: fontFamilies.SFProRegular, fontSize: fontSizes.s16 },
});
