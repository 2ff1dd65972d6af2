export const EToastTypes = { networkError: 'networkError', copySuccess: 'copySuccess' } as const;
export type EToastTypes = (typeof EToastTypes)[keyof typeof EToastTypes];
