import { keepRecord } from '@/platform/records/serviceRecords';

/** The product-analytics service. Without an account of its own it keeps its last records. */
export const analytics = {
  logEvent: async (name: string, params: object) => keepRecord('analytics', 'event', name, params),
  setUserId: async (id: string) => keepRecord('analytics', 'userId', id),
  setUserProperties: async (props: object) => keepRecord('analytics', 'userProperties', props),
  getAppInstanceId: async (): Promise<string | null> => null,
};
