import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { resolve } from 'node:path';
import { transformAsync } from '@babel/core';
import type { Plugin } from 'vite';

const load = createRequire(resolve('package.json'));
const { version } = load('react-native-worklets/package.json');

/** Made anew for each file, as the plugins write into their settings. */
const optionsFor = (filename: string) => ({
  filename,
  envName: 'production',
  babelrc: false,
  configFile: false,
  parserOpts: { plugins: ['jsx' as const] },
  plugins: [
    ...(/\.tsx?$/.test(filename)
      ? [[load.resolve('@babel/plugin-transform-typescript'), { isTSX: filename.endsWith('x') }]]
      : []),
    // The native half of every worklet is dead weight in a browser.
    [load.resolve('react-native-worklets/plugin'), { omitNativeOnlyData: true }],
  ],
});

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
      const options = optionsFor(id);
      const key = createHash('sha256').update(JSON.stringify([version, options, source]));
      const file = `${kept}/${key.digest('hex')}`;
      if (existsSync(file)) return { code: readFileSync(file, 'utf8') };
      const result = await transformAsync(source, options);
      const code = result?.code ?? source;
      mkdirSync(kept, { recursive: true });
      // Another build may read it meanwhile.
      writeFileSync(`${file}.${process.pid}`, code);
      renameSync(`${file}.${process.pid}`, file);
      return { code };
    },
  },
});
