/** How large the share section draws its buttons. */
export const EButtonSize = { SMALL: 'SMALL', BASE: 'BASE' } as const;
export type EButtonSize = (typeof EButtonSize)[keyof typeof EButtonSize];
