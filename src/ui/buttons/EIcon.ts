/** The drawings that a `Button` can carry before its text. */
export const EIcon = { ADD: 0 } as const;
export type EIcon = (typeof EIcon)[keyof typeof EIcon];
