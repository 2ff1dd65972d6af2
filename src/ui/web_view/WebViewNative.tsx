import { StyleSheet, View } from 'react-native';
import { isOwnSite } from '@/core/environment/isOwnSite';
import { WebPage } from '@/platform/web_view/WebPage';

/** The page at `url`, or an empty one, in all the room of its parent. */
export function WebViewNative({ url, title }: { url?: string; title?: string }) {
  return (
    <View style={styles.fill}>
      <WebPage url={url} title={title} isOwn={isOwnSite(url)} />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
