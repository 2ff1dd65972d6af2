import type { Store } from '../store/Store';

/** A deleted vesk leaves every playlist, whose other vesks move up. */
export function deleteVesk(id: number, store: Store) {
  store.vesks.remove(id);
  for (const playlist of store.playlists.all()) {
    const left = playlist.vesk_shares.filter(({ vesk }) => vesk !== id);
    if (left.length === playlist.vesk_shares.length) continue;
    const vesk_shares = left.map((share, index) => ({ ...share, order: index + 1 }));
    store.playlists.change(playlist.id, { vesk_shares });
  }
}
