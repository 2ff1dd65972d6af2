const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
// Builds and local state change while the bundler watches; only our own folders are meant.
config.resolver.blockList = ['.local', 'dist', 'test-results'].map(
  folder => new RegExp(`^${path.join(__dirname, folder).replace(/[\\^$.*+?()[\]{}|]/g, '\\$&')}[\\\\/]`),
);

module.exports = config;
