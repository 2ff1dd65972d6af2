import { ScrollView, StyleSheet, View } from 'react-native';
import { Touchable } from '@/ui/buttons/Touchable';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, radii, tones } from '@/ui/theme/theme';

interface Entry {
  key: string | number;
  title: string;
  isActive?: boolean;
  /** Takes something away. */
  isDangerous?: boolean;
  onPress: () => void;
}

interface Props {
  entries: Entry[];
  maxHeight?: number;
}

/** The plain choices of a menu, one below the other. */
export function MenuList({ entries, maxHeight }: Props) {
  return (
    <ScrollView bounces={false} style={[styles.list, { maxHeight }]}>
      {entries.map(({ key, title, isActive = false, isDangerous = false, onPress }, index) => (
        <View key={key} style={index > 0 && styles.line}>
          <Touchable aria-current={isActive} onPress={onPress} style={styles.entry}>
            <Text
              style={[styles.title, isActive && styles.active, isDangerous && styles.dangerous]}
            >
              {title}
            </Text>
          </Touchable>
        </View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  list: { alignSelf: 'stretch', flexGrow: 0 },
  line: { borderTopWidth: 1, borderTopColor: tones.line },
  entry: {
    minHeight: calcHeight(75),
    justifyContent: 'center',
    paddingVertical: calcHeight(12),
    paddingHorizontal: calcWidth(24),
    // The list would cut off a ring around the entry.
    outlineOffset: -6,
    borderRadius: radii.card,
  },
  title: { textAlign: 'center', fontSize: fontSizes.s18, color: tones.secondaryText },
  active: { color: colors.primaryBlue, fontFamily: fontFamilies.GilroyMedium },
  dangerous: { color: tones.danger },
});
