export interface TestCounts {
  name: string;
  isOk: boolean;
  passed: number;
  failed: number;
  skipped: number;
}

/** The last lines of a run: what failed, then all tests in one line. Ends with the exit code. */
export function summarise(failedSteps: string[], tests: TestCounts[]): never {
  const failed = [...failedSteps, ...tests.filter(({ isOk }) => !isOk).map(({ name }) => name)];
  const sum = (count: 'passed' | 'failed' | 'skipped') =>
    tests.reduce((total, part) => total + part[count], 0);
  console.log(failed.length > 0 ? `\nNot in order: ${failed.join(', ')}` : '\nAll in order.');
  console.log(`${sum('passed')} passed, ${sum('failed')} failed, ${sum('skipped')} skipped`);
  process.exit(failed.length > 0 ? 1 : 0);
}
