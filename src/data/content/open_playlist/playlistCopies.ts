import type { OrganizationRecord } from '@/data/accounts/userRecords';
import { EPlaylistSection, type PlaylistRecord } from '@/data/content/records/playlistRecords';
import type { Branding } from '@/data/content/records/veskRecords';

/** A chosen vesk. All but the id depends on where it was chosen. */
export interface SelectedVeskEntry {
  id: number;
  /** The vesk's share id. */
  vesk_preview?: number;
  subject?: string;
  cover_url?: string | null;
  linked_cover_url?: string | null;
  /** Missing on vesks picked from the list. */
  playlist_section?: EPlaylistSection;
  watched?: number;
  participants?: number;
  comments?: number;
  branding?: Branding;
}

export type PlaylistSettingsRecord = Pick<PlaylistRecord, 'is_public' | 'is_linear'>;

/** The working copy of a playlist or quiz. */
export interface PlaylistCopy {
  subject: string;
  description: string;
  /** In the order of the playlist. */
  selectedVesks: SelectedVeskEntry[];
  /** Marked in the remove mode. */
  selectedVeskIdsToRemoveMap: Record<number, true>;
  is_quiz: boolean;
  playlistSettings: PlaylistSettingsRecord;
  /** A new playlist is being posted. */
  isPosting: boolean;
  editMode: boolean;
  linkedCoverUrl: string | null;
  /** As the server has it, once it exists there. */
  editedPlaylist: (Partial<PlaylistRecord> & { id?: number }) | null;
  /** Another number for every playlist begun or opened. */
  playlistNumber: number;
  /** Of the playlist, and of vesks that are written for it. */
  savesUnderWay: number;
  /** Where it is saved, from its first save on. */
  organization: Partial<OrganizationRecord> | null;
}

export interface CreatePlaylistState extends PlaylistCopy {
  /** By `playlistNumber`: copies that were left before their saves were answered. */
  leftCopies: Record<number, PlaylistCopy>;
  newestNumber: number;
}

/** Nothing was typed or chosen between the two. */
export const isSameContent = (one: PlaylistCopy, other: Partial<PlaylistCopy>) =>
  typedFields.every(field => one[field] === other[field]);

const typedFields = [
  'subject',
  'description',
  'selectedVesks',
  'playlistSettings',
  'linkedCoverUrl',
] as const;

export const copyOf = (state: CreatePlaylistState, playlistNumber: number) =>
  state.playlistNumber === playlistNumber ? state : state.leftCopies[playlistNumber];

/** The copy on screen gives way to another one, and lives on until its saves are answered. */
export function replaceCopy(
  { leftCopies, newestNumber, ...copy }: CreatePlaylistState,
  next: Partial<PlaylistCopy>,
): CreatePlaylistState {
  const playlistNumber = newestNumber + 1;
  const isSaving = copy.savesUnderWay > 0;
  return {
    ...copy,
    isPosting: false,
    savesUnderWay: 0,
    organization: null,
    playlistNumber,
    ...next,
    newestNumber: playlistNumber,
    leftCopies: isSaving ? { ...leftCopies, [copy.playlistNumber]: copy } : leftCopies,
  };
}

/** A playlist that is opened while it is being saved: its copy is newer than any record. */
export function resumeCopy(state: CreatePlaylistState, id: number) {
  const isIt = (copy: PlaylistCopy) => copy.savesUnderWay > 0 && copy.editedPlaylist?.id === id;
  if (isIt(state)) return state;
  const copy = Object.values(state.leftCopies).find(isIt);
  if (!copy) return undefined;
  const { [copy.playlistNumber]: _, ...leftCopies } = replaceCopy(state, {}).leftCopies;
  return { ...state, ...copy, leftCopies };
}

/** A quiz shows its intro before the questions, whenever it was added. */
export const introFirst = (entries: SelectedVeskEntry[]) => {
  const isIntro = (entry: SelectedVeskEntry) => entry.playlist_section === EPlaylistSection.INTRO;
  return [...entries.filter(isIntro), ...entries.filter(entry => !isIntro(entry))];
};
