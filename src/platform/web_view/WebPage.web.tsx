import { webAddress } from './webAddress';
import type { WebPageProps } from './webPageProps';

// Browsers show no PDF in a frame that has one.
const SANDBOX =
  'allow-downloads allow-forms allow-modals allow-popups allow-popups-to-escape-sandbox ' +
  'allow-presentation allow-same-origin allow-scripts';

const MEDIA = 'autoplay; clipboard-write; encrypted-media; fullscreen; picture-in-picture';

/**
 * A frame of its own for each address: one that changed its address would fill the browser's
 * history. The page may do what pages do, but not lead the app away.
 */
export function WebPage({ url, title = '', isOwn = false, onLoaded }: WebPageProps) {
  const address = webAddress(url);
  return (
    <iframe
      key={address}
      src={address || undefined}
      title={title}
      onLoad={onLoaded}
      referrerPolicy="no-referrer"
      allow={isOwn ? `${MEDIA}; camera; microphone` : MEDIA}
      sandbox={/^[^?#]*\.pdf$/i.test(address) ? undefined : SANDBOX}
      // With a position it lies over what comes before it, as on phones.
      style={{ position: 'relative', flex: 1, width: '100%', height: '100%', border: 0 }}
    />
  );
}
