import { existsSync, mkdirSync, readFileSync, rmSync } from 'node:fs';
import { runTool } from './runTool.ts';
import type { TestCounts } from './summarise.ts';

const report = '.local/jest.json';

export async function runJest(): Promise<TestCounts> {
  mkdirSync('.local', { recursive: true });
  rmSync(report, { force: true });
  const { code } = await runTool(['jest', '--silent', '--json', `--outputFile=${report}`], {
    isLoud: true,
  });
  if (!existsSync(report))
    return { name: 'unit tests', isOk: false, passed: 0, failed: 0, skipped: 0 };
  const result = JSON.parse(readFileSync(report, 'utf8'));
  return {
    name: 'unit tests',
    isOk: code === 0,
    passed: result.numPassedTests,
    // A file that can't even be loaded counts, though none of its tests ran.
    failed: result.numFailedTests + result.numRuntimeErrorTestSuites,
    skipped: result.numPendingTests + result.numTodoTests,
  };
}
