import { EFileType } from '@/data/content/records/veskRecords';
import { safeExtension } from '@/platform/files/safeExtension';

interface Source {
  file?: Blob | null;
  uri?: string | null;
  mediaType?: EFileType;
}

/** Of the stored object: that of the browser's file, else that of the local address. */
export function uploadExtension({ file, uri, mediaType }: Source): string {
  const usual = mediaType === EFileType.AUDIO ? 'm4a' : 'mp4';
  const ofType = safeExtension(file?.type ?? '', usual);
  return safeExtension(file instanceof File ? file.name : (uri ?? ''), ofType);
}
