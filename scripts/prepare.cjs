// Needs nothing but Node: it runs before any package is there.
const { spawn } = require('node:child_process');
const { readFileSync } = require('node:fs');
const path = require('node:path');
const { pathToFileURL } = require('node:url');

const root = path.join(__dirname, '..');

/** The lock file is compared with what npm notes in node_modules after a finished installation. */
function isInstalled() {
  const packages = file => JSON.parse(readFileSync(path.join(root, file), 'utf8')).packages;
  try {
    const installed = packages('node_modules/.package-lock.json');
    return Object.entries(packages('package-lock.json')).every(
      ([folder, { version, optional }]) =>
        !folder || optional || installed[folder]?.version === version,
    );
  } catch {
    return false;
  }
}

function install() {
  const npm = process.env.npm_execpath;
  const [command, ...before] = npm ? [process.execPath, npm] : ['npm'];
  const options = { cwd: root, stdio: ['ignore', 'inherit', 'inherit'] };
  return new Promise((resolve, reject) => {
    spawn(command, [...before, 'ci', '--loglevel=error'], options)
      .on('error', reject)
      .on('exit', code => (code === 0 ? resolve() : reject(new Error(`npm ended with ${code}`))));
  });
}

module.exports = async command => {
  process.chdir(root);
  if (!isInstalled()) {
    console.log('Installing the packages. The first time this takes about a minute ...');
    try {
      await install();
    } catch (error) {
      console.error(
        `The packages could not be installed (${error.message}; the reason stands above). ` +
          'Check the connection to the npm registry and run the command again.',
      );
      process.exit(1);
    }
  }
  const { register } = await import('tsx/esm/api');
  register();
  await import(pathToFileURL(path.join(__dirname, `${command}.ts`)).href);
};
