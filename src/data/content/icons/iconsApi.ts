import { VesksApi } from '@/core/http/vesksApi';
import type { VeskIcon } from '@/data/content/records/veskRecords';

export const getIcons = (search?: string) =>
  VesksApi.get<VeskIcon[]>('/vesk_icons/', { params: { search: search || undefined } });
