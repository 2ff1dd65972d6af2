import type { Plugin } from 'vite';

/** What packages import and this app never uses, by the package that asks: source, and what stands in for it. */
const unused: [importer: RegExp, source: RegExp, code: string][] = [
  // Expo's way to load parts and to follow its own bundler.
  [/./, /^(\.\/async-require|\.\.\/async-require\/setup)$/, ''],
  // Lists that nobody animates; with them comes a whole list of the framework's own.
  [/./, /^\.\/components\/Animated(Flat|Section)List$/, 'export default undefined'],
  // Browsers read the transforms of drawings themselves.
  [/react-native-svg/, /^\.\/transform(ToRn)?$/, 'export const parse = undefined'],
  // Screens have no addresses, and draw their own headers.
  [
    /@react-navigation.native/,
    /^\.\/useLinking$/,
    `const none = { then: use => Promise.resolve(use()) };
     export const useLinking = () => ({ getInitialState: () => none })`,
  ],
  ...['getStateFromPath', 'getPathFromState', 'getActionFromState'].map(
    (name): [RegExp, RegExp, string] => [
      /@react-navigation.core/,
      new RegExp(`^\\./${name}(\\.js)?$`),
      `export const ${name} = () => undefined`,
    ],
  ),
  [
    /@react-navigation.stack.*HeaderContainer/,
    /Header(\.js)?$/,
    'export const Header = () => null',
  ],
  // Of a card's colour it is only asked whether it can be seen through, and of its shadow how much.
  [
    /@react-navigation/,
    /^color$/,
    `export default color => ({
       alpha: share => share === undefined
         ? Number(color !== 'transparent')
         : 'color-mix(in srgb, ' + color + ' ' + 100 * share + '%, transparent)',
     })`,
  ],
];

/** Modules of packages that this app has no use for. */
export const nothing = (): Plugin => ({
  name: 'nothing',
  resolveId(source, importer = '') {
    const index = unused.findIndex(([asker, asked]) => asked.test(source) && asker.test(importer));
    return index < 0 ? undefined : `\0nothing ${index}`;
  },
  load: id => (id.startsWith('\0nothing ') ? unused[Number(id.split(' ')[1])][2] : undefined),
});
