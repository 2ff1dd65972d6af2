import type { EPlaylistSection, PlaylistRecord } from '@/data/content/records/playlistRecords';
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

export interface CreatePlaylistState extends PlaylistCopy {
  /** Marked in the remove mode. */
  selectedVeskIdsToRemoveMap: Record<number, true>;
  /** A new playlist is being posted. */
  isPosting: boolean;
  editMode: boolean;
  /** Once the server has it: as it was opened, with all that was saved since. */
  editedPlaylist: (Partial<PlaylistRecord> & { id?: number }) | null;
  /** Another number for every playlist begun or opened. */
  playlistNumber: number;
}

const toSelectedVesks = ({ vesk_shares = [] }: Partial<PlaylistRecord>): SelectedVeskEntry[] =>
  vesk_shares.map(({ vesk, cover_url, linked_cover_url, subject, playlist_section }) => ({
    id: vesk,
    cover_url,
    linked_cover_url,
    subject,
    playlist_section,
  }));

/** What a creator makes of a playlist or quiz. */
export const copyOf = (playlist: Partial<PlaylistRecord>) => ({
  subject: playlist.subject ?? '',
  description: playlist.description ?? '',
  linkedCoverUrl: playlist.linked_cover_url ?? null,
  selectedVesks: toSelectedVesks(playlist),
  playlistSettings: {
    is_public: playlist.is_public ?? false,
    is_linear: playlist.is_linear ?? true,
  },
  is_quiz: playlist.is_quiz ?? false,
});

export type PlaylistCopy = ReturnType<typeof copyOf>;
