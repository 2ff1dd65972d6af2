import { useTranslation } from 'react-i18next';
import { useUnsavedWork } from '@/core/unsaved_work/useUnsavedWork';
import { unsavedPlaylistPartsSelector } from '@/data/content/open_playlist/unsavedPlaylistParts';
import { getScreenOptions } from '@/ui/headers/stackScreenOptions';
import { AddVesks } from '@/screens/playlists/add_vesks/AddVesks';
import { OrganizePlaylist } from '@/screens/playlists/organize/OrganizePlaylist';
import { EditPlaylist } from '@/screens/playlists/edit_stack/EditPlaylist';
import { ScreenStack, withoutHeader } from './ScreenStack';

/** Where a playlist is changed. Whoever opens it hands the playlist over with `setPlaylistToEdit`. */
export function EditPlaylistStack() {
  const { t } = useTranslation();
  useUnsavedWork(unsavedPlaylistPartsSelector);
  return (
    <ScreenStack
      options={getScreenOptions()}
      screens={{
        EditPlaylist: [EditPlaylist, withoutHeader],
        OrganizePlaylist: [
          OrganizePlaylist,
          { headerTitle: t('createPlaylistStack.navTitles.organize') },
        ],
        AddVesks: [AddVesks, { headerTitle: t('createPlaylistStack.navTitles.addVesks') }],
      }}
    />
  );
}
