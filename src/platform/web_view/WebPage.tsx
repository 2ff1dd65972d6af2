import { useRef } from 'react';
import { WebView } from 'react-native-webview';
import { openWindow } from '@/platform/links/openWindow';
import { IS_ANDROID } from '@/platform/os';
import { webAddress } from './webAddress';
import type { WebPageProps } from './webPageProps';

const originOf = (url: string) => /^\w+:\/\/[^/?#]*/.exec(url)?.[0].toLowerCase();

/** Longest time from a touch to what its link asks for, ms. */
const TAP_MS = 2000;

/**
 * Shows a page of the web in all the room it is given. A new address gets a fresh view: nothing of
 * the old page stays, neither its history nor its sound.
 */
export function WebPage({ url, title, onLoaded }: WebPageProps) {
  const address = webAddress(url);
  const touchedAt = useRef(-Infinity);
  return (
    <WebView
      key={address}
      accessibilityLabel={title}
      // What lies behind shows until the page is there, as in browsers.
      style={{ backgroundColor: 'transparent' }}
      source={{ uri: address }}
      onLoadEnd={onLoaded}
      originWhitelist={['*']}
      allowsFullscreenVideo
      allowsInlineMediaPlayback
      // Android would open links to new windows where nobody sees them.
      setSupportMultipleWindows={false}
      onTouchStart={() => (touchedAt.current = Date.now())}
      onShouldStartLoadWithRequest={request => {
        // Android doesn't tell a link from the way on that a page takes by itself.
        const isLink =
          request.navigationType === 'click' ||
          (IS_ANDROID && Date.now() - touchedAt.current < TAP_MS);
        // A link that leads out of the page's site opens outside the app: addresses of ours carry tokens.
        const leadsOut =
          isLink && request.isTopFrame && originOf(request.url) !== originOf(address);
        if (leadsOut) openWindow(request.url);
        return !leadsOut && /^(https?|about|blob|data):/i.test(request.url);
      }}
    />
  );
}
