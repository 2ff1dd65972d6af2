import {
  choosePlayableLink,
  fetchPlayableLinks,
  type PlayableLinks,
} from '@/data/uploads/media_files/playableLink';
import { useLoaded } from '@/platform/lifecycle/useLoaded';

/** Told in the user's language by what shows it; other errors come from the server as they are. */
export const LINK_FAILED = 'Error Loading the required video';

interface VimeoLink {
  isFetchingLink: boolean;
  /** The server is not done with the video. */
  isVideoStillDecoding: boolean;
  fetchingLinkError: string;
  vimeoVideoUri: string | null;
}

const nothing: VimeoLink = {
  isFetchingLink: false,
  isVideoStillDecoding: false,
  fetchingLinkError: '',
  vimeoVideoUri: null,
};
const fetching: VimeoLink = { ...nothing, isFetchingLink: true };
const failed: VimeoLink = {
  ...nothing,
  fetchingLinkError: LINK_FAILED,
};

/** Finds out where a video of the server can be played; asks once for each. */
export function useVimeoLink(isRequired: boolean, videoId: string | null | undefined): VimeoLink {
  const asked = isRequired && videoId ? videoId : undefined;
  const found = useLoaded(asked, id => fetchPlayableLinks(id).then(toVimeoLink, () => failed));
  if (!asked) return nothing;
  return found?.key === asked ? found.value : fetching;
}

function toVimeoLink(links: PlayableLinks): VimeoLink {
  if (!Array.isArray(links)) {
    return links?.error ? { ...nothing, fetchingLinkError: links.error } : failed;
  }
  if (!links.length) return { ...nothing, isVideoStillDecoding: true };
  const vimeoVideoUri = choosePlayableLink(links);
  return vimeoVideoUri ? { ...nothing, vimeoVideoUri } : failed;
}
