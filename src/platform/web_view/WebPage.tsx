import { WebView } from 'react-native-webview';
import { webAddress } from './webAddress';

export interface WebPageProps {
  url?: string;
  /** What screen readers call the page. */
  title?: string;
}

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
      onShouldStartLoadWithRequest={request => /^(https?|about|blob|data):/i.test(request.url)}
    />
  );
}
