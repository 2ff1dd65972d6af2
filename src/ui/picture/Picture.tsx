import { Image } from 'expo-image';
import { StyleSheet } from 'react-native';
import { getIsRtl } from '@/core/texts/i18n';
import { IS_IOS } from '@/platform/os';
import type { PictureProps } from './pictureProps';

// Decoded pictures are kept, or a card that comes back into view fades in anew. iPhones keep them whole.
if (IS_IOS) Image.configureCache({ maxMemoryCost: 100 * 1024 ** 2 });

/** A decorative picture that fills its parent; the texts beside it say what it stands for. */
export function Picture({ uri, fit = 'cover', isAtStart, onLoad, onError }: PictureProps) {
  return (
    <Image
      accessible={false}
      cachePolicy="memory-disk"
      contentFit={fit}
      contentPosition={isAtStart ? (getIsRtl() ? 'right' : 'left') : 'center'}
      onError={onError}
      onLoad={({ source: { width, height } }) => onLoad?.({ width, height })}
      recyclingKey={uri}
      source={uri}
      style={StyleSheet.absoluteFill}
      transition={150}
    />
  );
}
