import { readdirSync, readFileSync } from 'node:fs';
import type { Plugin } from 'rolldown';
import { settings } from '../../app.config.ts';

/** The pages of `public`, which are no modules and can't read settings and script names by themselves. */
export const pages = (reloads?: number): Plugin => ({
  name: 'pages',
  buildStart() {
    for (const name of readdirSync('public')) this.addWatchFile(`public/${name}`);
  },
  generateBundle(_options, bundle) {
    const chunks = Object.values(bundle).filter(file => file.type === 'chunk');
    const find = (part: string) => {
      const chunk = chunks.find(({ name }) => name === part);
      if (!chunk) throw new Error(`There is no script "${part}": see the groups in webBundle.ts.`);
      return chunk;
    };
    const script = find('index').fileName;
    const home = find('home');
    const homeScripts = [home.fileName, ...home.imports.filter(name => name !== script)];
    const values = {
      API_HOST: settings.apiHost,
      STATIC_HOST: settings.staticHost,
      ENVIRONMENT: settings.environment,
      SCRIPT: `/${script}`,
      HOME_SCRIPTS: homeScripts.map(name => `/${name}`).join(' '),
    };
    for (const fileName of readdirSync('public')) {
      let source = readFileSync(`public/${fileName}`, 'utf8');
      for (const [name, value] of Object.entries(values)) {
        source = source.replaceAll(`%${name}%`, () => value);
      }
      if (reloads && source.includes(script)) {
        const follow = `new EventSource('http://localhost:${reloads}').onmessage = () => location.reload()`;
        source = source.replace('</body>', () => `<script>${follow}</script></body>`);
      }
      this.emitFile({ type: 'asset', fileName, source });
    }
  },
});
