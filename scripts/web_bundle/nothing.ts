import type { Plugin } from 'vite';

const unused = [
  // Expo's way to load parts and to follow its own bundler.
  './async-require',
  '../async-require/setup',
  // Lists that nobody animates; with them comes a whole list of the framework's own.
  './components/AnimatedFlatList',
  './components/AnimatedSectionList',
];

/** Modules of packages that this app has no use for. */
export const nothing = (): Plugin => ({
  name: 'nothing',
  resolveId: source => (unused.includes(source) ? '\0nothing' : undefined),
  load: id => (id === '\0nothing' ? 'export default undefined' : undefined),
});
