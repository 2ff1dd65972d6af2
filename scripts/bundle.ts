import { readdirSync, rmSync, statSync } from 'node:fs';
import { giveUp } from './giveUp.ts';
import { endTogether, runTool } from './runTool.ts';

endTogether();
const folder = '.local/bundles';
rmSync(folder, { recursive: true, force: true });
console.log('Building the Android and the iOS bundle. This takes a minute ...');
const platforms = ['android', 'ios'];
const asked = platforms.flatMap(platform => ['--platform', platform]);
const { code, output } = await runTool(['expo', 'export', ...asked, '--output-dir', folder], {
  env: { CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' },
});
if (code !== 0) giveUp(`The bundles could not be built:\n\n${output.trim()}`);
for (const platform of platforms) {
  const path = `${folder}/_expo/static/js/${platform}`;
  for (const file of readdirSync(path)) {
    console.log(
      `${platform}: ${path}/${file}, ${(statSync(`${path}/${file}`).size / 1e6).toFixed(1)} MB`,
    );
  }
}
