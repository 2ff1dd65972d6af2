import type { RegisterRoutes } from '../server/Backend';
import { queryOf } from '../server/input';
import { originOf } from '../server/localAddress';
import { Refusal } from '../server/Refusal';
import { privacyPolicy, termsOfUse } from './legalTexts';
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
  // Loaded in hidden frames after a sign-out, to end the sessions of these sites as well.
  '/dashboard/login': card('Dashboard', 'You are signed out.'),
  '/auth': card('Vesks', 'You are signed out.'),
};

/** What the app opens beside itself: store pages, documents, the sites' own sign-out. */
export const siteRoutes: RegisterRoutes = app => {
  for (const [path, page] of Object.entries(pages)) {
    app.get(path, async (_request, reply) => reply.type('text/html; charset=utf-8').send(page));
  }
  app.get('/stores/', async (request, reply) =>
    reply.redirect(
      /android/i.test(request.headers['user-agent'] ?? '') ? '/stores/google' : '/stores/apple',
    ),
  );
  for (const [name, document] of Object.entries({ terms: termsOfUse, privacy: privacyPolicy })) {
    const pdf = makePdf(document);
    app.get(`/legal/${name}.pdf`, async (_request, reply) =>
      reply.type('application/pdf').send(pdf),
    );
  }

  // Android's web view shows no PDF by itself. Only documents from here, not any page in our frame.
  app.get('/viewer', async (request, reply) => {
    const { url = '' } = queryOf(request);
    const port = new URL(originOf(request)).port;
    const isOurs = URL.canParse(url) && new URL(url).port === port && url.endsWith('.pdf');
    if (!isOurs) throw new Refusal(400, 'The viewer shows PDF files of this server.');
    const { pathname } = new URL(url);
    const frame = `<iframe src="${escapeHtml(pathname)}" title="Document"></iframe>`;
    return reply.type('text/html; charset=utf-8').send(sitePage('Document', frame));
  });
};
