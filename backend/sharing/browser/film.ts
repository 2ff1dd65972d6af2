import { find } from './find';
import { say } from './said';
import { settings } from './settings';
import type { Step } from './Step';
import { keepVisit, visit } from './visit';

const { player, broken, notSent } = settings.texts;

const asTime = (seconds: number) =>
  [seconds / 60, seconds % 60].map(part => String(Math.floor(part)).padStart(2, '0')).join(':');

/** Controls stay so long after the last sign of life. */
const SHOWN_MS = 2500;

/** The film of a step, with controls like those of the app's own player. */
export function filmStep(element: HTMLElement, update: () => void): Step {
  const box = find('.media', element);
  const video = find<HTMLVideoElement & { webkitEnterFullscreen?: () => void }>('video', box);
  const [toggle, sound, whole, spoken, time] = [
    '.toggle',
    '.sound',
    '.whole-window',
    '.spoken',
    'time',
  ].map(part => find(part, box));
  const seek = find<HTMLInputElement>('input', box);
  const vesk = element.dataset.vesk!;
  /** So far it has been watched, in seconds. */
  let reached = 0;
  let timer: ReturnType<typeof setTimeout>;

  const isSeen = () => visit.films.includes(vesk);
  function end() {
    if (!isSeen()) visit.films.push(vesk);
    keepVisit();
    if (!element.hidden) say('');
    update();
  }
  function holdBack() {
    if ('must' in element.dataset && !isSeen() && video.currentTime > reached + 1) {
      video.currentTime = reached;
    }
  }
  function wake() {
    box.classList.remove('quiet');
    clearTimeout(timer);
    timer = setTimeout(() => box.classList.toggle('quiet', !video.paused), SHOWN_MS);
  }
  function draw() {
    const { currentTime, duration, paused, muted } = video;
    if (!video.seeking) reached = Math.max(reached, currentTime);
    const whole_s = Number.isFinite(duration) ? duration : 0;
    box.classList.toggle('playing', !paused);
    box.classList.toggle('waiting', !paused && video.readyState < video.HAVE_FUTURE_DATA);
    box.classList.toggle('muted', muted);
    toggle.ariaLabel = paused ? player.play : player.pause;
    sound.ariaLabel = muted ? player.soundOn : player.soundOff;
    time.textContent = `${asTime(currentTime)} / ${asTime(whole_s)}`;
    seek.max = String(whole_s);
    seek.value = String(currentTime);
    seek.ariaValueText = asTime(currentTime);
    seek.style.setProperty('--played', `${whole_s && (100 * currentTime) / whole_s}%`);
  }
  function play() {
    if (video.error) {
      const { currentTime } = video;
      video.load();
      video.currentTime = currentTime;
      say('');
    }
    void video.play().catch(() => undefined); // Browsers may want a press first.
  }
  const turn = () => (video.paused ? play() : video.pause());

  const changes = 'timeupdate play pause waiting playing volumechange durationchange';
  for (const event of changes.split(' ')) video.addEventListener(event, draw);
  for (const event of ['pointermove', 'focusin', 'click']) box.addEventListener(event, wake);
  video.addEventListener('play', wake);
  video.addEventListener('pause', wake);
  video.addEventListener('ended', end);
  video.addEventListener('seeking', holdBack);
  const fit = () => box.style.setProperty('--ratio', String(video.videoWidth / video.videoHeight));
  async function giveUp() {
    video.pause();
    // A lost connection breaks no film: the next press on "Play" loads it once more.
    const isReached = await fetch(video.src, { method: 'HEAD', mode: 'no-cors' }).catch(
      () => false,
    );
    if (!isReached) {
      if (!element.hidden) say(notSent, 'bad');
      return;
    }
    box.outerHTML = `<p class="notice">${broken}</p>`;
    end();
  }
  video.addEventListener('loadedmetadata', fit);
  video.addEventListener('error', giveUp);

  video.onclick = turn;
  toggle.onclick = turn;
  find('.start', box).onclick = play;
  sound.onclick = () => {
    video.muted = !video.muted;
  };
  seek.oninput = () => {
    video.currentTime = Number(seek.value);
  };
  whole.onclick = () => {
    // Without it, as on iPhones, only the video itself can fill the screen.
    if (!box.requestFullscreen) video.webkitEnterFullscreen?.();
    else if (document.fullscreenElement) void document.exitFullscreen();
    else void box.requestFullscreen().catch(() => undefined);
  };
  box.addEventListener('fullscreenchange', () => {
    whole.ariaLabel = document.fullscreenElement ? player.exitFullscreen : player.fullscreen;
  });

  const [track] = video.textTracks;
  if (track) {
    // The browser's own lines would lie under the controls.
    track.mode = 'hidden';
    track.addEventListener('cuechange', () => {
      const cues = [...(track.activeCues ?? [])] as VTTCue[];
      spoken.textContent = cues.map(cue => cue.text).join('\n');
    });
  }
  // Those of the browser are for a page without this script.
  video.controls = false;
  draw();
  // Both may have happened before this script came.
  if (video.readyState > 0) fit();
  if (video.error) void giveUp();

  return {
    element,
    isDone: isSeen,
    onShow(isForward) {
      // The other films of a playlist wait until it is their turn.
      video.preload = 'metadata';
      if (isForward) play();
    },
    onLeave: () => video.pause(),
  };
}
