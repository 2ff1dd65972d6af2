import { useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { pageQuery } from '@/platform/page/pageQuery';
import { Touchable } from '@/ui/buttons/Touchable';
import type { GallerySection } from '@/ui/gallery/gallerySection';
import { WEB_WIDE_WINDOW } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies } from '@/ui/theme/theme';
import { gallerySections } from './gallerySections';

const asked = new URLSearchParams(pageQuery).get('gallery')?.toLowerCase();
const askedSection = gallerySections.find(section => section.title.toLowerCase() === asked);

/** A menu of sections beside the open one; in a narrow window one or the other. */
export function GalleryScreen() {
  const isWide = useWindowDimensions().width >= WEB_WIDE_WINDOW;
  const insets = useSafeAreaInsets();
  const [chosen, setChosen] = useState(askedSection);
  const open = chosen ?? (isWide ? gallerySections[0] : undefined);

  return (
    <View style={[styles.screen, { paddingTop: insets.top }]}>
      {(isWide || !open) && (
        <ScrollView style={isWide && styles.sideMenu} contentContainerStyle={styles.menu}>
          <Text style={styles.title} accessibilityRole="header">
            Components
          </Text>
          {gallerySections.map(section => (
            <MenuEntry
              key={section.title}
              section={section}
              isOpen={section === open}
              onPress={() => setChosen(section)}
            />
          ))}
        </ScrollView>
      )}
      {open && (
        <ScrollView
          key={open.title}
          style={styles.page}
          contentContainerStyle={[styles.content, isWide && styles.wideContent]}
          keyboardShouldPersistTaps="handled"
        >
          {!isWide && (
            <Touchable onPress={() => setChosen(undefined)}>
              <Text style={styles.back}>All components</Text>
            </Touchable>
          )}
          <Text style={styles.title} accessibilityRole="header">
            {open.title}
          </Text>
          <open.Examples />
        </ScrollView>
      )}
    </View>
  );
}

interface MenuEntryProps {
  section: GallerySection;
  isOpen: boolean;
  onPress: () => void;
}

function MenuEntry({ section, isOpen, onPress }: MenuEntryProps) {
  return (
    <Touchable style={[styles.entry, isOpen && styles.openEntry]} onPress={onPress}>
      <Text style={isOpen && styles.openEntryText}>{section.title}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, flexDirection: 'row', backgroundColor: colors.white },
  sideMenu: {
    flexGrow: 0,
    width: 260,
    borderEndWidth: 1,
    borderColor: colors.lightGray7,
    backgroundColor: colors.gray26,
  },
  menu: { padding: 16 },
  entry: { paddingHorizontal: 12, paddingVertical: 10, borderRadius: 10 },
  openEntry: { backgroundColor: colors.lightBlue },
  openEntryText: { color: colors.primaryBlue, fontFamily: fontFamilies.GilroyMedium },
  page: { flex: 1 },
  content: { padding: 16, paddingBottom: 64 },
  wideContent: { padding: 32, maxWidth: 1000 },
  title: { fontFamily: fontFamilies.GilroyBold, fontSize: 22, marginBottom: 20 },
  back: { color: colors.primaryBlue, marginBottom: 16 },
});
