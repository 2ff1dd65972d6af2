import type { RegisterRoutes } from '../server/Backend';

/** Usage events and log records need no sign-in. The request log is where they can be read. */
export const reportRoutes: RegisterRoutes = app => {
  app.post('/api/events/', async () => ({}));
  app.post('/api/common_services/crm/track', async () => ({}));
};
