import { Image } from 'expo-image';
import { StyleSheet } from 'react-native';
import { getIsRtl } from '@/core/texts/i18n';
import type { PictureProps } from './pictureProps';

/** A decorative picture that fills its parent; the texts beside it say what it stands for. */
export function Picture({ uri, fit = 'cover', isAtStart, onLoad, onError }: PictureProps) {
  return (
    <Image
      accessible={false}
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
