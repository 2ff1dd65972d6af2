import { useSelector } from 'react-redux';
import { selectVeskIntroMedia } from '@/data/content/open_vesk/createVeskSelectors';
import { useVimeoLink } from '@/shared/media/players/useVimeoLink';
import type { EnhancementChoices } from './enhancementChoices';

/** Where the chosen version of the intro plays; links of both are looked up at once. */
export function useIntroSource(
  { original, enhanced, isSpeechOn }: EnhancementChoices,
  useVimeo: boolean,
) {
  const introMedia = useSelector(selectVeskIntroMedia);
  const originalLink = useVimeoLink(useVimeo, original?.media_url);
  const enhancedLink = useVimeoLink(useVimeo, enhanced?.media_url);
  const version = isSpeechOn ? enhanced : original;
  const link = isSpeechOn ? enhancedLink : originalLink;

  if (!version) return { mediaURI: introMedia?.media_url };
  if (!useVimeo) return { mediaURI: version.s3_video_url ?? introMedia?.media_url };
  if (link.vimeoVideoUri || link.isFetchingLink) return { mediaURI: link.vimeoVideoUri };
  // The player says what is wrong with it.
  return { mediaURI: version.media_url, videoLinkRequired: true };
}
