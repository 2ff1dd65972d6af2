import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import {
  activeOrganizationSelector,
  organizationsListSelector,
} from '@/data/accounts/auth/authSelectors';
import { switchOrganization } from '@/data/accounts/organizations/organizationSlice';
import { setPlaylists } from '@/data/content/playlists/playlistActions';
import type { PlaylistRecord } from '@/data/content/records/playlistRecords';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';

/**
 * A link or a copy may lead to a playlist of another organization. When the user is in it, it becomes the
 * active one first: the vesks to add, the colleagues and the access code are its own. Answers whether that
 * is done.
 */
export function useItsOrganization(playlist: PlaylistRecord | undefined) {
  const dispatch = useDispatch();
  const { id: active } = useSelector(activeOrganizationSelector);
  const own = useSelector(organizationsListSelector).find(
    ({ id }) => id === playlist?.organization && id !== active,
  );
  // Once for each: whoever switches on from here means it.
  const [entered, setEntered] = useState<number>();
  const enter = useEffectEvent(() => {
    if (!playlist || playlist.id === entered) return;
    setEntered(playlist.id);
    if (!own) return;
    dispatch(switchOrganization({ organization: own, isSetDefault: false }));
    // The switch has emptied the store.
    dispatch(setPlaylists([playlist]));
  });
  useEffect(() => enter(), [playlist?.id]);
  return !own || playlist?.id === entered;
}
