import { VesksApi } from '@/core/http/vesksApi';
import type { MediaRecord } from '@/data/content/records/veskRecords';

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

/** Stores a presentation as its embed code describes it. */
export async function createGoogleSlides(slides: Omit<MediaRecord, 'id'>): Promise<MediaRecord> {
  const { data } = await VesksApi.post<{ media: MediaRecord }>('/media/google_slides/', slides);
  return data.media;
}

/** Fails with the reason when learners couldn't see the presentation. */
export const validateGoogleSlides = (media_url: string) =>
  VesksApi.post('/media/google_slides/validate/', { media_url });
