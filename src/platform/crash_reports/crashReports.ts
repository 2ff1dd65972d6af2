import { keepRecord } from '../records/serviceRecords';

export const crashReports = {
  setUserId: async (id: string) => keepRecord('crashReports', 'userId', id),
};
