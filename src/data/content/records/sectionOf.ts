import type { ESectionType, VeskRecord } from './veskRecords';

export const sectionOf = (
  vesk: Partial<Pick<VeskRecord, 'vesk_sections'>> | null | undefined,
  type: ESectionType,
) => vesk?.vesk_sections?.find(section => section.type === type);
