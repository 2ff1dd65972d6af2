import { rmSync } from 'node:fs';
import { createServer, type ServerResponse } from 'node:http';
import { watch } from 'rolldown';
import { copyEditorFonts } from './copyEditorFonts.ts';
import { askedPort, isFree } from './freePort.ts';
import { endTogether, runTool } from './runTool.ts';
import { stateFile } from './stateFile.ts';
import { webBundle } from './web_bundle/webBundle.ts';

const folder = '.local/dev';

endTogether();
const port = await askedPort();
let reloads = port + 1;
while (!(await isFree(reloads))) reloads++;

/** Open pages: each is told when there is a new build, and loads it. */
const pages = new Set<ServerResponse>();
createServer((request, page) => {
  page.writeHead(200, { 'content-type': 'text/event-stream', 'access-control-allow-origin': '*' });
  page.flushHeaders();
  pages.add(page);
  request.on('close', () => pages.delete(page));
}).listen(reloads, 'localhost');

rmSync(folder, { recursive: true, force: true });
const watcher = watch(webBundle(folder, { reloads, hasGallery: true }));
const firstBuild = new Promise<void>(resolve => {
  watcher.on('event', async event => {
    if (event.code === 'BUNDLE_END') {
      console.log(`The web app is built (${(event.duration / 1000).toFixed(1)} s).`);
      await event.result.close();
      for (const page of pages) page.write('data: built\n\n');
      resolve();
    } else if (event.code === 'ERROR') {
      console.error(`The web app could not be built:\n\n${event.error.message}\n`);
      await event.result?.close();
    }
  });
});

await firstBuild;
copyEditorFonts(folder);
const { code } = await runTool(['tsx', 'watch', '--clear-screen=false', 'backend/main.ts'], {
  env: { PORT: String(port), DATA: stateFile(), WEB_BUILD: folder },
  isLoud: true,
});
process.exit(code);
