import type { FastifyRequest } from 'fastify';
import type { QuestionnaireAnswers } from '@/data/accounts/questionnaire/questionnaireRecords';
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
    const { id } = bodyOf(request).userQuestionnaire as { id?: unknown };
    const stored = store.questionnaires.find(each => each.id === id);
    if (!stored || stored.user !== user) throw new Refusal(404, 'There are no such answers.');
    return { userQuestionnaire: store.questionnaires.change(id as number, sent) };
  });
};

const fits: Record<string, (value: unknown) => boolean> = {
  string: value => typeof value === 'string',
  boolean: value => typeof value === 'boolean',
  array: value => Array.isArray(value) && value.every(each => typeof each === 'string'),
};

/** Its own fields; what else was sent is not kept. */
function sentRecord(request: FastifyRequest) {
  const { userQuestionnaire: sent } = bodyOf(request);
  if (!isRecord(sent)) throw new Refusal(400, '"userQuestionnaire" has to be an object.');
  if (!isRecord(sent.answers)) throw new Refusal(400, '"answers" has to be an object.');
  const answers = Object.entries(sent.answers).map(([question, answer]) => [
    question,
    answerOf(answer, question),
  ]);
  return {
    questionnaireId: textOf(sent.questionnaireId, 'questionnaireId'),
    answers: Object.fromEntries(answers) as QuestionnaireAnswers,
  };
}

function answerOf(answer: unknown, question: string) {
  const { type, value, hubspotSyncField, hubspotSyncObject } = isRecord(answer) ? answer : {};
  if (typeof type !== 'string' || !Object.hasOwn(fits, type) || !fits[type](value)) {
    throw new Refusal(400, `The answer to "${question}" has no value of its type.`);
  }
  return {
    type,
    value,
    ...(hubspotSyncField !== undefined && {
      hubspotSyncField: textOf(hubspotSyncField, 'hubspotSyncField'),
    }),
    ...(hubspotSyncObject !== undefined && {
      hubspotSyncObject: textOf(hubspotSyncObject, 'hubspotSyncObject'),
    }),
  };
}
