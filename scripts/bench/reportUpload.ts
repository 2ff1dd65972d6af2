import { mkdtempSync, rmSync, truncateSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Browser } from '@playwright/test';
import { LocalBackend } from '../../e2e/harness/LocalBackend.ts';
import { median } from './median.ts';
import { asSeconds, printRow, printTitle } from './printRow.ts';

const RUNS = 3;
/** As large as an intro may be. */
const BYTES = 250 * 1024 ** 2;
const CONFIG = '/staticfiles/vesks-ui/config.json';

/** An intro of 250 MB on its way into the storage: in parts side by side, and in one form. */
export async function reportUpload(browser: Browser, server: LocalBackend) {
  const folder = mkdtempSync(join(tmpdir(), 'vesks-upload-'));
  const film = join(folder, 'film.webm');
  const clip = await fetch(`${server.url}/clips/statistics.webm`);
  writeFileSync(film, Buffer.from(await clip.arrayBuffer()));
  // Players pass over what follows the film.
  truncateSync(film, BYTES);
  const times = { parts: [] as number[], form: [] as number[] };
  for (let run = 0; run < RUNS; run++) {
    times.parts.push(await measure(browser, server, film, true));
    times.form.push(await measure(browser, server, film, false));
  }
  rmSync(folder, { recursive: true });

  const [parts, form] = [median(times.parts), median(times.form)];
  printTitle('250 MB into the storage');
  printRow('in parts', asSeconds(parts));
  printRow('in one form', asSeconds(form));
  printRow('parts against form', (parts / form).toFixed(2), '0.50', '1.00');
}

/** In ms, from the first byte to the last answer. */
async function measure(browser: Browser, server: LocalBackend, film: string, inParts: boolean) {
  await server.reset('empty');
  await server.dropRules();
  if (!inParts) {
    const config = (await (await fetch(server.url + CONFIG)).json()) as { featureFlags: object };
    const featureFlags = { ...config.featureFlags, multiPartUpload: false };
    await server.rule({ path: CONFIG, status: 200, body: { ...config, featureFlags } });
  }
  const page = await browser.newPage();
  const token = await server.signIn('ana@acme.test');
  await page.goto(`${server.url}/?action=createVesk&token=${token}`);
  await page.getByRole('button', { name: 'Let’s start' }).click();
  await page.getByTestId('file-dialog').last().setInputFiles(film);
  await page.getByTestId('tel-your-story-continue-btn').click();
  const end = inParts ? '/api/complete_multi_part_upload/' : '/storage';
  await page.waitForResponse(answer => new URL(answer.url()).pathname === end, {
    timeout: 120_000,
  });
  await page.close();
  const requests = await server.requests();
  const sent = requests.filter(({ path }) => path.startsWith('/storage') || path === end);
  return (
    Math.max(...sent.map(({ at, ms }) => at + (ms ?? 0))) - Math.min(...sent.map(({ at }) => at))
  );
}
