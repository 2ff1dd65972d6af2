import type { RegisterRoutes } from '../server/Backend';
import { idOf } from '../server/input';
import { localAddress } from '../server/localAddress';
import { Refusal } from '../server/Refusal';
import { quillfernVesks } from './quillfernVesks';

export const slidesAddress = (vesk: number) =>
  localAddress(`/slides/${vesk}/embed?start=false&loop=false&delayms=3000`);

/** Stands in for the presentations of the demo vesks: pages to swipe through, in any frame. */
export const slidesRoutes: RegisterRoutes = app => {
  app.get('/slides/:id/embed', async (request, reply) => {
    const intro = quillfernVesks.find(({ id }) => id === idOf(request))?.intro;
    if (!intro || !('slides' in intro)) throw new Refusal(404, 'There is no such presentation.');
    const pages = intro.slides.map(
      (text, index) =>
        `<section><p>${text}</p><small>${index + 1} / ${intro.slides.length}</small></section>`,
    );
    return reply.type('text/html; charset=utf-8').send(page(pages.join('')));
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
