import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { useEffect } from 'react';
import { navigationRef } from '@/core/navigation/navigate';
import { Routes } from '@/core/routes/Routes';
import { isWeb } from '@/platform/os';
import { ConnectionLostModal } from '@/root/connection/ConnectionLostModal';
import { i18n } from '@/core/texts/i18n';
import { isRtlByLang, isSupportedLanguage } from '@/core/texts/languages';
import { layoutDirection } from '@/platform/layout_direction/layoutDirection';
import { pageQuery } from '@/platform/page/pageQuery';
import { useLanguage } from '@/root/start/useLanguage';
import { GalleryScreen } from './GalleryScreen';

const asked = new URLSearchParams(pageQuery).get('lang');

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
