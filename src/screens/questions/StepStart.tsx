import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Touchable, type TouchableProps } from '@/ui/buttons/Touchable';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, tones } from '@/ui/theme/theme';

interface Props {
  title: string;
  /** The way past the step; without it there is none. */
  skip?: { label: string } & Pick<TouchableProps, 'dataSet' | 'onPress'>;
  /** The ways into it. */
  children: ReactNode;
}

/** The first page of a step of the creation. */
export const StepStart = ({ title, skip, children }: Props) => (
  <ScrollView style={styles.screen} contentContainerStyle={styles.content}>
    <Text accessibilityRole="header" style={styles.title}>
      {title}
    </Text>
    {children}
    {skip && (
      <Touchable dataSet={skip.dataSet} onPress={skip.onPress} style={styles.skip}>
        <Text style={styles.skipText}>{skip.label}</Text>
      </Touchable>
    )}
  </ScrollView>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  content: {
    flexGrow: 1,
    alignItems: 'center',
    // The titles of all steps stand at one height.
    paddingTop: calcHeight(40),
    paddingHorizontal: calcWidth(16),
    paddingBottom: calcHeight(16),
  },
  title: {
    marginBottom: calcHeight(32),
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s26,
    lineHeight: 1.25 * fontSizes.s26,
    textAlign: 'center',
  },
  skip: { marginTop: calcHeight(44 - 16) - 12, padding: 12 },
  skipText: { color: tones.secondaryText, fontSize: fontSizes.s15 },
});
