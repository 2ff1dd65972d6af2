import { readdirSync } from 'node:fs';
import { buildPhone } from './buildPhone.ts';
import { runProgram } from './runTool.ts';
import type { TestCounts } from './summarise.ts';

const folder = 'e2e/phone';

/** The phone app's own files, in Node. */
export async function runPhoneJourneys(): Promise<TestCounts> {
  const name = 'phone journeys';
  try {
    // Once, before the files run side by side.
    await buildPhone('android');
    await buildPhone('ios');
  } catch (error) {
    console.error(`\n${(error as Error).message}`);
    return { name, isOk: false, passed: 0, failed: 0, skipped: 0, commands: [] };
  }
  const files = readdirSync(folder).filter(file => file.endsWith('.test.ts'));
  const run = ['--import', 'tsx', '--test', '--test-reporter=spec'];
  const { code, output } = await runProgram(
    process.execPath,
    [...run, ...files.map(file => `${folder}/${file}`)],
    { isLoud: true },
  );
  const count = (what: string) => Number(new RegExp(`^ℹ ${what} (\\d+)$`, 'm').exec(output)?.[1]);
  // Each stands there twice, the second time with its reason.
  const titles = new Set([...output.matchAll(/^✖ (.+) \([\d.]+ms\)$/gm)].map(([, title]) => title));
  return {
    name,
    isOk: code === 0,
    passed: count('pass'),
    failed: count('fail'),
    skipped: count('skipped'),
    commands: [...titles].map(
      title =>
        `node ${run.slice(0, 3).join(' ')} --test-name-pattern '${title}' ${folder}/*.test.ts`,
    ),
  };
}
