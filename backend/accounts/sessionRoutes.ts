import type { RegisterRoutes } from '../server/Backend';
import { endSession, signedInUser } from './sessions';
import { asUserRecord } from './userView';

export const sessionRoutes: RegisterRoutes = (app, { store }) => {
  app.get('/api/accounts/user/', async request =>
    asUserRecord(signedInUser(request, store), store),
  );

  app.post('/api/accounts/logout/', async (request, reply) => {
    endSession(request, reply, store);
    return {};
  });
};
