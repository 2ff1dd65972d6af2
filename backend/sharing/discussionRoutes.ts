import type { FastifyRequest } from 'fastify';
import type { Language } from '@/core/texts/languages';
import type { StoredVesk } from '../content/contentRecords';
import type { LearnerUser } from '../content/learnerRecords';
import { everyoneOf } from '../content/learnersOf';
import type { RegisterRoutes } from '../server/Backend';
import { bodyOf, idOf, queryOf, textOf, wholeNumber } from '../server/input';
import { Refusal } from '../server/Refusal';
import { scriptTag } from '../sites/pageScripts';
import { escapeHtml } from '../sites/sitePage';
import type { Store } from '../store/Store';
import { commentsOf, dateOf, nameOf } from './comments';
import { gatePage } from './gatePage';
import { languagesOf, learnerTexts } from './learnerTexts';
import { pageFrame } from './pageFrame';
import { learnerUser, recordComment } from './recordStep';
import { findSharedVesk, readerInApp } from './sharedItems';

/** What learners say about a vesk. The app shows the page to the vesk's organization. */
export const discussionRoutes: RegisterRoutes = (app, { store }) => {
  app.get('/vesks/:id/discussion', (request: FastifyRequest, reply) => {
    const language = languagesOf(request);
    const vesk = findSharedVesk(idOf(request, 'id'), store);
    const { token = '' } = queryOf(request);
    reply
      .type('text/html; charset=utf-8')
      .header('referrer-policy', 'no-referrer')
      .header('cache-control', 'no-store');
    if (!vesk) return reply.status(404).send(gatePage('missing', language));
    if (!readerInApp(vesk, token, store))
      return reply.status(403).send(gatePage('closed', language));
    return reply.send(discussionPage(vesk, { token, language, store }));
  });

  app.post('/learner/comments', async request => {
    const { vesk: share, token, text } = bodyOf(request);
    const vesk = findSharedVesk(wholeNumber(share, 'vesk'), store);
    const reader = vesk && readerInApp(vesk, token, store);
    if (!reader) throw new Refusal(403, 'This link is closed.');
    const comment = textOf(text, 'text').trim().slice(0, 1000);
    if (!vesk.discussion_enabled || !comment) {
      throw new Refusal(400, 'There is nothing to say here.');
    }
    const user = learnerUser(reader, 0);
    recordComment(vesk, user, comment, store);
    const { lang } = learnerTexts(languagesOf(request));
    return { comment: drawComment({ user, text: comment, at: new Date().toISOString() }, lang) };
  });
};

const drawComment = (
  { user, text, at }: { user: LearnerUser; text: string; at: string },
  lang: Language,
) =>
  `<article><small><bdi>${escapeHtml(nameOf(user))}</bdi> · ${dateOf(at, lang)}</small><p dir="auto">${escapeHtml(text)}</p></article>`;

interface Options {
  token: string;
  language?: string;
  store: Store;
}

function discussionPage(vesk: Readonly<StoredVesk>, { token, language, store }: Options) {
  const { lang, texts } = learnerTexts(language);
  const comments = commentsOf(everyoneOf(vesk, store)).map(comment => drawComment(comment, lang));
  const form = `<form action="/learner/comments" data-failed="${texts.notSent}">
    <input type="hidden" name="vesk" value="${vesk.vesk_preview}">
    <input type="hidden" name="token" value="${escapeHtml(token)}">
    <textarea name="text" dir="auto" data-writer="${readerInApp(vesk, token, store)?.id}" rows="2" maxlength="1000" required aria-label="${texts.comment}"
      placeholder="${texts.comment}"></textarea>
    <p class="said bad" role="alert"></p><button class="button" disabled>${texts.send}</button></form>`;
  const body = `<main><h1><bdi>${escapeHtml(vesk.subject || texts.untitled)}</bdi></h1>
    ${vesk.discussion_enabled ? form : ''}<div class="comments">${comments.join('')}</div></main>${scriptTag('discussion')}`;
  return pageFrame({ lang, title: vesk.subject, kind: 'discussion', body });
}
