import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { useEffect, useState } from 'react';
import { navigationRef } from '@/core/navigation/navigate';
import { Routes } from '@/core/routes/Routes';
import { isWeb } from '@/platform/os';
import { ConnectionLostModal } from '@/root/connection/ConnectionLostModal';
import { i18n } from '@/core/texts/i18n';
import { isRtlByLang, isSupportedLanguage } from '@/core/texts/languages';
import { layoutDirection } from '@/platform/layout_direction/layoutDirection';
import { pageQuery } from '@/platform/page/pageQuery';
import { useLanguage } from '@/root/start/useLanguage';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Touchable } from '@/ui/buttons/Touchable';
import type { GallerySection } from '@/ui/gallery/gallerySection';
import { WEB_WIDE_WINDOW } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies } from '@/ui/theme/theme';
import { gallerySections } from './gallerySections';

const query = new URLSearchParams(pageQuery);
const asked = query.get('lang');

/**
 * `&lang=he` shows the gallery in Hebrew and leaves the stored language as it is. Answers whether
 * the language is the asked one by now: drawings that point somewhere turn only when first drawn.
 */
function useAskedLanguage() {
  const isSpoken = useLanguage() === asked || !isSupportedLanguage(asked);
  useEffect(() => {
    if (isSpoken || !isSupportedLanguage(asked)) return;
    layoutDirection.set(isRtlByLang[asked]);
    void i18n.changeLanguage(asked);
  }, [isSpoken]);
  return isSpoken;
}

const Stack = createStackNavigator();

// Buttons that lead home come back here.
const HOME = isWeb ? Routes.HomeStack.StackName : Routes.HomeDrawer.StackName;

/** Every component of the kit in all its states, for looking at and for the browser tests. */
export function Gallery() {
  const isInAskedLanguage = useAskedLanguage();
  if (!isInAskedLanguage) return null;
  return (
    <NavigationContainer ref={navigationRef} documentTitle={{ enabled: false }}>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name={HOME} component={GalleryScreen} />
      </Stack.Navigator>
      <ConnectionLostModal />
    </NavigationContainer>
  );
}

const askedTitle = query.get('gallery')?.toLowerCase();
const askedSection = gallerySections.find(section => section.title.toLowerCase() === askedTitle);

/** A menu of sections beside the open one; in a narrow window one or the other. */
function GalleryScreen() {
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
