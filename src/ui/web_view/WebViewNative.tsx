import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { isOwnSite } from '@/core/environment/isOwnSite';
import { WebPage } from '@/platform/web_view/WebPage';
import { colors } from '@/ui/theme/theme';

/** The page at `url`, or an empty one, in all the room of its parent. */
export function WebViewNative({ url, title }: { url?: string; title?: string }) {
  const { t } = useTranslation();
  const [loadedUrl, setLoadedUrl] = useState<string>();
  return (
    <View style={styles.fill}>
      {/* Behind the page, which covers it with its first words. */}
      {!!url && url !== loadedUrl && (
        <ActivityIndicator
          accessibilityLabel={t('buttons.loading')}
          color={colors.primaryBlue}
          size="large"
          style={StyleSheet.absoluteFill}
        />
      )}
      <WebPage url={url} title={title} isOwn={isOwnSite(url)} onLoaded={() => setLoadedUrl(url)} />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
