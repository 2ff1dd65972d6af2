import { WebView } from 'react-native-webview';
import { openWindow } from '@/platform/links/openWindow';
import { webAddress } from './webAddress';
import type { WebPageProps } from './webPageProps';

const originOf = (url: string) => /^\w+:\/\/[^/?#]*/.exec(url)?.[0].toLowerCase();

/**
 * Shows a page of the web in all the room it is given. A new address gets a fresh view: nothing of
 * the old page stays, neither its history nor its sound.
 */
export function WebPage({ url, title }: WebPageProps) {
  const address = webAddress(url);
  return (
    <WebView
      key={address}
      accessibilityLabel={title}
      source={{ uri: address }}
      originWhitelist={['*']}
      allowsInlineMediaPlayback
      onShouldStartLoadWithRequest={request => {
        // A link that leads out of the page's site opens outside the app: addresses of ours carry tokens.
        const leadsOut =
          request.navigationType === 'click' &&
          request.isTopFrame &&
          originOf(request.url) !== originOf(address);
        if (leadsOut) openWindow(request.url);
        return !leadsOut && /^(https?|about|blob|data):/i.test(request.url);
      }}
    />
  );
}
