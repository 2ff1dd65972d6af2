import { getIsRtl } from '@/core/texts/i18n';

interface Look {
  opacity?: number;
  /** Parts of the window's width and height by which the content stands aside. */
  x?: number;
  y?: number;
  scale?: number;
}

// How the content looks while it is away: before an entrance and after an exit.
const looks = {
  fadeIn: { opacity: 0 },
  fadeOut: { opacity: 0 },
  zoomIn: { opacity: 0, scale: 0.94 },
  zoomOut: { opacity: 0, scale: 0.94 },
  slideInUp: { y: 1 },
  slideOutDown: { y: 1 },
  slideInDown: { y: -1 },
  slideOutUp: { y: -1 },
  slideInLeft: { x: -1 },
  slideOutLeft: { x: -1 },
  slideInRight: { x: 1 },
  slideOutRight: { x: 1 },
} satisfies Record<string, Look>;

export type ModalAnimation = keyof typeof looks;

/** Left and right are those of a layout that runs from left to right: others mirror them. */
export function awayLook(animation: ModalAnimation): Required<Look> {
  const look = { opacity: 1, x: 0, y: 0, scale: 1, ...looks[animation] };
  return { ...look, x: getIsRtl() ? -look.x : look.x };
}
