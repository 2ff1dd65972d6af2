import type { FastifyReply, FastifyRequest } from 'fastify';
import { getDefaultOrganization } from '@/data/accounts/auth/defaultOrganization';
import type { StoredUser } from '../accounts/accountRecords';
import { membershipOf } from '../accounts/rights';
import { userOfToken } from '../accounts/sessions';
import { asUserRecord } from '../accounts/userView';
import { countersOf } from '../content/counters';
import type { RegisterRoutes } from '../server/Backend';
import { queryOf } from '../server/input';
import { escapeHtml } from '../sites/sitePage';
import type { Store } from '../store/Store';
import { bar, dashboardFrame, figures, row } from './dashboardFrame';
import { playlistDashboard } from './playlistDashboard';
import { veskDashboard } from './veskDashboard';

type User = Readonly<StoredUser>;

/** The statistics site, signed in by the token that the app adds to the address. */
export const dashboardRoutes: RegisterRoutes = (app, { store }) => {
  const serve = (path: string, draw: (user: User, request: Asked) => string | undefined) =>
    app.get(path, async (request: FastifyRequest, reply: FastifyReply) => {
      reply
        .type('text/html; charset=utf-8')
        .header('referrer-policy', 'no-referrer')
        .header('cache-control', 'no-store');
      const { token = '', isPreview } = queryOf(request);
      const user = userOfToken(token, store);
      if (!user) return reply.send(notice('Dashboard', 'Sign in to see it.'));
      const params = request.params as Record<string, string>;
      const query = `?${new URLSearchParams({ token, ...(isPreview && { isPreview }) })}`;
      const page = draw(user, { params, query });
      if (page) return reply.send(page);
      return reply.status(404).send(notice('Not found', 'It may have been deleted.'));
    });

  serve('/dashboard/', (user, { query }) => homeOf(user, query, store));

  const vesk = (user: User, { params, query }: Asked) => {
    const record = store.vesks.get(params.id);
    if (!record || !membershipOf(user, record.organization)) return undefined;
    return veskDashboard(record, params.page ?? '', query, store);
  };
  serve('/dashboard/vesks/:id', vesk);
  serve('/dashboard/vesks/:id/:page', vesk);

  for (const [kind, isQuiz] of Object.entries({ playlists: false, quizzes: true })) {
    const list = (user: User, { params, query }: Asked) => {
      const record = store.playlists.get(params.id);
      const isThere = record?.is_quiz === isQuiz && membershipOf(user, record.organization);
      return isThere ? playlistDashboard(record, query, store) : undefined;
    };
    serve(`/dashboard/${kind}/:id`, list);
    serve(`/dashboard/${kind}/:id/:page`, list);
  }
};

interface Asked {
  params: Record<string, string>;
  /** For links to other pages of the dashboard. */
  query: string;
}

const notice = (title: string, text: string) =>
  dashboardFrame({ title, content: `<section><p>${text}</p></section>` });

const SHOWN = 10;

function homeOf(stored: User, query: string, store: Store) {
  const user = asUserRecord(stored, store);
  const organization = getDefaultOrganization(user.organizations);
  if (!organization) return notice('Dashboard', 'You are in no organization yet.');
  const vesks = store.vesks
    .all()
    .filter(vesk => vesk.organization === organization.id && !vesk.isHidden)
    .map(vesk => ({ vesk, counters: countersOf(vesk, store) }))
    .sort((one, other) => other.counters.watched - one.counters.watched);
  const sum = (name: 'watched' | 'answers' | 'comments') =>
    vesks.reduce((all, { counters }) => all + counters[name], 0);
  const rows = vesks
    .slice(0, SHOWN)
    .map(({ vesk, counters }) =>
      row(
        `<a href="/dashboard/vesks/${vesk.id}/overview${query}">${escapeHtml(vesk.subject || 'Without a name')}</a>`,
        counters.watched,
        bar(counters.watched, vesks[0].counters.watched),
      ),
    );
  return dashboardFrame({
    title: organization.name,
    intro: `<p>${escapeHtml(user.full_name)}</p>`,
    content:
      figures({
        Vesks: vesks.length,
        Watched: sum('watched'),
        Answered: sum('answers'),
        Comments: sum('comments'),
      }) +
      `<section><h2>Watched most</h2>${rows.join('') || '<p>There are no vesks yet.</p>'}</section>`,
  });
}
