/*
 * Serves the pages behind share links and the requests those pages send back. A page request looks
 * up its item, and visitorOf then decides between the drawn item and a gate page. The step route
 * makes the same check again before it judges or records anything, so an open page is no lasting
 * permission. Signing in, entering from the app and joining an organization change who the viewer
 * is or where they belong. The pages then load again and pass through the same check.
 */
import type { FastifyReply, FastifyRequest } from 'fastify';
import { findByEmail, isProvenEmail } from '../accounts/accountChecks';
import { joinOrganization } from '../accounts/joinOrganization';
import { isPassword } from '../accounts/passwords';
import { signInAs, signInBeside, userOfToken } from '../accounts/sessions';
import type { StoredPlaylist, StoredVesk } from '../content/contentRecords';
import { questionOf } from '../content/learnerRecords';
import type { RegisterRoutes } from '../server/Backend';
import { bodyOf, queryOf, textOf, wholeNumber } from '../server/input';
import { originOf } from '../server/localAddress';
import { Refusal } from '../server/Refusal';
import { gatePage } from './gatePage';
import { type PageOptions, playlistPage, veskPage } from './learnerPage';
import { isSharedPath, letIn, viewerOf } from './learnerSession';
import { languagesOf } from './learnerTexts';
import {
  judge,
  learnerUser,
  recordAnswer,
  recordComment,
  recordFinish,
  recordListAnswer,
  recordListView,
  recordView,
} from './recordStep';
import { findSharedVesk, visitorOf } from './sharedItems';

/** Where share links lead, and what the app shows as preview. */
export const learnerRoutes: RegisterRoutes = (app, { store }) => {
  // Item ties the record to its draw function, so a playlist can't reach the vesk page. The
  // headers are set before the first return and so go out with gate pages as well. no-store
  // matters because one address gives different pages to different visitors.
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
    const visitor = visitorOf(item, request, queryOf(request), store);
    // The query is cut off: "/vesks/12?token=x" becomes "/vesks/12", so a token in it doesn't
    // travel on into the page.
    const path = request.url.split('?')[0];
    if (visitor.door === 'open') return reply.send(draw(item, { language, path, ...visitor }));
    const behind = {
      item,
      sharedBy: store.organizations.get(item.organization)?.name ?? '',
      app: originOf(request).replace('//127.0.0.1', '//localhost'),
      path,
      viewer: visitor.viewer,
    };
    return reply.status(403).send(gatePage(visitor.door, language, behind));
  }

  // Up to 15 digits stay exact as a JavaScript number. Other input, such as "12a", becomes -1 and
  // is looked up like an ordinary id.
  const idIn = (request: FastifyRequest) => {
    const { id } = request.params as { id: string };
    return /^\d{1,15}$/.test(id) ? Number(id) : -1;
  };

  app.get('/vesks/:id', (request, reply) =>
    answer(request, reply, findSharedVesk(idIn(request), store), (vesk, options) =>
      veskPage(vesk, store, options),
    ),
  );
  // Both addresses read the same store, and is_quiz must fit the path. A quiz opened under
  // /playlists is answered as missing, just like an unknown id.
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
    const vesk = sent.vesk ? findSharedVesk(wholeNumber(sent.vesk, 'vesk'), store) : undefined;
    const named = sent.playlist
      ? store.playlists.get(wholeNumber(sent.playlist, 'playlist'))
      : undefined;
    // A vesk that isn't in it says nothing of a playlist.
    const isInList = !vesk || named?.vesk_shares.some(share => share.vesk === vesk.id);
    // Without this, naming a playlist would let its door decide about a vesk outside it. Such a
    // vesk is treated as if it had been sent alone.
    const playlist = isInList ? named : undefined;
    // The playlist comes first, so its door, not the vesk's own, decides for the vesks in it.
    const item = playlist ?? vesk;
    if (!item) throw new Refusal(404, 'There is nothing to learn here.');
    const { door, viewer, isPreview } = visitorOf(item, request, sent, store);
    if (door === 'signIn') throw new Refusal(401, 'Sign in first.');
    if (door !== 'open') throw new Refusal(403, 'This link is closed.');
    const user = learnerUser(viewer, wholeNumber(sent.guest, 'guest'));

    // A view of a vesk that names its playlist counts for both: here for the list, further down
    // for the vesk.
    if (playlist && !isPreview) {
      if (sent.kind === 'view') recordListView(playlist, user, store);
      if (sent.kind === 'finish') recordFinish(playlist, user, store);
    }
    // A step of the playlist alone, such as "finish", ends here.
    if (!vesk) return {};
    if (sent.kind === 'view' && !isPreview) recordView(vesk, user, store);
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
    // Ids that the question doesn't have are dropped, so they reach neither the judgement nor the
    // records. Has compares without converting: with choices 3 and 4, a sent [3, "3", 9] leaves
    // [3].
    const choices = (Array.isArray(sent.choices) ? sent.choices : []).filter(id => known.has(id));
    const given = { choices, text: textOf(sent.text ?? '', 'text').slice(0, 2000) };
    const judged = judge(question, given);
    // A preview has been judged like a real answer by now and gets the same reply, but leaves no
    // record.
    if (!isPreview) {
      recordAnswer(vesk, user, given, judged.isRight, store);
      if (playlist) recordListAnswer(playlist, user, store);
    }
    // Only an explicit false hides the right choices. A vesk without a playlist, or a playlist
    // without this setting, shows them.
    const isSecret = playlist?.settings?.correct_answer_indication === false;
    return isSecret ? { ...judged, right: [] } : judged;
  });

  app.post('/learner/sign-in', async (request, reply) => {
    const { email, password } = bodyOf(request);
    const user = findByEmail(textOf(email, 'email').trim(), store);
    const hash = user && store.credentials.get(user.id)?.password;
    // An unknown address and a wrong password get the same words, so the reply doesn't tell which
    // of them failed. The refusal about an unconfirmed address comes later, after the password has
    // matched.
    if (!user || !isPassword(textOf(password, 'password'), hash)) {
      throw new Refusal(401, 'The e-mail address or the password is wrong.');
    }
    if (!isProvenEmail(user, textOf(email, 'email'), store)) {
      throw new Refusal(403, 'Confirm this address first, by signing in to the app.');
    }
    letIn(request, reply, signInAs(user.id, store));
    return {};
  });

  /** Whom the app has signed in comes back by a form: an address with a token would be kept. */
  app.post('/learner/enter', async (request, reply) => {
    const { token, to } = bodyOf(request);
    const user = userOfToken(token, store);
    if (!user) throw new Refusal(401, 'Sign in first.');
    // The target comes from the form, so it must have the form of a shared page's path before it
    // is used for the redirect. This also narrows its type to string.
    if (!isSharedPath(to)) throw new Refusal(400, 'There is nothing to watch at this address.');
    letIn(request, reply, signInBeside(String(token), user.id, store));
    // With 303 the browser fetches the page by GET instead of posting the form again.
    return reply.redirect(to, 303);
  });

  app.post('/learner/join', async request => {
    const { code, organization } = bodyOf(request);
    const viewer = viewerOf(request, store);
    if (!viewer) throw new Refusal(401, 'Sign in first.');
    const wanted = textOf(code, 'code').trim().toUpperCase();
    const known = store.codes.find(each => each.code.toUpperCase() === wanted);
    // A code that exists but belongs to another organization than the page named is refused like
    // an unknown one. Case and outer spaces don't count: " ab12 " finds "AB12".
    if (!known || known.organization !== wholeNumber(organization, 'organization')) {
      throw new Refusal(400, 'This access code is not the right one.');
    }
    joinOrganization(viewer, known.organization, false, store);
    return {};
  });
};
