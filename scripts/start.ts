import { buildWeb } from './buildWeb.ts';
import { askedPort } from './freePort.ts';
import { giveUp } from './giveUp.ts';
import { endTogether, runProgram } from './runTool.ts';
import { stateFile } from './stateFile.ts';

endTogether();
const port = await askedPort();
await buildWeb().catch(giveUp);
const { code } = await runProgram(process.execPath, ['--import', 'tsx', 'backend/main.ts'], {
  env: { PORT: String(port), DATA: stateFile() },
  ownsTerminal: true,
});
process.exit(code);
