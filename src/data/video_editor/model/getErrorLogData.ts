/** What an error record of the editor says of an error. */
export const getErrorLogData = (error?: unknown) => ({
  errorMessage: (error as Partial<Error> | undefined)?.message,
  errorStack: (error as Partial<Error> | undefined)?.stack,
  error,
});
