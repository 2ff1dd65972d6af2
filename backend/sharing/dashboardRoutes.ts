import type { FastifyReply, FastifyRequest } from 'fastify';
import { getDefaultOrganization } from '@/data/accounts/auth/defaultOrganization';
import type { StoredUser } from '../accounts/accountRecords';
import { membershipOf } from '../accounts/rights';
import { userOfToken } from '../accounts/sessions';
import { asUserRecord } from '../accounts/userView';
import { veskLister } from '../content/lists';
import { shownCountersOf } from '../content/learnersOf';
import type { RegisterRoutes } from '../server/Backend';
import { queryOf } from '../server/input';
import { escapeHtml } from '../sites/sitePage';
import type { Store } from '../store/Store';
import { type Asked, bar, dashboardFrame, figures, list, row } from './dashboardFrame';
import { languagesOf, learnerTexts } from './learnerTexts';
import { playlistDashboard } from './playlistDashboard';
import { veskDashboard } from './veskDashboard';

type User = Readonly<StoredUser>;

/** The statistics site, signed in by the token that the app adds to the address. */
export const dashboardRoutes: RegisterRoutes = (app, { store }) => {
  const serve = (path: string, draw: (user: User, asked: Asked) => string | undefined) =>
    app.get(path, async (request: FastifyRequest, reply: FastifyReply) => {
      reply
        .type('text/html; charset=utf-8')
        .header('referrer-policy', 'no-referrer')
        .header('cache-control', 'no-store');
      const { token = '', isPreview, lang } = queryOf(request);
      const asked: Asked = {
        params: request.params as Asked['params'],
        query: `?${new URLSearchParams({ token, ...(isPreview && { isPreview }), ...(lang && { lang }) })}`,
        language: languagesOf(request),
      };
      const { dashboard, t } = learnerTexts(asked.language);
      const notice = (title: string, text: string) =>
        dashboardFrame(asked, { title, content: list('', [], text) });

      const user = userOfToken(token, store);
      if (!user) return reply.send(notice(t('drawerNavigator.dashboard'), dashboard.signIn));
      const page = draw(user, asked);
      if (page) return reply.send(page);
      return reply.status(404).send(notice(dashboard.gone, dashboard.goneText));
    });

  serve('/dashboard/', (user, asked) => homeOf(user, asked, store));

  const vesk = (user: User, asked: Asked) => {
    const record = store.vesks.get(asked.params.id);
    if (!record || !membershipOf(user, record.organization)) return undefined;
    return veskDashboard(record, asked, store);
  };
  serve('/dashboard/vesks/:id', vesk);
  serve('/dashboard/vesks/:id/:page', vesk);

  for (const [kind, isQuiz] of Object.entries({ playlists: false, quizzes: true })) {
    const playlist = (user: User, asked: Asked) => {
      const record = store.playlists.get(asked.params.id);
      const isThere = record?.is_quiz === isQuiz && membershipOf(user, record.organization);
      return isThere ? playlistDashboard(record, asked, store) : undefined;
    };
    serve(`/dashboard/${kind}/:id`, playlist);
    serve(`/dashboard/${kind}/:id/:page`, playlist);
  }
};

const SHOWN = 10;

function homeOf(stored: User, asked: Asked, store: Store) {
  const { texts, dashboard, count, t } = learnerTexts(asked.language);
  const user = asUserRecord(stored, store);
  const organization = getDefaultOrganization(user.organizations);
  if (!organization) {
    const content = list('', [], dashboard.noOrganization);
    return dashboardFrame(asked, { title: t('drawerNavigator.dashboard'), content });
  }
  const vesks = store.vesks
    .all()
    .filter(veskLister(stored, organization.id))
    .map(vesk => ({ vesk, counters: shownCountersOf(vesk, store) }))
    .sort((one, other) => other.counters.watched - one.counters.watched);
  const sum = (name: 'watched' | 'answers' | 'comments') =>
    count(vesks.reduce((all, { counters }) => all + counters[name], 0));
  const rows = vesks
    .slice(0, SHOWN)
    .map(({ vesk, counters }) =>
      row(
        `<a href="/dashboard/vesks/${vesk.id}/overview${asked.query}">${escapeHtml(vesk.subject || texts.untitled)}</a>`,
        count(counters.watched),
        bar(counters.watched, vesks[0].counters.watched),
      ),
    );
  return dashboardFrame(asked, {
    title: organization.name,
    intro: `<p dir="auto">${escapeHtml(user.full_name)}</p>`,
    content:
      figures({
        Vesks: count(vesks.length),
        [t('analytics.views.title')]: sum('watched'),
        [t('analytics.answered.title')]: sum('answers'),
        [t('analytics.comments.title')]: sum('comments'),
      }) + list(dashboard.mostViewed, rows, dashboard.noVesks),
  });
}
