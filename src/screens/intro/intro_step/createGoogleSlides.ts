import { VesksApi } from '@/core/http/vesksApi';
import type { MediaRecord } from '@/data/content/records/veskRecords';

/** Stores slides as the import screen read them; they have no id yet. */
export async function createGoogleSlides(slides: Omit<MediaRecord, 'id'>): Promise<MediaRecord> {
  const { data } = await VesksApi.post<{ media: MediaRecord }>('/media/google_slides/', slides);
  return data.media;
}
