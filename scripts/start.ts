import { networkUrl } from '../backend/server/networkUrl.ts';
import { askedPort } from './freePort.ts';
import { giveUp } from './giveUp.ts';
import { endTogether, runProgram } from './runTool.ts';
import { stateFile } from './stateFile.ts';

endTogether();
const port = await askedPort();
const others = networkUrl(port);
if (others) {
  // What is shared from a page of this machine opens on other devices, too.
  process.env.VESKS_SHARE_SITE ??= others;
  process.env.VESKS_ANY_STORE_URL ??= `${others}/stores/`;
  process.env.VESKS_WEB_APP_URL ??= others;
}
// Begins with reading the settings.
const { buildWeb } = await import('./buildWeb.ts');
await buildWeb().catch(giveUp);
const { code } = await runProgram(process.execPath, ['--import', 'tsx', 'backend/main.ts'], {
  env: { PORT: String(port), DATA: stateFile() },
  ownsTerminal: true,
});
process.exit(code);
