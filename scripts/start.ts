import { buildWeb } from './buildWeb.ts';
import { askedPort } from './freePort.ts';
import { endTogether, runProgram } from './runTool.ts';
import { stateFile } from './stateFile.ts';

endTogether();
const port = await askedPort();
try {
  await buildWeb();
} catch (error) {
  console.error((error as Error).message);
  process.exit(1);
}
const { code } = await runProgram(process.execPath, ['--import', 'tsx', 'backend/main.ts'], {
  env: { PORT: String(port), DATA: stateFile() },
  ownsTerminal: true,
});
process.exit(code);
