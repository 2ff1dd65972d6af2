import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { chromium } from '@playwright/test';
import { runProgram, runTool } from './runTool.ts';

/** The first one has no window to draw, and takes half of the processor's time. */
const names = [
  'chromium-headless-shell',
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
];

/** Ubuntu has one that only says what to install. */
const isProgram = (file: string) => existsSync(file) && spawnSync(file, ['--version']).status === 0;

function onPath() {
  const folders: string[] = (process.env.PATH ?? '').split(delimiter);
  return names.flatMap(name => folders.map(folder => join(folder, name))).find(isProgram);
}

/** The one asked for, one on PATH, or Playwright's own; nothing when there is none. */
export function chromiumInPlace() {
  const asked = process.env.CHROMIUM_PATH;
  if (asked && !existsSync(asked)) {
    throw new Error(`CHROMIUM_PATH is set to ${asked}, but there is no such file.`);
  }
  const found = asked || onPath() || [chromium.executablePath()].find(existsSync);
  // Processes begun by this one needn't look for it again.
  if (found) process.env.CHROMIUM_PATH = found;
  return found;
}

/**
 * How tests and measurements start it. They watch its requests, and for each of them it notes which code
 * asked: functions whose places in the source it doesn't know yet, the whole bundle among them, would be
 * read a second time, which takes a third of a start.
 */
export const chromiumArguments = [
  '--js-flags=--no-enable-lazy-source-positions',
  ...(process.getuid?.() === 0 ? ['--no-sandbox'] : []),
];

/**
 * Journeys end before code that runs often repays being compiled again, which costs them an eighth of the
 * processor's time. Measurements must not use these.
 */
export const journeyArguments = [
  ...chromiumArguments.map(argument => argument.replace(/^--js-flags=/, '$&--no-maglev --no-opt ')),
  // The browser's own test picture and sound stand in for a camera and a microphone.
  '--use-fake-device-for-media-stream',
  '--use-fake-ui-for-media-stream',
];

/** Debian's package; Ubuntu's of the same name only points to its own store. */
async function installPackage() {
  if (process.getuid?.() !== 0 || !existsSync('/etc/debian_version')) return;
  const quiet = { env: { DEBIAN_FRONTEND: 'noninteractive' } };
  await runProgram('apt-get', ['update', '-qq'], quiet);
  await runProgram('apt-get', ['install', '-y', '-qq', 'chromium-headless-shell'], quiet);
}

/** Sees to it that the journeys find a Chromium. */
export async function installChromium() {
  if (chromiumInPlace()) return;
  console.log('Installing Chromium for the browser journeys. This is done once ...');
  await installPackage();
  if (onPath()) return;
  const { output } = await runTool(['@playwright/test:playwright', 'install', 'chromium']);
  if (chromiumInPlace()) return;
  throw new Error(
    `No Chromium was found and none could be installed:\n\n${output.trim()}\n\n` +
      'Install Chromium or Chrome, and set CHROMIUM_PATH to its program if it is not on PATH.',
  );
}
