import Check from 'lucide-react-native/icons/check';
import { useIsWideWindow } from '@/ui/scaling/useIsWideWindow';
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
  /** What is chosen, where the control that opened the menu doesn't say it. */
  title?: string;
  entries: Entry[];
  maxHeight?: number;
}

/** The plain choices of a menu, one below the other. */
export function MenuList({ title, entries, maxHeight }: Props) {
  const isMenu = useIsWideWindow();
  return (
    <ScrollView
      bounces={false}
      style={[styles.list, { maxHeight }]}
      contentContainerStyle={isMenu && styles.menu}
    >
      {!!title && (
        <Text accessibilityRole="header" style={[styles.heading, isMenu && styles.menuHeading]}>
          {title}
        </Text>
      )}
      {entries.map(({ key, title, isActive = false, isDangerous = false, onPress }, index) => (
        <View key={key} style={index > 0 && !isMenu && styles.line}>
          <Touchable
            aria-current={isActive}
            onPress={onPress}
            style={[styles.entry, isMenu && styles.menuEntry]}
          >
            <Text
              style={[
                styles.title,
                isMenu && styles.menuTitle,
                isActive && styles.active,
                isDangerous && styles.dangerous,
              ]}
            >
              {title}
            </Text>
            {isActive && <Check color={colors.primaryBlue} size={18} />}
          </Touchable>
        </View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  list: { alignSelf: 'stretch', flexGrow: 0 },
  menu: { paddingVertical: 8 },
  line: { borderTopWidth: 1, borderTopColor: tones.line },
  entry: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    minHeight: calcHeight(75),
    paddingVertical: calcHeight(12),
    paddingHorizontal: calcWidth(24),
    // The list would cut off a ring around the entry.
    outlineOffset: -6,
    borderRadius: radii.card,
  },
  // At the control that opened them, entries are as small as the mouse likes them.
  menuEntry: {
    justifyContent: 'space-between',
    minHeight: 44,
    marginHorizontal: 8,
    paddingVertical: 8,
    paddingHorizontal: 12,
  },
  heading: {
    paddingVertical: calcHeight(10),
    paddingHorizontal: calcWidth(24),
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s18,
    textAlign: 'center',
  },
  menuHeading: {
    paddingVertical: 8,
    paddingHorizontal: 20,
    fontSize: fontSizes.s15,
    textAlign: 'auto',
  },
  title: {
    flexShrink: 1,
    textAlign: 'center',
    fontSize: fontSizes.s18,
    color: tones.secondaryText,
  },
  menuTitle: { fontSize: fontSizes.s15, textAlign: 'auto' },
  active: { color: colors.primaryBlue, fontFamily: fontFamilies.GilroyMedium },
  dangerous: { color: tones.danger },
});
