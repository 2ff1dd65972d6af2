import {
  ESectionType,
  EUploadStatus,
  type IntroEnhancementRecord,
  type MediaRecord,
  type SubtitlesRecord,
  type VeskExtend,
  type VeskRecord,
  type VeskSection,
} from '@/data/content/records/veskRecords';
import { fullName } from '../accounts/userView';
import { subtitlesOf, versionsOf } from '../processing/tasks';
import { omit } from '../store/omit';
import type { Store } from '../store/Store';
import type { StoredMedia, StoredSubtitles, StoredVesk } from './contentRecords';
import { countersOf } from './counters';

interface Options {
  withExtend?: boolean;
}

/** A vesk as the API sends it. */
export function asVeskRecord(
  vesk: Readonly<StoredVesk>,
  store: Store,
  { withExtend }: Options = {},
): VeskRecord {
  const owner = vesk.owner === null ? undefined : store.users.get(vesk.owner);
  const task = store.tasks.get(introTaskOf(vesk));
  const { name, cover_keyword } = task?.suggestions ?? {};
  return {
    ...omit(vesk, 'isHidden', 'isNoticeSent', 'use_case_tags', 'industry_tags'),
    owner_name: owner ? fullName(owner) : vesk.owner_name,
    no_sections: vesk.vesk_sections.length === 0,
    vesk_sections: vesk.vesk_sections.map(section => withMedia(section, store)),
    ...countersOf(vesk, store),
    ...(name || cover_keyword ? { suggestions: { name, cover_keyword } } : {}),
    ...(withExtend ? { extend: extendOf(vesk, store) } : {}),
  };
}

export const introTaskOf = (vesk: Readonly<StoredVesk>) =>
  vesk.vesk_sections.find(({ type }) => type === ESectionType.INTRO)?.task_id ?? null;

export const asSubtitlesRecord = (track: Readonly<StoredSubtitles>): SubtitlesRecord =>
  omit(track, 'lines', 'task_id');

function extendOf(vesk: Readonly<StoredVesk>, store: Store): VeskExtend {
  const task = introTaskOf(vesk);
  if (!task) return { enhancements: [], subtitles: [] };
  return {
    enhancements: versionsOf(task, store) as IntroEnhancementRecord[],
    subtitles: subtitlesOf(task, store).map(asSubtitlesRecord),
  };
}

/** A processed video shows the version in use; until there is one, no media. */
export function withMedia(section: VeskSection, store: Store): VeskSection {
  if (!section.task_id) return section;
  const version = versionsOf(section.task_id, store).find(({ enabled }) => enabled);
  const isReady = version?.upload_status === EUploadStatus.done;
  return { ...section, media: isReady ? asMediaRecord(version) : null };
}

export const asMediaRecord = (media: Readonly<StoredMedia>): MediaRecord =>
  omit(media, 'sender', 'task_id', 'enhance_type', 'upload_status', 'enabled', 'approved');
