import { keepRecord } from '@/platform/records/serviceRecords';

interface MonitoringConfig {
  clientToken: string;
  applicationId: string;
  environment: string;
}

/** The real-user-monitoring and log service; it starts at once where no key is set. */
export const monitoring = {
  start: async ({ environment }: MonitoringConfig) =>
    keepRecord('monitoring', 'start', { environment }),
  log: async (level: 'info' | 'error', event: string, data: object) =>
    keepRecord('monitoring', level, event, data),
  setUser: async (user: object) => keepRecord('monitoring', 'user', user),
  trackView: (name: string) => keepRecord('monitoring', 'view', name),
};
