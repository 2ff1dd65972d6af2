import { nanoid } from 'nanoid/non-secure';
import { logError } from '@/core/activity/appActivitySlice';
import { coreHost } from '@/core/host/host';
import { EFileType } from '@/data/content/records/veskRecords';
import { downloadImage } from '@/data/uploads/media_files/downloadImage';
import { fileAt } from '@/platform/files/fileAddress';
import { safeExtension } from '@/platform/files/safeExtension';
import { isWeb } from '@/platform/os';
import type { MediaContext } from './mediaContext';

/** A stock photo: the screen gets a local copy of it. */
export async function handleSelectOnlineMedia(context: MediaContext, url: string) {
  try {
    const { address, type } = await downloadImage(url);
    if (!context.isMounted) return;
    context.change({
      mediaURI: address,
      mimeType: type,
      mediaType: EFileType.IMAGE,
      ...(isWeb && { mediaFileForWeb: asFile(address, type) }),
    });
    context.options.onMediaSelectionCB?.(url, EFileType.IMAGE, address);
  } catch (error) {
    const { dispatch, showNetworkError } = coreHost();
    dispatch(logError({ event: 'handleSelectOnlineMedia: error', error }));
    showNetworkError();
  }
}

function asFile(address: string, type: string) {
  const picture = fileAt(address);
  return picture
    ? new File([picture], `${nanoid(10)}.${safeExtension(type, 'png')}`, { type })
    : null;
}
