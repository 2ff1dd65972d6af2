import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { navigationRef } from '@/core/navigation/navigate';
import { Routes } from '@/core/routes/Routes';
import { isWeb } from '@/platform/os';
import { ConnectionLostModal } from '@/root/connection/ConnectionLostModal';
import { GalleryScreen } from './GalleryScreen';
import { useAskedLanguage } from './useAskedLanguage';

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
