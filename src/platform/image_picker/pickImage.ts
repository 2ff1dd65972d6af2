import { launchImageLibraryAsync } from 'expo-image-picker';
import type { PickImage } from './pickedImage';

/** Lets the user choose one of the photos on the device. */
export const pickImage: PickImage = async () => {
  const { assets } = await launchImageLibraryAsync({ mediaTypes: 'images' });
  const image = assets?.[0];
  if (!image) return null;
  return { uri: image.uri, type: image.mimeType ?? 'image/jpeg', size: image.fileSize };
};
