import type { PlaylistRecord } from './playlistRecords';
import type { VeskRecord } from './veskRecords';

export const EObjectType = { vesk: 'vesk', playlist: 'playlist', quiz: 'quiz' } as const;
export type EObjectType = (typeof EObjectType)[keyof typeof EObjectType];

export const IFeedObjectType = { ...EObjectType, all: 'all' } as const;
export type IFeedObjectType = (typeof IFeedObjectType)[keyof typeof IFeedObjectType];

export const EFeedSortField = { created_at: 'created_at', subject: 'subject' } as const;
export type EFeedSortField = (typeof EFeedSortField)[keyof typeof EFeedSortField];

export const ESortDirection = { desc: 'desc', asc: 'asc' } as const;
export type ESortDirection = (typeof ESortDirection)[keyof typeof ESortDirection];

export interface FeedRequest {
  filters: {
    organization: number;
    type: IFeedObjectType[];
    /** Absent: everyone's. */
    creatorIds?: number[];
    search?: string;
  };
  sort: { field: EFeedSortField; direction: ESortDirection };
  pagination: true;
  page: number;
  page_size: number;
}

export type FeedRecord =
  | (VeskRecord & { content_type: typeof EObjectType.vesk })
  | (PlaylistRecord & { content_type: typeof EObjectType.playlist | typeof EObjectType.quiz });

export interface FeedPage {
  total_pages: number;
  page: number;
  results: FeedRecord[];
}
