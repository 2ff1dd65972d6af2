import type { Plugin } from 'vite';

const isModule = /^(import|export)\b/m;
const required = /\brequire\('(react-native-[^']+|\.\/ImportMetaRegistry)'\)/g;

/**
 * Some packages ask for others by `require` in the middle of a module. Whatever such a package needs, most
 * of react-native-web among it, would then arrive whole and start function by function.
 */
export const imports = (): Plugin => ({
  name: 'imports',
  transform: {
    filter: { id: /node_modules/, code: required },
    handler(source) {
      if (!isModule.test(source)) return;
      const sources: string[] = [];
      const code = source.replace(required, (_, name: string) => {
        sources.push(name);
        return `required${sources.length}`;
      });
      const lines = sources.map((name, i) => `import * as required${i + 1} from '${name}';`);
      return { code: `${lines.join('')}${code}` };
    },
  },
});
