import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import { colors } from '@/ui/theme/theme';
import { WebViewNative } from '@/ui/web_view/WebViewNative';
import type { MediaViewerProps } from './mediaViewerProps';

interface Props extends Pick<MediaViewerProps, 'initialSizes' | 'onMediaDetails'> {
  url?: string | null;
}

/** With the bar that Google Slides has under its pages. */
const SIZE = { width: 1920, height: 1240 };

/** A presentation, in the page that its site makes for frames. */
export function SlidesPlayer({ url, initialSizes, onMediaDetails }: Props) {
  const { t } = useTranslation();
  const { width, height } = initialSizes ?? SIZE;

  const report = useEffectEvent(() => onMediaDetails?.({ width, height }));
  useEffect(() => report(), [width, height]);

  return (
    <View style={styles.page}>
      <WebViewNative url={url ?? undefined} title={t('player.presentation')} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignSelf: 'stretch', backgroundColor: colors.white },
});
