import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isWeb } from '@/platform/os';
import { calcWidth } from '@/ui/scaling/scaling';
import { colors } from '@/ui/theme/theme';
import { WebViewNative } from '@/ui/web_view/WebViewNative';

interface Props {
  url?: string;
  /** What screen readers call the page. */
  title?: string;
  /** The control panel, and what stands below it. */
  children: ReactNode;
}

/** A page of learners or of the dashboard, and the app's own controls under it. */
export function PreviewLayout({ url, title, children }: Props) {
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.screen, { paddingTop: top }]}>
      <View style={styles.column}>
        <View style={styles.page}>
          <WebViewNative url={url} title={title} />
        </View>
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', backgroundColor: colors.gray26 },
  column: {
    flex: 1,
    width: '100%',
    maxWidth: isWeb ? calcWidth(550) : undefined,
    backgroundColor: colors.white,
  },
  page: { flex: 1 },
});
