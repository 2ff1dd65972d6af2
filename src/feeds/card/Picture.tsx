import { Image } from 'expo-image';
import { StyleSheet } from 'react-native';
import type { PictureProps } from './pictureProps';

/** A decorative picture that fills its parent; the texts beside it say what it stands for. */
export function Picture({ uri, fit = 'cover', onError }: PictureProps) {
  return (
    <Image
      accessible={false}
      contentFit={fit}
      onError={onError}
      recyclingKey={uri}
      source={uri}
      style={StyleSheet.absoluteFill}
      transition={150}
    />
  );
}
