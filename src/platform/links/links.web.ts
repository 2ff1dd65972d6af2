import { pageQuery, removeFromPageAddress } from '@/platform/page/pageQuery';

/** What an external action reads: taken once, so that a reload doesn't act again. */
const OF_ACTIONS = [
  'action',
  'msg_type',
  'vesks_content_type',
  'vesks_content_id',
  'vesk_id',
  'playlist_id',
  'quiz_id',
  'section',
  'tab',
  'code',
  'recovery_token',
];

export const links = {
  /** In a browser both apps are opened by their page's address. */
  async getInitial(): Promise<string | null> {
    const query = new URLSearchParams(pageQuery);
    if (!query.has('action') && !query.has('msg_type')) return null;
    removeFromPageAddress(OF_ACTIONS);
    query.delete('token');
    return `?${query}`;
  },
  // Taken out of the page's address by then.
  endInitial: () => undefined,
  onOpened: (_listener: (link: string) => void) => () => undefined,
};
