export const EHeaderBackButtonType = {
  ARROW: 'ARROW',
  INNER_ARROW: 'INNER_ARROW',
  CLOSE: 'CLOSE',
} as const;

export type EHeaderBackButtonType =
  (typeof EHeaderBackButtonType)[keyof typeof EHeaderBackButtonType];
