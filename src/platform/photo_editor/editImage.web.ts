import { addressOfFile } from '@/platform/files/fileAddress';
import { openLocalFile } from '@/platform/files/openLocalFile';
import type { EditImage } from './editImageType';

export const editImage: EditImage = async (address, { turns = 0, crop, maxWidth = Infinity }) => {
  const file = (await openLocalFile(address)) as Blob;
  const picture = await createImageBitmap(file);
  const isAcross = turns % 2 !== 0;
  const whole = {
    originX: 0,
    originY: 0,
    width: isAcross ? picture.height : picture.width,
    height: isAcross ? picture.width : picture.height,
  };
  const part = crop ?? whole;
  const scale = Math.min(1, maxWidth / part.width);
  const canvas = document.createElement('canvas');
  canvas.width = Math.round(part.width * scale);
  canvas.height = Math.round(part.height * scale);
  const paper = canvas.getContext('2d')!;
  paper.imageSmoothingQuality = 'high';
  paper.scale(scale, scale);
  paper.translate(whole.width / 2 - part.originX, whole.height / 2 - part.originY);
  paper.rotate((turns * Math.PI) / 2);
  paper.drawImage(picture, -picture.width / 2, -picture.height / 2);
  picture.close();

  const type = file.type === 'image/png' ? 'image/png' : 'image/jpeg';
  const edited = await new Promise<Blob | null>(resolve => canvas.toBlob(resolve, type, QUALITY));
  if (!edited) throw new Error('The picture could not be written.');
  const { width, height } = canvas;
  return { address: addressOfFile(edited), type, size: edited.size, width, height };
};

const QUALITY = 0.9;
