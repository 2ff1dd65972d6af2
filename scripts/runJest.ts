import { existsSync, mkdirSync, readFileSync, rmSync } from 'node:fs';
import { relative } from 'node:path';
import { runTool } from './runTool.ts';
import type { TestCounts } from './summarise.ts';

const report = '.local/jest.json';

interface Report {
  numPassedTests: number;
  numFailedTests: number;
  numRuntimeErrorTestSuites: number;
  numPendingTests: number;
  numTodoTests: number;
  testResults: { name: string; status: string; assertionResults: Assertion[] }[];
}

interface Assertion {
  status: string;
  fullName: string;
}

/** What follows -t is a regular expression, here within quotes of the shell. */
const asPattern = (name: string) =>
  name.replace(/[.*+?^${}()|[\]\\]/g, '\\$&').replaceAll("'", '.');

const commandsFor = ({ testResults }: Report) =>
  testResults
    .filter(({ status }) => status === 'failed')
    .flatMap(({ name, assertionResults }) => {
      const file = `npx jest ${relative('', name)}`;
      const failed = assertionResults.filter(({ status }) => status === 'failed');
      // Without any the file itself can't be loaded.
      return failed.length > 0
        ? failed.map(({ fullName }) => `${file} -t '${asPattern(fullName)}'`)
        : [file];
    });

export async function runJest(): Promise<TestCounts> {
  mkdirSync('.local', { recursive: true });
  rmSync(report, { force: true });
  const { code } = await runTool(['jest', '--silent', '--json', `--outputFile=${report}`], {
    isLoud: true,
  });
  if (!existsSync(report))
    return { name: 'unit tests', isOk: false, passed: 0, failed: 0, skipped: 0, commands: [] };
  const result: Report = JSON.parse(readFileSync(report, 'utf8'));
  return {
    name: 'unit tests',
    isOk: code === 0,
    passed: result.numPassedTests,
    // A file that can't even be loaded counts, though none of its tests ran.
    failed: result.numFailedTests + result.numRuntimeErrorTestSuites,
    skipped: result.numPendingTests + result.numTodoTests,
    commands: commandsFor(result),
  };
}
