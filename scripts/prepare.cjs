// Needs nothing but Node: it runs before any package is there.
const { spawn } = require('node:child_process');
const { existsSync, readFileSync } = require('node:fs');
const path = require('node:path');
const { pathToFileURL } = require('node:url');

const root = path.join(__dirname, '..');

/**
 * The lock file is compared with what npm notes in node_modules after a finished installation, and with what is
 * there: an "npm ci" that was broken off before goes on for a minute, and then empties the folder.
 */
function isInstalled() {
  const packages = file => JSON.parse(readFileSync(path.join(root, file), 'utf8')).packages;
  try {
    const installed = packages('node_modules/.package-lock.json');
    return Object.entries(packages('package-lock.json')).every(
      ([folder, { version, optional }]) =>
        !folder ||
        optional ||
        (installed[folder]?.version === version &&
          existsSync(path.join(root, folder, 'package.json'))),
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
    const npmCi = spawn(command, [...before, 'ci', '--include=dev', '--loglevel=error'], options);
    // Asked politely, it goes on for a minute and then empties the folder, under the next installation too.
    const stop = () => {
      npmCi.kill('SIGKILL');
      process.exit(1);
    };
    const signals = ['SIGINT', 'SIGTERM', 'SIGHUP'];
    for (const signal of signals) process.on(signal, stop);
    npmCi.on('error', reject).on('exit', code => {
      for (const signal of signals) process.off(signal, stop);
      if (code === 0) resolve();
      else reject(new Error(`npm ended with ${code}`));
    });
  });
}

module.exports = async command => {
  process.chdir(root);
  // Tests and measurements are made with the local backend, whatever services the app has otherwise.
  const isTest = ['test', 'check', 'bench'].includes(command);
  if (!isTest && existsSync('.env')) process.loadEnvFile();
  if (!isInstalled()) {
    console.log('Installing the packages. The first time this takes about a minute ...');
    try {
      await install();
      if (!isInstalled()) await install();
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
