import { useTranslation } from 'react-i18next';
import { useSelector } from 'react-redux';
import { activeOrganizationSelector, leadNameSelector } from '@/data/accounts/auth/authSelectors';
import { userOrgPreferencesSelector } from '@/core/activity/appActivitySelectors';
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
import { ScreenStack, withoutHeader } from './ScreenStack';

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
    <ScreenStack
      options={getScreenOptions()}
      screens={{
        CreatePlaylistInfo: !skipsOverview && CreateVeskInfoScreen,
        AddVesks: [AddVesks, { headerTitle: t('createPlaylistStack.navTitles.addVesks') }],
        OrganizePlaylist: [
          OrganizePlaylist,
          { headerTitle: t('createPlaylistStack.navTitles.organize') },
        ],
        PlaylistCreated: [PlaylistCreated, withoutHeader],
      }}
    />
  );
});
