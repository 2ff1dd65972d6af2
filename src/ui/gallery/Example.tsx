import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, radii, tones } from '@/ui/theme/theme';

interface Props {
  name: string;
  /** Behind white components a white frame would hide their edges. */
  tinted?: boolean;
  /** One below the other in the whole width, instead of side by side. */
  stacked?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A frame of the gallery: the state's name above the component. */
export function Example({ name, tinted, stacked, style, children }: Props) {
  return (
    <View style={styles.example} testID={`example: ${name}`}>
      <Text style={styles.name}>{name}</Text>
      <View style={[styles.frame, stacked && styles.stacked, tinted && styles.tinted, style]}>
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  example: { marginBottom: 24 },
  name: {
    color: tones.secondaryText,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: 13,
    marginBottom: 8,
  },
  frame: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: 16,
    padding: 16,
    borderRadius: radii.card,
    borderWidth: 1,
    borderColor: colors.lightGray7,
    backgroundColor: colors.white,
  },
  stacked: { flexDirection: 'column', flexWrap: 'nowrap', alignItems: 'stretch' },
  tinted: { backgroundColor: colors.overviewBackground },
});
