import { resolve } from 'node:path';
import react from '@vitejs/plugin-react';
import type { InlineConfig, Plugin } from 'vite';
import { requireServices, settings } from '../../app.config.ts';
import { assets } from './assets.ts';
import { imports } from './imports.ts';
import { nothing } from './nothing.ts';
import { pages } from './pages.ts';
import { styles } from './styles.ts';
import { worklets } from './worklets.ts';

/** What moves by Reanimated and gestures, more than all else that later parts share: only questions and quizzes do. */
const moving =
  /react-native-(reanimated|worklets|gesture-handler|sortables)|hammerjs|src.screens.(questions|quizzes)/;

/** Before Vite's own, which would take pictures and JSX for what they are elsewhere. */
const first = (plugin: Plugin): Plugin => ({ ...plugin, enforce: 'pre' });

/**
 * How the web app is bundled: real modules, pictures, fonts and the page. Journeys try components in the
 * gallery; it is a part of its own that nobody else loads.
 */
export function webBundle({ isDev = false, hasGallery = true }): InlineConfig {
  if (settings.apiHost) requireServices();
  const environment = {
    NODE_ENV: isDev ? 'development' : 'production',
    EXPO_OS: 'web',
    EXPO_PUBLIC_GALLERY: hasGallery ? '1' : '',
    APP_MANIFEST: JSON.stringify({ extra: { settings } }),
  };
  /** What each module loads on demand. */
  const loads = new Map<string, readonly string[]>();
  const isLoadedBy =
    (...loaders: string[]) =>
    (id: string) =>
      loaders.some(loader => loads.get(resolve(loader))?.includes(id));

  return {
    configFile: false,
    // Remarks on packages, which we can't mend; errors end the build.
    logLevel: 'error',
    experimental: { bundledDev: true },
    plugins: [
      {
        name: 'loads',
        moduleParsed: module => void loads.set(module.id, module.dynamicallyImportedIds),
      },
      ...[nothing(), assets(), imports(), styles(), worklets()].map(first),
      react(),
      pages(),
    ],
    resolve: {
      mainFields: ['browser', 'module', 'main'],
      conditions: ['browser', 'module', 'import', 'default'],
      extensions: ['.web', ''].flatMap(kind =>
        ['.tsx', '.ts', '.mjs', '.js'].map(type => kind + type),
      ),
      alias: [
        {
          find: /^react-native$/,
          replacement: resolve('node_modules/react-native-web/dist/index.js'),
        },
        { find: /^@\//, replacement: `${resolve('src')}/` },
      ],
    },
    define: {
      __DEV__: String(isDev),
      global: 'globalThis',
      'process.env': '({})',
      ...Object.fromEntries(
        Object.entries(environment).map(([name, value]) => [
          `process.env.${name}`,
          JSON.stringify(value),
        ]),
      ),
      // The page reads them as %API_HOST%.
      'import.meta.env.API_HOST': JSON.stringify(settings.apiHost),
      'import.meta.env.STATIC_HOST': JSON.stringify(settings.staticHost),
      'import.meta.env.ENVIRONMENT': JSON.stringify(settings.environment),
    },
    build: {
      target: 'es2022',
      modulePreload: false,
      assetsInlineLimit: 0,
      rolldownOptions: {
        // Does nothing but what it exports, though it doesn't say so.
        treeshake: { moduleSideEffects: [{ test: /@react-navigation.core/, sideEffects: false }] },
        moduleTypes: { '.js': 'jsx' },
        output: {
          comments: false,
          entryFileNames: 'scripts/[name]-[hash].js',
          chunkFileNames: 'scripts/[name]-[hash].js',
          // Browsers then compile its functions while it still arrives, not one by one when they are called.
          // Of later scripts a screen needs too little: it would wait for all the rest.
          postBanner: ({ isEntry, name }) =>
            isEntry || name === 'home' ? '//# allFunctionsCalledOnLoad' : '',
          codeSplitting: {
            // The app arrives in waves, one file each. A wave takes along all that its modules need and
            // no earlier one has; smaller parts follow with their screens.
            groups: [
              { name: 'index', priority: 5, tags: ['$initial'] },
              // All that the home needs of the forms.
              {
                name: 'fields',
                priority: 4,
                test: /TextInput.index|ui.text.Input|ui.web_view|legalDocuments|chevron-down/,
              },
              {
                name: 'forms',
                priority: 3,
                test: isLoadedBy('src/screens/sign_in/auth_stack/lazyForms.ts'),
              },
              {
                name: 'home',
                priority: 3,
                test: isLoadedBy(
                  'src/root/navigation/lazyNavigation.ts',
                  'src/root/main/lazyMainStack.ts',
                ),
              },
              {
                name: 'late',
                priority: 2,
                test: isLoadedBy(
                  'src/root/main/lateParts.ts',
                  'src/root/bottom_panel_menus/registerMenus.tsx',
                  'src/screens/home/panels/Panels.tsx',
                ),
              },
              {
                name: 'shared',
                priority: 1,
                minShareCount: 2,
                test: (id: string) => !moving.test(id),
              },
              { name: 'moving', priority: 1, minShareCount: 2 },
              // The flows; the home asks for them when it is at rest.
              { name: 'flows', priority: 0, test: /src.root.stacks.flows/ },
            ],
          },
        },
      },
    },
  };
}
