import type { StoredUser } from '../accounts/accountRecords';
import { membershipOf } from '../accounts/rights';
import { Refusal } from '../server/Refusal';
import type { Store } from '../store/Store';
import { PUBLIC_ORGANIZATION } from './access';
import type { StoredMedia, StoredPlaylist, StoredVesk } from './contentRecords';

type User = Readonly<StoredUser>;
type Content = Readonly<StoredVesk | StoredPlaylist>;

/**
 * An uploaded picture or medium is for whoever sent it, and for all who may read content that shows
 * it. Ids are counted up, so anybody else could name it too.
 */
function mayUse(
  { sender }: { sender?: number },
  user: User,
  store: Store,
  shows: (content: Content) => boolean,
) {
  if (sender === user.id) return true;
  const places = [...store.vesks.all(), ...store.playlists.all()].filter(shows);
  // What came with the records, and stands nowhere yet.
  if (places.length === 0) return sender === undefined;
  return places.some(
    ({ organization }) =>
      organization === PUBLIC_ORGANIZATION || membershipOf(user, organization) !== undefined,
  );
}

export function findImage(id: number, user: User, store: Store) {
  const image = store.images.get(id);
  const shows = (content: Content) =>
    content.cover === id || ('settings' in content && content.settings?.background === id);
  if (!image || !mayUse(image, user, store, shows)) {
    throw new Refusal(400, `There is no uploaded image ${id}.`);
  }
  return image;
}

export function findMedia(id: number, user: User, store: Store): Readonly<StoredMedia> {
  const media = store.media.get(id);
  const task = media?.task_id ? store.tasks.get(media.task_id) : undefined;
  const shows = (content: Content) =>
    'vesk_sections' in content && content.vesk_sections.some(each => each.media?.id === id);
  const isTheirs = task
    ? membershipOf(user, task.organization)
    : media && mayUse(media, user, store, shows);
  if (!media || !isTheirs) throw new Refusal(400, `There are no media ${id}.`);
  return media;
}
