import type { RegisterRoutes } from '../server/Backend';
import { idOf } from '../server/input';
import { localAddress, originOf } from '../server/localAddress';
import { Refusal } from '../server/Refusal';
import { escapeHtml, sitePage } from '../sites/sitePage';
import { demoSlides, GUIDE } from './demoSlides';

export const slidesAddress = (vesk: number) =>
  localAddress(`/slides/${vesk}/embed?start=false&loop=false&delayms=3000`);

/** Stands in for Google Slides: presentations to swipe through, in any frame, and the codes for it. */
export const slidesRoutes: RegisterRoutes = app => {
  app.get('/slides/:id/embed', async (request, reply) => {
    const slides = demoSlides.get(idOf(request));
    if (!slides) throw new Refusal(404, 'There is no such presentation.');
    const pages = slides.map(
      (text, index) =>
        `<section><p>${text}</p><small>${index + 1} / ${slides.length}</small></section>`,
    );
    return reply.type('text/html; charset=utf-8').send(page(pages.join('')));
  });

  app.get('/slides/guide', async (_request, reply) => reply.redirect(`/slides/${GUIDE}/embed`));

  app.get('/slides/', async (request, reply) => {
    const site = originOf(request);
    const entries = [...demoSlides].map(([id, [title]]) => {
      const address = `${site}/slides/${id}/embed?start=false&loop=false&delayms=3000`;
      const code = `<iframe src="${address}" frameborder="0" width="960" height="569" allowfullscreen="true"></iframe>`;
      return `<h2>${escapeHtml(title)}</h2><textarea readonly rows="4" onclick="this.select()">${escapeHtml(code)}</textarea>`;
    });
    const content = `<main><h1>Presentations</h1><p>In place of Google Slides. Copy the code of one of these, and paste it into Vesks.</p>${entries.join('')}</main>`;
    const style =
      '<style>h2{font-size:16px;margin:20px 0 6px}textarea{width:100%;padding:10px;border:1px solid #cdd6ee;border-radius:10px;font:12px monospace;resize:none}</style>';
    return reply.type('text/html; charset=utf-8').send(sitePage('Presentations', style + content));
  });
};

const page = (
  content: string,
) => `<!doctype html><html lang="en"><meta name="viewport" content="width=device-width"><title>Presentation</title><style>
body{margin:0;display:flex;overflow-x:auto;scroll-snap-type:x mandatory;font-family:Rubik,system-ui,sans-serif}
section{flex:0 0 100vw;height:100vh;box-sizing:border-box;padding:8vw;scroll-snap-align:start;display:flex;flex-direction:column;justify-content:center;color:#173b4d;background:linear-gradient(160deg,#e3f5fd,#a9d8c2)}
section:first-child{color:#fff;background:linear-gradient(160deg,#5fb08c,#173b4d)}
p{margin:0;font-size:6vw;font-weight:600;line-height:1.2}small{margin-top:4vw;font-size:2vw;opacity:.7}
</style><body tabindex="0">${content}`;
