import { nanoid } from 'nanoid/non-secure';
import { VesksApi } from '@/core/http/vesksApi';
import { EFileType, type MediaRecord } from '@/data/content/records/veskRecords';
import { formFile } from '@/platform/files/formFile';

/** Stores a picture or a YouTube clip; the server reads the fields in this order. */
export async function createMedia(fields: Array<[string, string] | [string, Blob, string]>) {
  const form = new FormData();
  for (const field of fields) {
    if (field.length === 2) form.append(...field);
    else form.append(...field);
  }
  const { data } = await VesksApi.post<MediaRecord>('/media/', form, {
    // Browsers put their own in its place: it names the boundary.
    headers: { 'Content-Type': 'multipart/form-data' },
  });
  return data;
}

/** Stores a picture that lies on the device. */
export async function storePicture(address: string, type: string, extension: string) {
  const name = `${nanoid(10)}.${extension}`;
  return createMedia([
    ['file', await formFile(address, name, type), name],
    ['file_type', EFileType.IMAGE],
    ['media_url', ''],
  ]);
}

/** Stores a presentation as its embed code describes it. */
export async function createGoogleSlides(slides: Omit<MediaRecord, 'id'>): Promise<MediaRecord> {
  const { data } = await VesksApi.post<{ media: MediaRecord }>('/media/google_slides/', slides);
  return data.media;
}

/** Fails with the reason when learners couldn't see the presentation. */
export const validateGoogleSlides = (media_url: string) =>
  VesksApi.post('/media/google_slides/validate/', { media_url });
