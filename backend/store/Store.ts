import type { UserQuestionnaireRecord } from '@/data/accounts/questionnaire/questionnaireRecords';
import type { UserOrgPreferences } from '@/core/activity/appActivityRecords';
import type { OrgCodeEntry } from '@/data/accounts/userRecords';
import type {
  StoredCredentials,
  StoredDevice,
  StoredOrganization,
  StoredSession,
  StoredUser,
} from '../accounts/accountRecords';
import type {
  StoredMedia,
  StoredPlaylist,
  StoredSubtitles,
  StoredVesk,
} from '../content/contentRecords';
import type { StoredLearner } from '../content/learnerRecords';
import type { ProcessingPlan } from '../processing/processingPlan';
import type { StoredTask } from '../processing/taskRecords';
import type { StoredDistribution } from '../sharing/teamsShareRoutes';
import type { StoredAttribute } from '../stats_data/attributeRecords';
import type { StoredUpload } from '../uploads/uploadRecords';
import type { StoredGrant } from '../accounts/identity/grants';
import type {
  StoredAsset,
  StoredExport,
  StoredRendition,
  StoredTalk,
  StoredVideo,
} from '../video_editor/videoRecords';
import { isRecord } from '../server/input';
import { Collection } from './Collection';
import { firstIds } from './firstIds';

/** Goes up when stored records can't be read any more; new collections and fields need no new one. */
const STATE_VERSION = 1;

export interface StoredState {
  /** Of the form of this record and of what lies in it. */
  version: number;
  lastIds: Record<string, number>;
  collections: Record<string, Record<string, object>>;
}

/** All that the backend remembers. A new kind of record is one line here. */
export class Store {
  private readonly collections = new Map<string, Collection<object>>();
  /** By collection: the list without which a record would break every answer it stands in. */
  private readonly neededLists = new Map<string, string>();
  private lastIds: Record<string, number> = {};
  /** Collections of a state that knew more than this one; they are kept for it. */
  private foreign: StoredState['collections'] = {};
  private listener = () => {};

  // The control routes show these; stateViews.ts says how, where they are stored otherwise than sent.
  readonly users = this.add<StoredUser>('users');
  readonly organizations = this.add<StoredOrganization>('organizations');
  /** By access code. */
  readonly codes = this.add<OrgCodeEntry & { organization: number }>('codes');
  /** By "<user id>-<organization id>". */
  readonly preferences = this.add<UserOrgPreferences>('preferences');
  readonly images = this.add<{ id: number; image: string; sender?: number }>('images');
  readonly vesks = this.add<StoredVesk>('vesks', 'vesk_sections');
  readonly playlists = this.add<StoredPlaylist>('playlists', 'vesk_shares');
  readonly media = this.add<StoredMedia>('media');
  readonly tasks = this.add<StoredTask>('tasks');
  readonly subtitles = this.add<StoredSubtitles>('subtitles');
  readonly learners = this.add<StoredLearner>('learners');
  readonly attributes = this.add<StoredAttribute>('attributes');
  readonly questionnaires = this.add<UserQuestionnaireRecord & { user: number }>('questionnaires');
  readonly videos = this.add<StoredVideo>('videos');
  readonly cloudAssets = this.add<StoredAsset>('cloudAssets');

  // Nobody outside sees these.
  /** By user id. */
  readonly credentials = this.add<StoredCredentials>('credentials');
  /** By bearer token or session cookie. */
  readonly sessions = this.add<StoredSession>('sessions');
  /** Codes and tokens of the identity page. */
  readonly grants = this.add<StoredGrant>('grants');
  /** By registration id. */
  readonly devices = this.add<StoredDevice>('devices');
  /** By object key. */
  readonly uploads = this.add<StoredUpload>('uploads');
  /** What was sent to people in Teams. */
  readonly distributions = this.add<StoredDistribution>('distributions');
  readonly processingPlans = this.add<ProcessingPlan>('processingPlans');
  readonly exportedVideos = this.add<StoredExport>('exportedVideos');
  /** By task id. */
  readonly renditions = this.add<StoredRendition>('renditions');
  readonly talks = this.add<StoredTalk>('talks');

  /** The next free number of a kind; counts on, also after deletes. */
  newId(kind: keyof typeof firstIds) {
    const stored = this.collections.get(kind)?.highestId() ?? 0;
    const id = Math.max(this.lastIds[kind] ?? firstIds[kind] - 1, stored) + 1;
    this.lastIds[kind] = id;
    this.listener();
    return id;
  }

  onChange(listener: () => void) {
    this.listener = listener;
  }

  clear() {
    this.lastIds = {};
    this.foreign = {};
    for (const collection of this.collections.values()) collection.replaceAll([]);
  }

  save(): StoredState {
    const own = [...this.collections].map(([name, all]) => [
      name,
      Object.fromEntries(all.entries()),
    ]);
    return {
      version: STATE_VERSION,
      lastIds: this.lastIds,
      collections: { ...this.foreign, ...Object.fromEntries(own) },
    };
  }

  /** Answers whether all of the state was understood. */
  load({ version = STATE_VERSION, lastIds, collections }: StoredState) {
    if (version !== STATE_VERSION) throw new Error(`it has version ${version}`);
    if (!lastIds || !collections?.users) throw new Error('it holds no state of this app');
    this.clear();
    this.lastIds = lastIds;
    let isWhole = true;
    for (const [name, collection] of this.collections) {
      const all = Object.entries(collections[name] ?? {});
      const list = this.neededLists.get(name);
      const whole = all.filter(
        ([, record]) => isRecord(record) && (!list || Array.isArray(record[list])),
      );
      collection.replaceAll(whole);
      if (whole.length < all.length) isWhole = false;
    }
    const unknown = Object.entries(collections).filter(([name]) => !this.collections.has(name));
    this.foreign = Object.fromEntries(unknown);
    return isWhole && unknown.length === 0;
  }

  private add<T extends object>(name: string, neededList?: keyof T & string) {
    if (neededList) this.neededLists.set(name, neededList);
    const collection = new Collection<T>(() => this.listener());
    this.collections.set(name, collection as unknown as Collection<object>);
    return collection;
  }
}
