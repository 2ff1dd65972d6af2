import { askedPort, isFree } from './freePort.ts';
import { endTogether, runTool } from './runTool.ts';
import { stateFile } from './stateFile.ts';

endTogether();
const port = await askedPort();
let bundlerPort = 8081;
while (!(await isFree(bundlerPort))) bundlerPort++;

// The app comes through the backend, so that page and API have one origin as they have when built.
const backend = runTool(['tsx', 'watch', '--clear-screen=false', 'backend/main.ts'], {
  env: {
    PORT: String(port),
    DATA: stateFile(),
    BUNDLER: `http://localhost:${bundlerPort}`,
  },
  isLoud: true,
});
const bundler = runTool(['expo', 'start', '--port', String(bundlerPort)], {
  env: { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', EXPO_PUBLIC_GALLERY: '1' },
  isLoud: true,
});
const { code } = await Promise.race([backend, bundler]);
process.exit(code);
