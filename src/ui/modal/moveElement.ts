import { awayLook, type ModalAnimation } from './modalAnimations';

const MOVE = 'modal';
const here = { opacity: 1, transform: 'none' };

function away(element: HTMLElement, animation: ModalAnimation) {
  const { opacity, x, y, scale } = awayLook(animation);
  if (window.matchMedia('(prefers-reduced-motion: reduce)').matches) return { opacity: 0 };
  // A low sheet need not come from as far as a full-screen one.
  const { bottom } = element.getBoundingClientRect();
  const top = element.firstElementChild?.getBoundingClientRect().top ?? 0;
  const height = y > 0 ? bottom - top : element.clientHeight;
  return { opacity, transform: `translate(${x * 100}%, ${y * height}px) scale(${scale})` };
}

/** Brings an element in, or takes it away from wherever it is on its way in. */
export function moveElement(
  element: HTMLElement,
  way: 'in' | 'out',
  animation: ModalAnimation,
  duration: number,
) {
  const running = element.getAnimations().find(({ id }) => id === MOVE);
  const { opacity, transform } = getComputedStyle(element);
  const now = { opacity, transform };
  running?.cancel();
  const there = away(element, animation);
  const frames = way === 'in' ? [running ? now : there, here] : [now, there];
  element.animate(frames, {
    id: MOVE,
    duration,
    easing: 'cubic-bezier(0.2, 0.8, 0.2, 1)',
    fill: way === 'out' ? 'forwards' : 'none',
  });
}
