import type { FastifyReply, FastifyRequest } from 'fastify';
import { findByEmail, isProvenEmail } from '../accounts/accountChecks';
import { joinOrganization } from '../accounts/joinOrganization';
import { isPassword } from '../accounts/passwords';
import { signInAs, userOfToken } from '../accounts/sessions';
import type { StoredPlaylist, StoredVesk } from '../content/contentRecords';
import { questionOf } from '../content/learnerRecords';
import type { RegisterRoutes } from '../server/Backend';
import { bodyOf, queryOf, textOf, wholeNumber } from '../server/input';
import { originOf } from '../server/localAddress';
import { Refusal } from '../server/Refusal';
import { gatePage } from './gatePage';
import { type PageOptions, playlistPage, veskPage } from './learnerPage';
import { languagesOf } from './learnerTexts';
import {
  judge,
  learnerUser,
  recordAnswer,
  recordComment,
  recordFinish,
  recordListView,
  recordView,
} from './recordStep';
import { doorOf, findSharedVesk, learnerCookie, mayPreview, viewerOf } from './sharedItems';

const COOKIE_AGE_S = 90 * 24 * 3600;

/** Where share links lead, and what the app shows as preview. */
export const learnerRoutes: RegisterRoutes = (app, { store }) => {
  const isPreviewOf = (
    item: Readonly<StoredVesk | StoredPlaylist>,
    { isPreview, token }: Record<string, unknown>,
  ) => Boolean(isPreview) && mayPreview(item, token, store);

  function answer<Item extends Readonly<StoredVesk | StoredPlaylist>>(
    request: FastifyRequest,
    reply: FastifyReply,
    item: Item | undefined,
    draw: (item: Item, options: PageOptions) => string,
  ) {
    const language = languagesOf(request);
    reply
      .type('text/html; charset=utf-8')
      .header('referrer-policy', 'no-referrer')
      .header('cache-control', 'no-store');
    if (!item) return reply.status(404).send(gatePage('missing', language));
    const isPreview = isPreviewOf(item, queryOf(request));
    const viewer = viewerOf(request, store);
    const door = isPreview ? 'open' : doorOf(item, viewer);
    if (door === 'open') return reply.send(draw(item, { language, isPreview, viewer: viewer?.id }));
    const behind = {
      item,
      sharedBy: store.organizations.get(item.organization)?.name ?? '',
      app: originOf(request).replace('//127.0.0.1', '//localhost'),
      path: request.url.split('?')[0],
    };
    return reply.status(403).send(gatePage(door, language, behind));
  }

  const letIn = (request: FastifyRequest, reply: FastifyReply, user: number) =>
    reply.header(
      'set-cookie',
      `${learnerCookie(request)}=${signInAs(user, store)}; Path=/; Max-Age=${COOKIE_AGE_S}; HttpOnly; SameSite=Lax`,
    );

  const idIn = (request: FastifyRequest) => {
    const { id } = request.params as { id: string };
    return /^\d{1,15}$/.test(id) ? Number(id) : -1;
  };

  app.get('/vesks/:id', (request, reply) =>
    answer(request, reply, findSharedVesk(idIn(request), store), (vesk, options) =>
      veskPage(vesk, store, options),
    ),
  );
  for (const [path, isQuiz] of [
    ['/playlists/:id', false],
    ['/quiz/:id', true],
  ] as const) {
    app.get(path, (request, reply) => {
      const list = store.playlists.get(idIn(request));
      return answer(request, reply, list?.is_quiz === isQuiz ? list : undefined, (item, options) =>
        playlistPage(item, store, options),
      );
    });
  }

  /** What the page tells while the learner goes on. Previews are answered, not counted. */
  app.post('/learner/steps', async request => {
    const sent = bodyOf(request);
    const playlist = sent.playlist
      ? store.playlists.get(wholeNumber(sent.playlist, 'playlist'))
      : undefined;
    const vesk = sent.vesk ? findSharedVesk(wholeNumber(sent.vesk, 'vesk'), store) : undefined;
    const isInList = !vesk || playlist?.vesk_shares.some(share => share.vesk === vesk.id);
    const item = playlist && isInList ? playlist : vesk;
    if (!item) throw new Refusal(404, 'There is nothing to learn here.');
    const viewer = viewerOf(request, store);
    const isPreview = isPreviewOf(item, sent);
    const door = isPreview ? 'open' : doorOf(item, viewer);
    if (door === 'signIn') throw new Refusal(401, 'Sign in first.');
    if (door !== 'open') throw new Refusal(403, 'This link is closed.');
    const user = learnerUser(viewer, wholeNumber(sent.guest, 'guest'));

    if (sent.kind === 'finish' && playlist && !isPreview) recordFinish(playlist, user, store);
    if (!vesk) return {};
    if (sent.kind === 'view' && !isPreview) {
      if (playlist) recordListView(playlist, user, store);
      recordView(vesk, user, store);
    }
    if (sent.kind === 'comment') {
      const text = textOf(sent.text, 'text').trim();
      if (!vesk.discussion_enabled || !text)
        throw new Refusal(400, 'There is nothing to say here.');
      if (!isPreview) recordComment(vesk, user, text.slice(0, 1000), store);
    }
    if (sent.kind !== 'answer') return {};
    const question = questionOf(vesk);
    if (!question) throw new Refusal(400, 'This vesk asks nothing.');
    const known = new Set(question.choices.map(({ id }) => id));
    const choices = (Array.isArray(sent.choices) ? sent.choices : []).filter(id => known.has(id));
    const given = { choices, text: textOf(sent.text ?? '', 'text').slice(0, 2000) };
    const judged = judge(question, given);
    if (!isPreview) recordAnswer(vesk, user, given, judged.isRight, store);
    return judged;
  });

  app.post('/learner/sign-in', async (request, reply) => {
    const { email, password } = bodyOf(request);
    const user = findByEmail(textOf(email, 'email').trim(), store);
    const hash = user && store.credentials.get(user.id)?.password;
    if (!user || !isPassword(textOf(password, 'password'), hash)) {
      throw new Refusal(401, 'The e-mail address or the password is wrong.');
    }
    if (!isProvenEmail(user, textOf(email, 'email'), store)) {
      throw new Refusal(403, 'Confirm this address first, by signing in to the app.');
    }
    letIn(request, reply, user.id);
    return {};
  });

  /** Whom the app has signed in comes back by a form: an address with a token would be kept. */
  app.post('/learner/enter', async (request, reply) => {
    const { token, to } = bodyOf(request);
    const user = userOfToken(token, store);
    if (!user) throw new Refusal(401, 'Sign in first.');
    if (!/^\/(vesks|playlists|quiz)\/\d{1,15}\/?$/.test(textOf(to, 'to'))) {
      throw new Refusal(400, 'There is nothing to watch at this address.');
    }
    letIn(request, reply, user.id);
    return reply.redirect(String(to), 303);
  });

  app.post('/learner/join', async request => {
    const { code, organization } = bodyOf(request);
    const viewer = viewerOf(request, store);
    if (!viewer) throw new Refusal(401, 'Sign in first.');
    const wanted = textOf(code, 'code').trim().toUpperCase();
    const known = store.codes.find(each => each.code.toUpperCase() === wanted);
    if (!known || known.organization !== wholeNumber(organization, 'organization')) {
      throw new Refusal(400, 'This access code is not the right one.');
    }
    joinOrganization(viewer, known.organization, false, store);
    return {};
  });
};
