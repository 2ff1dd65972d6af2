import { keepRecord } from '@/platform/records/serviceRecords';

export const crashReports = {
  setUserId: async (id: string) => keepRecord('crashReports', 'userId', id),
};
