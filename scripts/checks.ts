import { findColourLiterals } from './checkColours.ts';
import { findLikeNames } from './checkNames.ts';
import { findMissingTexts } from './checkTexts.ts';
import { runTool } from './runTool.ts';

const tool =
  (...command: string[]) =>
  async () => {
    const { code, output } = await runTool(command);
    return code === 0 ? '' : output.trim() || `${command[0]} ended with ${code}`;
  };

/** Each answers what is wrong, or nothing. */
const checks: Record<string, () => Promise<string>> = {
  'types, phones': tool('typescript:tsc', '-p', 'tsconfig.json'),
  'types, web': tool('typescript:tsc', '-p', 'tsconfig.web.json'),
  lint: tool('oxlint', '-c', 'oxlint.config.mjs'),
  // Only what has changed since the last run is read again.
  format: tool(
    'prettier',
    '--check',
    '--log-level=warn',
    '--cache',
    '--cache-strategy=content',
    '--cache-location=.local/prettier',
    '.',
  ),
  texts: async () => findMissingTexts().join('\n'),
  names: async () => findLikeNames().join('\n'),
  colours: async () => findColourLiterals().join('\n'),
};

/** Runs them side by side and answers the names of those that found something. */
export async function runChecks() {
  const failed: string[] = [];
  await Promise.all(
    Object.entries(checks).map(async ([name, check]) => {
      const found = await check();
      console.log(found ? `✗ ${name}\n${found.replace(/^/gm, '  ')}\n` : `✓ ${name}`);
      if (found) failed.push(name);
    }),
  );
  return failed;
}
