import { asUserRecord, mergeUser } from '../accounts/userView';
import { playlistStateView, veskStateView } from '../content/contentStateViews';
import type { Backend } from '../server/Backend';
import { isRecord } from '../server/input';
import { Refusal } from '../server/Refusal';
import type { Collection } from '../store/Collection';
import type { Store } from '../store/Store';
import { videoStateView } from '../video_editor/videoRecords';

const shown = [
  'users',
  'organizations',
  'codes',
  'preferences',
  'images',
  'vesks',
  'playlists',
  'media',
  'tasks',
  'subtitles',
  'learners',
  'attributes',
  'questionnaires',
  'videos',
  'cloudAssets',
] as const satisfies (keyof Store)[];
type Shown = (typeof shown)[number];
type Stored<Name extends Shown> = Store[Name] extends Collection<infer T> ? T : never;

/** For records that are stored otherwise than the API sends them. */
interface View<T> {
  asSent(record: Readonly<T>, backend: Backend): unknown;
  /** Writes fields of the sent form; `record` is absent when they make a new one. */
  merge(
    id: number,
    record: Readonly<T> | undefined,
    fields: Record<string, unknown>,
    backend: Backend,
  ): T;
}

const views: { [Name in Shown]?: View<Stored<Name>> } = {
  users: { asSent: (user, { store }) => asUserRecord(user, store), merge: mergeUser },
  vesks: veskStateView,
  playlists: playlistStateView,
  videos: videoStateView,
};

/** Their ids are texts, also where they look like numbers. */
const withTextIds: Shown[] = ['videos', 'cloudAssets', 'tasks'];

const plain: View<object> = {
  asSent: record => record,
  merge: (_id, record, fields) => ({ ...record, ...fields }),
};

const viewOf = (name: Shown) => (views[name] ?? plain) as View<object>;

export function stateAsSent(backend: Backend) {
  const collections = shown.map(name => {
    const entries = backend.store[name].entries();
    return [
      name,
      Object.fromEntries(entries.map(([id, each]) => [id, viewOf(name).asSent(each, backend)])),
    ];
  });
  return Object.fromEntries(collections) as Record<Shown, Record<string, unknown>>;
}

/** Merges into records, makes them, or removes them with null; answers with them as sent. */
export function changeState(changes: Record<string, Record<string, unknown>>, backend: Backend) {
  for (const name of Object.keys(changes)) {
    if (!shown.includes(name as Shown)) {
      throw new Refusal(404, `There is no collection "${name}", only: ${shown.join(', ')}.`);
    }
  }
  const answer: Record<string, Record<string, unknown>> = {};
  for (const [name, records] of Object.entries(changes) as [Shown, Record<string, unknown>][]) {
    const collection = backend.store[name] as unknown as Collection<object>;
    const view = viewOf(name);
    answer[name] = {};
    for (const [id, fields] of Object.entries(records)) {
      if (fields === null) {
        collection.remove(id);
        answer[name][id] = null;
        continue;
      }
      if (!isRecord(fields)) throw new Refusal(400, `${name}.${id} has to be a record or null.`);
      const ids = withTextIds.includes(name) ? { id } : /^\d+$/.test(id) ? { id: Number(id) } : {};
      const record = view.merge(Number(id), collection.get(id), { ...ids, ...fields }, backend);
      answer[name][id] = view.asSent(collection.put(id, record), backend);
    }
  }
  return answer;
}
