import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, tones } from '@/ui/theme/theme';

/** Stands in for a picture that can't be shown now. */
export const PlayerNotice = ({ children }: { children: ReactNode }) => (
  <View style={styles.place}>
    {typeof children === 'string' ? (
      <Text role="alert" style={styles.text}>
        {children}
      </Text>
    ) : (
      children
    )}
  </View>
);

const styles = StyleSheet.create({
  place: {
    flex: 1,
    alignSelf: 'stretch',
    alignItems: 'center',
    justifyContent: 'center',
    padding: 24,
    backgroundColor: colors.lightGray3,
  },
  text: {
    color: tones.secondaryText,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s15,
    lineHeight: 1.4 * fontSizes.s15,
    textAlign: 'center',
  },
});
