import { createStackNavigator } from '@react-navigation/stack';
import { useTranslation } from 'react-i18next';
import type { RouteParams } from '@/core/routes/routeParams';
import { Routes } from '@/core/routes/Routes';
import { useUnsavedWork } from '@/core/unsaved_work/useUnsavedWork';
import { unsavedPlaylistPartsSelector } from '@/data/content/open_playlist/unsavedPlaylistParts';
import { getScreenOptions } from '@/ui/headers/stackScreenOptions';
import { AddVesks } from '@/screens/playlists/add_vesks/AddVesks';
import { OrganizePlaylist } from '@/screens/playlists/organize/OrganizePlaylist';
import { EditPlaylist } from '@/screens/playlists/edit_stack/EditPlaylist';
import { guardedScreen } from './guardedScreen';

const Stack = createStackNavigator<RouteParams>();
const screens = Routes.EditPlaylistStack;

/** Where a playlist is changed. Whoever opens it hands the playlist over with `setPlaylistToEdit`. */
export function EditPlaylistStack() {
  const { t } = useTranslation();
  useUnsavedWork(unsavedPlaylistPartsSelector);
  return (
    <Stack.Navigator screenLayout={guardedScreen} screenOptions={getScreenOptions()}>
      <Stack.Screen
        component={EditPlaylist}
        name={screens.EditPlaylist}
        options={{ headerShown: false }}
      />
      <Stack.Screen
        component={OrganizePlaylist}
        name={screens.OrganizePlaylist}
        options={{ headerTitle: t('createPlaylistStack.navTitles.organize') }}
      />
      <Stack.Screen
        component={AddVesks}
        name={screens.AddVesks}
        options={{ headerTitle: t('createPlaylistStack.navTitles.addVesks') }}
      />
    </Stack.Navigator>
  );
}
