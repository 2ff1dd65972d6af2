import { readdirSync, readFileSync } from 'node:fs';
import type { Plugin } from 'rolldown';
import { settings } from '../../app.config.ts';

/** The pages of `public`, with the build's settings; "index.html" starts the app. */
export const pages = (reloads?: number): Plugin => ({
  name: 'pages',
  buildStart() {
    for (const name of readdirSync('public')) this.addWatchFile(`public/${name}`);
  },
  generateBundle(_options, bundle) {
    const index = Object.values(bundle).find(file => file.type === 'chunk' && file.isEntry);
    const scripts = [`<script type="module" src="/${index?.fileName}"></script>`];
    if (reloads) {
      const follow = `new EventSource('http://localhost:${reloads}').onmessage = () => location.reload();`;
      scripts.push(`<script>${follow}</script>`);
    }
    for (const name of readdirSync('public')) {
      // They are no modules and can't read the settings by themselves.
      const page = readFileSync(`public/${name}`, 'utf8')
        .replaceAll('%STATIC_HOST%', settings.staticHost)
        .replaceAll('%ENVIRONMENT%', settings.environment);
      const source =
        name === 'index.html'
          ? page.replace('</body>', () => `${scripts.join('\n')}\n</body>`)
          : page;
      this.emitFile({ type: 'asset', fileName: name, source });
    }
  },
});
