export interface TestCounts {
  name: string;
  isOk: boolean;
  passed: number;
  failed: number;
  skipped: number;
  /** How to run each failed one alone. */
  commands: string[];
}

/** The last lines of a run: what failed, then all tests in one line. Ends with the exit code. */
export function summarise(failedSteps: string[], tests: TestCounts[]): never {
  const failed = [...failedSteps, ...tests.filter(({ isOk }) => !isOk).map(({ name }) => name)];
  const sum = (count: 'passed' | 'failed' | 'skipped') =>
    tests.reduce((total, part) => total + part[count], 0);
  const commands = tests.flatMap(part => part.commands);
  if (commands.length > 0) console.log(`\nEach failed test alone:\n  ${commands.join('\n  ')}`);
  console.log(failed.length > 0 ? `\nNot in order: ${failed.join(', ')}` : '\nAll in order.');
  console.log(`${sum('passed')} passed, ${sum('failed')} failed, ${sum('skipped')} skipped`);
  process.exit(failed.length > 0 ? 1 : 0);
}
