/*
 * Gets vesk icons; an empty search text is passed on as undefined.
 */
import { VesksApi } from '@/app/core/http/vesksApi';
import type { VeskIcon } from '@/content/records/veskRecords';

export const getIcons = (search?: string) =>
  VesksApi.get<VeskIcon[]>('/vesk_icons/', { params: { search: search || undefined } });
