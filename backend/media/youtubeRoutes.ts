import type { RegisterRoutes } from '../server/Backend';
import { queryOf } from '../server/input';
import { Refusal } from '../server/Refusal';
import { escapeHtml } from '../sites/sitePage';

/** Stands in for YouTube: a still of each video, and a player that takes the messages of the real one. */
export const youtubeRoutes: RegisterRoutes = app => {
  const checked = (id: string) => {
    if (!/^[\w-]+$/.test(id)) throw new Refusal(404, 'There is no such video.');
    return id;
  };
  app.get<{ Params: { id: string } }>('/youtube/vi/:id/0.jpg', async (request, reply) => {
    checked(request.params.id);
    return reply.redirect('/clips/tourWide.jpg');
  });
  app.get<{ Params: { id: string } }>('/youtube/embed/:id', async (request, reply) => {
    const page = playerPage(checked(request.params.id), queryOf(request));
    return reply.type('text/html; charset=utf-8').send(page);
  });
};

const playerPage = (id: string, query: Record<string, string>) => `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<title>Video ${escapeHtml(id)}</title>
<style>
  body { margin: 0; background: #000; font: 13px system-ui, sans-serif; color: #fff }
  video { display: block; width: 100vw; height: 100vh }
  p { position: fixed; margin: 0; left: 12px; top: 10px; text-shadow: 0 1px 2px #000; pointer-events: none }
  #captions { left: 10%; right: 10%; top: auto; bottom: 56px; text-align: center; font-size: 16px }
</style>
<video controls playsinline preload="auto" src="/clips/tourWide.webm"></video>
<p>In place of YouTube: ${escapeHtml(id)}</p>
<p id="captions" ${query.cc_load_policy === '1' ? '' : 'hidden'}></p>
<script>
const query = new URLSearchParams(location.search);
const video = document.querySelector('video');
const captions = ['(soft music)', 'The sun rises over the coast.', 'The hills pass by.', '(music ends)'];
let state = -1, isHeard = false;
const send = (event, info) => {
  if (isHeard) parent.postMessage(JSON.stringify({ event, info, id: 1, channel: 'widget' }), query.get('origin'));
};
const info = () => ({ playerState: state, currentTime: video.currentTime, duration: video.duration || 0 });
const tell = now => { state = now; send('onStateChange', now); send('infoDelivery', info()); };
const play = () => video.play().catch(() => { video.muted = true; return video.play(); }).catch(() => {});
const start = seconds => { video.currentTime = Number(seconds) || 0; };
const commands = {
  playVideo: play,
  pauseVideo: () => video.pause(),
  seekTo: start,
  loadVideoById: ({ startSeconds }) => { start(startSeconds); play(); },
};
addEventListener('message', ({ source, origin, data }) => {
  if (source !== parent || origin !== query.get('origin')) return;
  const { event, func, args = [] } = JSON.parse(data);
  if (event === 'listening' && !isHeard) {
    isHeard = true;
    send('initialDelivery', info());
    send('onReady');
  }
  if (event === 'command' && Object.hasOwn(commands, func)) commands[func](...args);
});
video.addEventListener('playing', () => tell(1));
video.addEventListener('pause', () => tell(2));
video.addEventListener('waiting', () => tell(3));
video.addEventListener('ended', () => tell(0));
video.addEventListener('durationchange', () => send('infoDelivery', info()));
video.addEventListener('timeupdate', () => {
  send('infoDelivery', info());
  document.querySelector('#captions').textContent = captions[Math.floor(video.currentTime / 5)] ?? '';
});
video.addEventListener('loadedmetadata', () => {
  start(query.get('start'));
  if (query.get('autoplay') === '1') play();
}, { once: true });
</script>
</html>`;
