import { readdirSync, rmSync, statSync } from 'node:fs';
import { runExport } from './buildWeb.ts';
import { giveUp } from './giveUp.ts';
import { endTogether } from './runTool.ts';

endTogether();
const folder = '.local/bundles';
rmSync(folder, { recursive: true, force: true });
console.log('Building the Android and the iOS bundle. This takes a minute ...');
const platforms = ['android', 'ios'];
const asked = platforms.flatMap(platform => ['--platform', platform]);
const { code, output } = await runExport([...asked, '--output-dir', folder]);
if (code !== 0) giveUp(`The bundles could not be built:\n\n${output.trim()}`);
for (const platform of platforms) {
  const path = `${folder}/_expo/static/js/${platform}`;
  for (const file of readdirSync(path)) {
    console.log(
      `${platform}: ${path}/${file}, ${(statSync(`${path}/${file}`).size / 1e6).toFixed(1)} MB`,
    );
  }
}
