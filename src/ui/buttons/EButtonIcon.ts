/** The drawings a `CircleButton` can show. */
export const EButtonIcon = {
  CLOSE: 0,
  CAMERA: 1,
  SERACH_ONLINE: 2,
  GALLERY: 3,
  ARROW: 4,
} as const;

export type EButtonIcon = (typeof EButtonIcon)[keyof typeof EButtonIcon];
