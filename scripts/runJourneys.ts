import { existsSync, readFileSync, rmSync } from 'node:fs';
import { runTool } from './runTool.ts';
import type { TestCounts } from './summarise.ts';

const report = '.local/journeys.json';

interface Suite {
  suites?: Suite[];
  specs: { title: string; file: string; line: number; tests: Journey[] }[];
}

interface Journey {
  projectName: string;
  status: string;
}

const commandsFor = ({ specs, suites = [] }: Suite): string[] => [
  ...specs.flatMap(({ title, file, line, tests }) =>
    tests
      .filter(({ status }) => status === 'unexpected')
      .map(
        ({ projectName }) =>
          `npx playwright test ${file}:${line} --project ${projectName}  # ${title}`,
      ),
  ),
  ...suites.flatMap(commandsFor),
];

export async function runJourneys(): Promise<TestCounts> {
  rmSync(report, { force: true });
  const { code } = await runTool(['@playwright/test:playwright', 'test', '--reporter=dot,json'], {
    env: { PLAYWRIGHT_JSON_OUTPUT_FILE: report },
    isLoud: true,
  });
  if (!existsSync(report))
    return {
      name: 'browser journeys',
      isOk: false,
      passed: 0,
      failed: 0,
      skipped: 0,
      commands: [],
    };
  const { stats, suites } = JSON.parse(readFileSync(report, 'utf8'));
  return {
    name: 'browser journeys',
    isOk: code === 0,
    passed: stats.expected + stats.flaky,
    failed: stats.unexpected,
    skipped: stats.skipped,
    commands: commandsFor({ specs: [], suites }),
  };
}
