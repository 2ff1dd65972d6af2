import { afterEach, beforeEach, expect, test } from '@jest/globals';
import { signInAs } from '../accounts/sessions';
import { EAnswerState, questionOf } from '../content/learnerRecords';
import { demoOrganizations, demoUsers } from '../scenarios/demoIds';
import { createServer } from '../server/createServer';

let server: Awaited<ReturnType<typeof createServer>>;
beforeEach(async () => {
  server = await createServer();
});
afterEach(() => server.app.close());

async function read(url: string, user: number) {
  const headers = { authorization: `Bearer ${signInAs(user, server.backend.store)}` };
  return (await server.app.inject({ url, headers })).body;
}

interface Row {
  user: { id: number | null; first_name: string };
  activity?: { answer: EAnswerState; view_intro_date: string | null };
}

test('restricted numbers are restricted whatever is asked for, on the dashboard too', async () => {
  const { store } = server.backend;
  const { clinics } = demoOrganizations;
  const vesk = store.vesks.find(
    ({ id, organization }) =>
      organization === clinics && store.learners.all().some(each => each.vesk === id),
  )!;
  const [own] = store.attributes.find(({ organization }) => organization === clinics)!.values;
  const learners = store.learners.all().filter(each => each.vesk === vesk.id && each.activity);
  const others = learners.filter(each => !each.attribute_values.includes(own.id));
  expect(others).not.toEqual([]);

  const query = `vesk_ids=[${vesk.id}]`;
  const list = `/api/analytics/${clinics}/overview/vesk/?${query}&page_size=100`;
  const { results } = JSON.parse(await read(list, demoUsers.noam)) as { results: Row[] };
  expect(results.filter(({ user }) => others.some(each => each.user.id === user.id))).toEqual([]);
  const views = `/api/analytics/${clinics}/aggregated/views/?${query}`;
  const { views_num } = JSON.parse(await read(views, demoUsers.noam));
  expect(views_num).toBe(results.filter(({ activity }) => activity?.view_intro_date).length);

  const token = signInAs(demoUsers.noam, store);
  const pages = ['overview', 'answer-analysis', 'discussion'].map(page =>
    read(`/dashboard/vesks/${vesk.id}/${page}?token=${token}`, demoUsers.noam),
  );
  const dashboard = (await Promise.all(pages)).join();
  const names = others.flatMap(({ user }) => `${user.first_name} ${user.last_name}`.trim() || []);
  expect(names.filter(name => dashboard.includes(name))).toEqual([]);
});

test('people have their names of today, and are judged by the question of today', async () => {
  const { store } = server.backend;
  const vesk = store.vesks.get(301)!;
  const [right, wrong] = questionOf(vesk)!.choices;
  const row = store.learners.find(
    each => each.vesk === 301 && each.activity?.choice_ids[0] === right.id,
  )!;
  store.learners.change(row.id, { user: { ...row.user, id: demoUsers.ben } });
  store.users.change(demoUsers.ben, { first_name: 'Benjamin' });
  const answerOf = async () => {
    const list = await read(
      '/api/analytics/12/answers/vesk/?vesk_ids=[301]&page_size=100',
      demoUsers.ana,
    );
    const { user, activity } = (JSON.parse(list).results as Row[]).find(
      each => each.user.id === demoUsers.ben,
    )!;
    return [user.first_name, activity?.answer];
  };
  const ask = (choices: object[]) =>
    store.vesks.change(301, {
      vesk_sections: vesk.vesk_sections.map(section => ({
        ...section,
        questions: section.questions.map(question => ({ ...question, choices }) as typeof question),
      })),
    });

  expect(await answerOf()).toEqual(['Benjamin', EAnswerState.ANSWERED_CORRECT]);
  ask([
    { ...right, is_correct: false },
    { ...wrong, is_correct: true },
  ]);
  expect(await answerOf()).toEqual(['Benjamin', EAnswerState.ANSWERED_INCORRECT]);
  ask([{ ...wrong, is_correct: true }]);
  expect(await answerOf()).toEqual(['Benjamin', EAnswerState.ANSWERED]);
});
