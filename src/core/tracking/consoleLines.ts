// The one place that writes to the console. What comes here holds no secrets any more.
export const writeLine = (...values: unknown[]) => console.info(...values);
export const writeError = (...values: unknown[]) => console.warn(...values);
