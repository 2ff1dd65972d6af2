import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import { openLocalFile } from '@/platform/files/openLocalFile';
import { safeExtension } from '@/platform/files/safeExtension';
import type { EditImage } from './editImageType';

export const editImage: EditImage = async (address, { turns = 0, crop, maxWidth = Infinity }) => {
  const context = ImageManipulator.manipulate(address);
  if (turns % 4) context.rotate(turns * 90);
  if (crop) context.crop(crop);
  let image = await context.renderAsync();
  if (image.width > maxWidth) image = await context.resize({ width: maxWidth }).renderAsync();
  const isPng = safeExtension(address, '') === 'png';
  const format = isPng ? SaveFormat.PNG : SaveFormat.JPEG;
  const { uri, width, height } = await image.saveAsync({ format, compress: QUALITY });
  const { size } = await openLocalFile(uri);
  return { address: uri, type: isPng ? 'image/png' : 'image/jpeg', size, width, height };
};

const QUALITY = 0.9;
