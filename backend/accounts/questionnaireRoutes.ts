import type { FastifyRequest } from 'fastify';
import type { RegisterRoutes } from '../server/Backend';
import { bodyOf, isRecord, textOf } from '../server/input';
import { Refusal } from '../server/Refusal';
import { signedInUser } from './sessions';

/** Answers to questionnaires belong to their user. */
export const questionnaireRoutes: RegisterRoutes = (app, { store }) => {
  app.get('/api/user_questionnaire/', async request => {
    const { id } = signedInUser(request, store);
    const records = store.questionnaires.all().filter(({ user }) => user === id);
    return { results: records.map(userQuestionnaire => ({ userQuestionnaire })) };
  });

  app.post('/api/user_questionnaire/', async request => {
    const user = signedInUser(request, store).id;
    const sent = sentRecord(request);
    const id = store.newId('questionnaires');
    return { userQuestionnaire: store.questionnaires.put(id, { ...sent, id, user }) };
  });

  app.patch('/api/user_questionnaire/', async request => {
    const user = signedInUser(request, store).id;
    const sent = sentRecord(request);
    const stored = store.questionnaires.find(({ id }) => id === sent.id);
    if (!stored || stored.user !== user) throw new Refusal(404, 'There are no such answers.');
    const { id } = sent;
    return { userQuestionnaire: store.questionnaires.change(id as number, { ...sent, user }) };
  });
};

const fits: Record<string, (value: unknown) => boolean> = {
  string: value => typeof value === 'string',
  boolean: value => typeof value === 'boolean',
  array: value => Array.isArray(value) && value.every(each => typeof each === 'string'),
};

function sentRecord(request: FastifyRequest) {
  const { userQuestionnaire: sent } = bodyOf(request);
  if (!isRecord(sent)) throw new Refusal(400, '"userQuestionnaire" has to be an object.');
  textOf(sent.questionnaireId, 'questionnaireId');
  if (!isRecord(sent.answers)) throw new Refusal(400, '"answers" has to be an object.');
  for (const [question, answer] of Object.entries(sent.answers)) {
    const type = isRecord(answer) && String(answer.type);
    if (!type || !Object.hasOwn(fits, type) || !fits[type]!((answer as { value: unknown }).value)) {
      throw new Refusal(400, `The answer to "${question}" has no value of its type.`);
    }
  }
  return sent;
}
