import type { RegisterRoutes } from '../server/Backend';
import { queryOf } from '../server/input';
import { isSharedPath, letOut } from '../sharing/learnerSession';
import { originOf } from '../server/localAddress';
import { Refusal } from '../server/Refusal';
import { privacyPolicy, termsOfUse, type LegalText } from './legalTexts';
import { makePdf } from './makePdf';
import { escapeHtml, sitePage } from './sitePage';

const card = (title: string, ...paragraphs: string[]) =>
  sitePage(
    title,
    `<main><img src="/drawings/logos/vesks.svg" alt="">
    <h1>${title}</h1>${paragraphs.map(text => `<p>${text}</p>`).join('')}</main>`,
  );

const pages: Record<string, string> = {
  '/stores/apple': card('Vesks in the App Store', 'The newest version for iPhones would be here.'),
  '/stores/google': card('Vesks in Google Play', 'The newest version for Android would be here.'),
  '/book-a-demo/': card(
    'See Vesks at work',
    'Half an hour, your own material, no slides.',
    'On the real site you would now choose a time.',
  ),
  // Loaded in a hidden frame after a sign-out. The dashboard goes by the app's own token.
  '/dashboard/login': card('Dashboard', 'You are signed out.'),
};

const documents: Record<string, LegalText> = {
  '/legal/terms.pdf': termsOfUse,
  '/legal/privacy.pdf': privacyPolicy,
};

/** What the app opens beside itself: store pages, documents, the sites' own sign-out. */
export const siteRoutes: RegisterRoutes = (app, { store }) => {
  for (const [path, page] of Object.entries(pages)) {
    app.get(path, async (_request, reply) => reply.type('text/html; charset=utf-8').send(page));
  }
  // The way out of the learners' pages: for their own link, and for the app after its sign-out.
  app.get('/auth', async (request, reply) => {
    letOut(request, reply, store);
    const { to } = queryOf(request);
    if (isSharedPath(to)) return reply.redirect(to, 303);
    return reply.type('text/html; charset=utf-8').send(card('Vesks', 'You are signed out.'));
  });
  app.get('/stores/', async (request, reply) =>
    reply.redirect(
      /android/i.test(request.headers['user-agent'] ?? '') ? '/stores/google' : '/stores/apple',
    ),
  );
  for (const [path, document] of Object.entries(documents)) {
    const pdf = makePdf(document);
    app.get(path, async (_request, reply) => reply.type('application/pdf').send(pdf));
  }

  // Android's web view shows no PDF by itself. This one knows the documents from here.
  app.get('/viewer', async (request, reply) => {
    const { url = '' } = queryOf(request);
    const port = new URL(originOf(request)).port;
    const isOurs = URL.canParse(url) && new URL(url).port === port;
    const document = isOurs && documents[new URL(url).pathname];
    if (!document) throw new Refusal(400, 'The viewer shows PDF files of this server.');
    const paragraphs = document.paragraphs.map(text => `<p>${escapeHtml(text)}</p>`).join('');
    const text = `<main><h1>${escapeHtml(document.title)}</h1>${paragraphs}</main>`;
    return reply.type('text/html; charset=utf-8').send(sitePage(document.title, text));
  });
};
