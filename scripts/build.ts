import { rmSync } from 'node:fs';
import { requireServices, settings } from '../app.config.ts';
import { makeWeb } from './buildWeb.ts';
import { giveUp } from './giveUp.ts';
import { endTogether, runProgram } from './runTool.ts';

const folder = 'dist';
/** A service can do without these. */
const others = [
  'STATIC_HOST',
  'MARKETING_SITE',
  'TERMS_URL',
  'PRIVACY_URL',
  'ANY_STORE_URL',
  'APP_STORE_URL',
  'PLAY_STORE_URL',
  'IP_INFO_HOST',
  'STOCK_PHOTOS_HOST',
  'CLOUD_ASSETS_HOST',
  'GOOGLE_SLIDES_GUIDE',
];

endTogether();
try {
  requireServices();
  console.log('Building the web app and its static files. This takes a minute ...');
  await makeWeb(folder, async draft => {
    // The frame around the phone app, which only the local backend serves.
    rmSync(`${draft}/phone.html`);
    const write = ['--import', 'tsx', 'backend/writeStaticFiles.ts', draft, settings.staticHost];
    const { code, output } = await runProgram(process.execPath, write);
    if (code !== 0) throw new Error(`The static files could not be made:\n\n${output.trim()}`);
  });
} catch (error) {
  giveUp(error);
}
const unset = others.map(name => `VESKS_${name}`).filter(name => !process.env[name]);
if (unset.length > 0)
  console.log(`Not set, so looked for on the web app's own host: ${unset.join(', ')}`);
console.log(`\nready ${folder}/`);
process.exit(0);
