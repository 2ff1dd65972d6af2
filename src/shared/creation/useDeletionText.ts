import { useTranslation } from 'react-i18next';
import { useStore } from 'react-redux';
import { playlistsMapSelector } from '@/data/content/playlists/playlistSelectors';
import type { RootState } from '@/root/store/rootReducer';

/** What goes with a vesk when it is deleted: also its place in the playlists that are known. */
export function useDeletionText(veskId: number | undefined) {
  const { t } = useTranslation();
  const { getState } = useStore<RootState>();
  const names = Object.values(playlistsMapSelector(getState())).flatMap(playlist =>
    playlist?.vesk_shares?.some(({ vesk }) => vesk === veskId)
      ? [playlist.subject || t('feedCards.untitled')]
      : [],
  );
  const text = t('deleteVeskModal.description');
  if (!names.length) return text;
  return `${text} ${t('deleteVeskModal.inPlaylists', { names: names.join(', ') })}`;
}
