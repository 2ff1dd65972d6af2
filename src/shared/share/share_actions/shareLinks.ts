import type { TFunction } from 'i18next';
import { SITE_URL } from '@/core/environment/environment';
import type { PlaylistRecord } from '@/data/content/records/playlistRecords';

export interface ShareLinkParams {
  link: string;
  copyTitle: string;
  /** The item's name, and the link below it. */
  copyText: string;
}

interface VeskShareParams {
  /** Not the vesk's id. */
  veskShareId: number | null;
  veskSubject: string;
}

export interface PlaylistShareParams {
  playlist: Pick<PlaylistRecord, 'id' | 'is_quiz'>;
  subject: string;
}

/** Every link is a new one: messengers would show an old picture of an address they know. */
function build(path: string, subject: string, copyTitle: string): ShareLinkParams {
  const link = `${SITE_URL}/${path}?timestamp=${Date.now()}`;
  return { link, copyTitle, copyText: `${subject}\n${link}` };
}

export const getOpenShareVeskLinkParams = ({
  veskShareId,
  veskSubject,
  t,
}: VeskShareParams & { t: TFunction }) =>
  build(`vesks/${veskShareId}`, veskSubject, t('openShareLink.veskCopyTitle'));

export const getOpenSharePlaylistLinkParams = ({
  playlist: { id, is_quiz },
  subject,
  t,
}: PlaylistShareParams & { t: TFunction }) =>
  is_quiz
    ? build(`quiz/${id}`, subject, t('openShareLink.quizCopyTitle'))
    : build(`playlists/${id}`, subject, t('openShareLink.playlistCopyTitle'));
