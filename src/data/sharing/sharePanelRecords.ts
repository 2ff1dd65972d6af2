import type { PlaylistRecord } from '@/data/content/records/playlistRecords';
import type { EShareMode } from '@/data/content/records/shareMode';
import type { VeskRecord } from '@/data/content/records/veskRecords';

/** A quiz is a playlist record too. */
export type ShareItem = VeskRecord | PlaylistRecord;

export const EShareItemType = { VESK: 'VESK', PLAYLIST: 'PLAYLIST' } as const;
export type EShareItemType = (typeof EShareItemType)[keyof typeof EShareItemType];

export const ESharePanelViewMode = {
  /** A sheet with the item, the ways to share it and, on demand, the share modes. */
  FULL: 'FULL',
  /** The share modes alone. */
  FULLSCREEN: 'FULLSCREEN',
} as const;
export type ESharePanelViewMode = (typeof ESharePanelViewMode)[keyof typeof ESharePanelViewMode];

/** Which other state holds the item, and follows a change of its share mode. */
export const ESharePanelCallbackType = {
  VESK_IN_LIST: 'VESK_IN_LIST',
  EDIT_VESK: 'EDIT_VESK',
  PLAYLIST_IN_LIST: 'PLAYLIST_IN_LIST',
  NEW_PLAYLIST: 'NEW_PLAYLIST',
} as const;
export type ESharePanelCallbackType =
  (typeof ESharePanelCallbackType)[keyof typeof ESharePanelCallbackType];

export interface SharePanelPayload {
  data: ShareItem;
  itemType: EShareItemType;
  callbackType: ESharePanelCallbackType;
  viewMode?: ESharePanelViewMode;
  /** The opening screen, for tracking. */
  from?: string;
}

export interface ShareModeChange {
  /** Of the vesk or playlist, not its share id. */
  itemId: number;
  from?: string;
  callbackType: ESharePanelCallbackType | null;
  body: { sharing_mode: EShareMode };
}

/** Only playlists and quizzes have a list of vesks. */
export const isPlaylist = (item: ShareItem | null | undefined): item is PlaylistRecord =>
  Boolean(item && 'vesk_shares' in item);
