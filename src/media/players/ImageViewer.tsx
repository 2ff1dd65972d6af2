import { useEffect, useEffectEvent } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Picture } from '@/ui/picture/Picture';
import type { MediaViewerProps } from './mediaViewerProps';

interface Props extends Pick<MediaViewerProps, 'onMediaDetails'> {
  uri: string;
}

export function ImageViewer({ uri, onMediaDetails }: Props) {
  const report = useEffectEvent((width: number, height: number) =>
    onMediaDetails?.({ width, height }),
  );
  useEffect(() => {
    let isShown = true;
    // Without a size the picture still shows.
    Image.getSize(
      uri,
      (width, height) => isShown && report(width, height),
      () => undefined,
    );
    return () => {
      isShown = false;
    };
  }, [uri]);
  return (
    <View style={styles.image}>
      <Picture fit="contain" uri={uri} />
    </View>
  );
}

const styles = StyleSheet.create({ image: { flex: 1, alignSelf: 'stretch' } });
