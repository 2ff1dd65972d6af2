import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, tones } from '@/ui/theme/theme';

interface Props {
  text: string;
  sign?: ReactNode;
  /** Something didn't come: it is read out. */
  isFailure?: boolean;
  /** There is nothing else to see. */
  isWhole?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  /** The way on. */
  children?: ReactNode;
}

/** Stands in for what didn't come, or isn't there. */
export const Notice = ({ text, sign, isFailure, isWhole, style, testID, children }: Props) => (
  <View style={[isWhole ? styles.whole : styles.part, style]} testID={testID}>
    {sign}
    <Text role={isFailure ? 'alert' : undefined} style={isWhole ? styles.message : styles.note}>
      {text}
    </Text>
    {children}
  </View>
);

const styles = StyleSheet.create({
  whole: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: calcHeight(16),
    padding: calcWidth(24),
  },
  part: {
    alignItems: 'center',
    gap: calcHeight(4),
    paddingVertical: calcHeight(24),
    paddingHorizontal: calcWidth(24),
  },
  message: {
    color: colors.darkGray2,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s17,
    textAlign: 'center',
  },
  note: { color: tones.secondaryText, fontSize: fontSizes.s16, textAlign: 'center' },
});
