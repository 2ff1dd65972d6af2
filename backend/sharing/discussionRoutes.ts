import type { FastifyRequest } from 'fastify';
import type { StoredVesk } from '../content/contentRecords';
import type { LearnerUser } from '../content/learnerRecords';
import type { RegisterRoutes } from '../server/Backend';
import { userOfToken } from '../accounts/sessions';
import { bodyOf, idOf, queryOf, textOf, wholeNumber } from '../server/input';
import { Refusal } from '../server/Refusal';
import { escapeHtml } from '../sites/sitePage';
import type { Store } from '../store/Store';
import { gatePage } from './gatePage';
import { learnerFrame } from './learnerFrame';
import { learnerTexts } from './learnerTexts';
import { learnerUser, recordComment } from './recordStep';
import { findSharedVesk, mayPreview } from './sharedItems';
import { dateOf, nameOf } from './veskDashboard';

/** What learners say about a vesk. The app shows the page to the vesk's organization. */
export const discussionRoutes: RegisterRoutes = (app, { store }) => {
  app.get('/vesks/:id/discussion', (request: FastifyRequest, reply) => {
    const language = request.headers['accept-language'];
    const vesk = findSharedVesk(idOf(request, 'id'), store);
    const { token = '' } = queryOf(request);
    reply
      .type('text/html; charset=utf-8')
      .header('referrer-policy', 'no-referrer')
      .header('cache-control', 'no-store');
    if (!vesk) return reply.status(404).send(gatePage('missing', language));
    if (!mayPreview(vesk, token, store))
      return reply.status(403).send(gatePage('closed', language));
    return reply.send(discussionPage(vesk, { token, language, store }));
  });

  app.post('/learner/comments', async request => {
    const { vesk: share, token, text } = bodyOf(request);
    const vesk = findSharedVesk(wholeNumber(share, 'vesk'), store);
    if (!vesk || !mayPreview(vesk, token, store)) throw new Refusal(403, 'This link is closed.');
    const comment = textOf(text, 'text').trim().slice(0, 1000);
    if (!vesk.discussion_enabled || !comment) {
      throw new Refusal(400, 'There is nothing to say here.');
    }
    const user = learnerUser(userOfToken(token, store), 0);
    recordComment(vesk, user, comment, store);
    return { comment: drawComment({ user, text: comment, at: new Date().toISOString() }) };
  });
};

const cardStyle = 'padding:12px 16px;border-radius:16px;background:#f4f6fc';

const drawComment = ({ user, text, at }: { user: LearnerUser; text: string; at: string }) =>
  `<article style="${cardStyle}"><small dir="auto">${nameOf(user)} · ${dateOf(at)}</small>
  <div dir="auto" style="white-space:pre-wrap;overflow-wrap:anywhere">${escapeHtml(text)}</div></article>`;

/** Sends the comment, and puts it above the others as the server draws it. */
const script = `
document.querySelector('form')?.addEventListener('submit', async event => {
  event.preventDefault();
  const form = event.target, button = form.querySelector('button'), said = form.querySelector('.said');
  button.disabled = true;
  said.textContent = '';
  try {
    const answer = await fetch(form.action, {
      method: 'POST', headers: { 'content-type': 'application/json' },
      body: JSON.stringify(Object.fromEntries(new FormData(form))),
    });
    if (!answer.ok) throw new Error(answer.status);
    document.querySelector('.cards').insertAdjacentHTML('afterbegin', (await answer.json()).comment);
    form.reset();
  } catch {
    said.textContent = form.dataset.failed;
  }
  button.disabled = false;
});
`;

interface Options {
  token: string;
  language?: string;
  store: Store;
}

function discussionPage(vesk: Readonly<StoredVesk>, { token, language, store }: Options) {
  const { lang, texts } = learnerTexts(language);
  const comments = store.learners
    .all()
    .filter(learner => learner.vesk === vesk.id)
    .flatMap(({ user, comments: said }) => said.map(comment => ({ user, ...comment })))
    .sort((one, other) => other.at.localeCompare(one.at))
    .map(drawComment);
  const form = `<form action="/learner/comments" data-failed="${texts.failed}">
    <input type="hidden" name="vesk" value="${vesk.vesk_preview}">
    <input type="hidden" name="token" value="${escapeHtml(token)}">
    <textarea name="text" dir="auto" rows="2" maxlength="1000" required aria-label="${texts.comment}"
      placeholder="${texts.comment}"></textarea>
    <div class="said" role="alert"></div><p><button class="button" style="width:100%">${texts.send}</button></p></form>`;
  const body = `<main><header style="padding-inline-end:76px"><h1 dir="auto">${escapeHtml(vesk.subject)}</h1></header>
    <section class="step">${vesk.discussion_enabled ? form : ''}<div class="cards">${comments.join('')}</div></section></main>`;
  return learnerFrame({ lang, title: vesk.subject, body, script });
}
