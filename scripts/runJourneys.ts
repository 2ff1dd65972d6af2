import { existsSync, readFileSync, rmSync } from 'node:fs';
import { runTool } from './runTool.ts';
import type { TestCounts } from './summarise.ts';

const report = '.local/journeys.json';

export async function runJourneys(): Promise<TestCounts> {
  rmSync(report, { force: true });
  const { code } = await runTool(['@playwright/test:playwright', 'test', '--reporter=dot,json'], {
    env: { PLAYWRIGHT_JSON_OUTPUT_FILE: report },
    isLoud: true,
  });
  if (!existsSync(report))
    return { name: 'browser journeys', isOk: false, passed: 0, failed: 0, skipped: 0 };
  const { stats } = JSON.parse(readFileSync(report, 'utf8'));
  return {
    name: 'browser journeys',
    isOk: code === 0,
    passed: stats.expected + stats.flaky,
    failed: stats.unexpected,
    skipped: stats.skipped,
  };
}
