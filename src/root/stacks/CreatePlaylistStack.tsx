import { createStackNavigator } from '@react-navigation/stack';
import { useTranslation } from 'react-i18next';
import { useSelector } from 'react-redux';
import { activeOrganizationSelector, leadNameSelector } from '@/data/accounts/auth/authSelectors';
import { userOrgPreferencesSelector } from '@/core/activity/appActivitySelectors';
import type { RouteParams } from '@/core/routes/routeParams';
import { Routes } from '@/core/routes/Routes';
import { useUnsavedWork } from '@/core/unsaved_work/useUnsavedWork';
import { unsavedPlaylistPartsSelector } from '@/data/content/open_playlist/unsavedPlaylistParts';
import { getScreenOptions } from '@/ui/headers/stackScreenOptions';
import { usePageViews } from '@/ui/headers/usePageViews';
import { AddVesks } from '@/screens/playlists/add_vesks/AddVesks';
import { PlaylistCreated } from '@/screens/playlists/created/PlaylistCreated';
import { OrganizePlaylist } from '@/screens/playlists/organize/OrganizePlaylist';
import { CreateVeskInfoScreen } from '@/screens/playlists/CreateVeskInfoScreen';
import { creatorsOnly } from './creatorsOnly';
import { guardedScreen } from './guardedScreen';

const Stack = createStackNavigator<RouteParams>();
const screens = Routes.CreatePlaylistStack;

/** The steps in which a creator puts vesks together into a new playlist. */
export const CreatePlaylistStack = creatorsOnly(function Steps() {
  const { t } = useTranslation();
  const { skip_create_playlist_flow_overview_screen: skipsOverview } = useSelector(
    userOrgPreferencesSelector,
  );
  const { id } = useSelector(activeOrganizationSelector);
  const leadName = useSelector(leadNameSelector);
  usePageViews({
    firstScreen: skipsOverview ? screens.AddVesks : screens.CreatePlaylistInfo,
    audience: `${id} ${leadName}`,
  });

  useUnsavedWork(unsavedPlaylistPartsSelector);

  return (
    <Stack.Navigator screenLayout={guardedScreen} screenOptions={getScreenOptions()}>
      {!skipsOverview && (
        <Stack.Screen component={CreateVeskInfoScreen} name={screens.CreatePlaylistInfo} />
      )}
      <Stack.Screen
        component={AddVesks}
        name={screens.AddVesks}
        options={{ headerTitle: t('createPlaylistStack.navTitles.addVesks') }}
      />
      <Stack.Screen
        component={OrganizePlaylist}
        name={screens.OrganizePlaylist}
        options={{ headerTitle: t('createPlaylistStack.navTitles.organize') }}
      />
      <Stack.Screen
        component={PlaylistCreated}
        name={screens.PlaylistCreated}
        options={{ headerShown: false }}
      />
    </Stack.Navigator>
  );
});
