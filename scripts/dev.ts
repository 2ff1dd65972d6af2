import { cpSync, rmSync } from 'node:fs';
import { createServer } from 'vite';
import { copyEditorFonts } from './copyEditorFonts.ts';
import { askedPort, isFree } from './freePort.ts';
import { endTogether, runTool } from './runTool.ts';
import { stateFile } from './stateFile.ts';
import { webBundle } from './web_bundle/webBundle.ts';

/** What the pages need beside the app. */
const folder = '.local/dev';
/** All but the app, its modules and their changes, which Vite has. */
const ofBackend = '^/(?!$|[?@]|phone/app|assets/(?!fonts)|__rolldown|bundledDev)';

endTogether();
const port = await askedPort();
let backend = port + 1;
while (!(await isFree(backend))) backend++;

rmSync(folder, { recursive: true, force: true });
cpSync('public', folder, { recursive: true });
cpSync('index.html', `${folder}/index.html`);
copyEditorFonts(folder);

const vite = await createServer({
  ...webBundle({ isDev: true }),
  server: {
    port,
    strictPort: true,
    host: process.env.HOST,
    proxy: { [ofBackend]: `http://localhost:${backend}` },
  },
});
await vite.listen();
const { code } = await runTool(['tsx', 'watch', '--clear-screen=false', 'backend/main.ts'], {
  env: {
    PORT: String(backend),
    APP_URL: process.env.APP_URL ?? `http://localhost:${port}`,
    DATA: stateFile(),
    WEB_BUILD: folder,
  },
  isLoud: true,
});
process.exit(code);
