import type { RegisterRoutes } from '../server/Backend';
import { signedInUser } from './sessions';

/** Answers to questionnaires belong to their user. */
export const questionnaireRoutes: RegisterRoutes = (app, { store }) => {
  app.get('/api/user_questionnaire/', async request => {
    const { id } = signedInUser(request, store);
    const records = store.questionnaires.all().filter(({ user }) => user === id);
    return { results: records.map(userQuestionnaire => ({ userQuestionnaire })) };
  });
};
