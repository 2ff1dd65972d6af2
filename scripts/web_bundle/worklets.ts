import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { resolve } from 'node:path';
import { transformAsync } from '@babel/core';
import type { Plugin } from 'rolldown';

const load = createRequire(resolve('package.json'));
const withoutTypes = load.resolve('@babel/plugin-transform-typescript');
/** The native half of every worklet is dead weight in a browser. */
const withWorklets = [load.resolve('react-native-worklets/plugin'), { omitNativeOnlyData: true }];
const { version } = load('react-native-worklets/package.json');

/** Most of the work of a build, and nearly always the same: what came out is kept. */
const kept = 'node_modules/.cache/worklets';

/** Functions that animations and gestures run note for themselves what they use from outside. */
export const worklets = (): Plugin => ({
  name: 'worklets',
  transform: {
    filter: {
      id: /\.(jsx?|mjs|tsx?)$/,
      code: /['"]worklet['"]|react-native-(reanimated|worklets|gesture-handler|sortables)/,
    },
    async handler(source, id) {
      const options = {
        filename: id,
        envName: 'production',
        babelrc: false,
        configFile: false,
        parserOpts: { plugins: ['jsx' as const] },
        plugins: /\.tsx?$/.test(id)
          ? [[withoutTypes, { isTSX: id.endsWith('x') }], withWorklets]
          : [withWorklets],
      };
      const key = createHash('sha256').update(JSON.stringify([version, options, source]));
      const file = `${kept}/${key.digest('hex')}`;
      if (existsSync(file)) return { code: readFileSync(file, 'utf8') };
      const result = await transformAsync(source, options);
      const code = result?.code ?? source;
      mkdirSync(kept, { recursive: true });
      writeFileSync(file, code);
      return { code };
    },
  },
});
