const { createHash } = require('node:crypto');
const { readFileSync } = require('node:fs');
const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
// Builds and local state change while the bundler watches; only our own folders are meant.
config.resolver.blockList = ['.local', 'dist', 'test-results'].map(
  folder =>
    new RegExp(`^${path.join(__dirname, folder).replace(/[\\^$.*+?()[\]{}|]/g, '\\$&')}[\\\\/]`),
);

// A module is read when it is first used: the start needs half of them.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

// Settings are written into each file as it is transformed: with others the kept files are wrong.
const settings = Object.entries(process.env)
  .filter(([name]) => /^(VESKS_|EXPO_PUBLIC_(?!PROJECT_ROOT))/.test(name))
  .sort();
config.cacheVersion = createHash('sha256')
  .update(JSON.stringify(settings))
  .update(readFileSync(path.join(__dirname, 'app.config.ts')))
  .digest('hex');

module.exports = config;
