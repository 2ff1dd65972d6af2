import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { useDispatch, useSelector } from 'react-redux';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { createPlaylistSelector } from '@/data/content/open_playlist/createPlaylistSelectors';
import type { PlaylistSettingsRecord } from '@/data/content/open_playlist/playlistCopy';
import { SettingsPopover } from '@/ui/settings_tooltip/SettingsPopover';
import { patchPlaylist } from '@/data/content/playlists/playlistActions';

interface Props {
  isVisible: boolean;
  onClose: () => void;
  left?: ReactNode;
}

/** Whether everybody may find the playlist in work. */
export function PlaylistSettingsModal(props: Props) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { editedPlaylist, playlistSettings } = useSelector(createPlaylistSelector);
  return (
    <SettingsPopover<Pick<PlaylistSettingsRecord, 'is_public'>>
      {...props}
      rows={[
        {
          key: 'is_public',
          label: t('playlistCreated.settings.isPublic'),
          value: playlistSettings.is_public,
          note: t('playlistCreated.settings.isPublicInfo'),
        },
      ]}
      onSave={({ is_public = false }) => {
        const tracked = {
          playlist_id: editedPlaylist?.id,
          toggle_type: 'is_public',
          is_on: is_public,
        };
        dispatch(trackEvent({ event: 'playlist_change_toggle', props: tracked }));
        if (editedPlaylist?.id) dispatch(patchPlaylist(editedPlaylist.id, { is_public }));
      }}
    />
  );
}
