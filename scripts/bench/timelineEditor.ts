import type { Browser, Page } from '@playwright/test';
import { composeVideo } from '../../backend/video_editor/demo/composeVideo.ts';
import { film, text } from '../../backend/video_editor/demo/demoItems.ts';
import type { LocalBackend } from '../../e2e/harness/LocalBackend.ts';
import type { TimelineItem, TimelineVideo } from '../../src/data/video_editor/timelineVideoRecords';
import type { VideoEditorState } from '../../src/data/video_editor/videoEditorState';
import { median } from './median.ts';
import { watchFrames } from './watchFrames.ts';

/** What a running app publishes for tools. */
declare function getStore(): {
  getState(): { videoEditor: VideoEditorState };
  dispatch(action: { type: string; payload?: unknown }): void;
};

const LAYERS = 20;
const PER_LAYER = 100;
/** The editor is offered to this browser only. */
const userAgent =
  'Mozilla/5.0 (X11; Linux x64) AppleWebKit/537.36 (KHTML, like Gecko) Chrome/140.0.0.0 Safari/537.36';

/** The timeline editor as a creator comes to it, with a new video. */
async function openEditor(browser: Browser, server: LocalBackend) {
  const context = await browser.newContext({ viewport: { width: 1440, height: 900 }, userAgent });
  const page = await context.newPage();
  await page.addInitScript('globalThis.__name = value => value');
  const token = await server.signIn('ana@acme.test');
  await page.goto(`${server.url}/?token=${token}&action=createVesk`);
  await page.getByTestId('CreateVeskInfo-continue-btn').click();
  await page.getByTestId('createIntroButtons-video-btn').first().click();
  await page.getByTestId('video-editor').waitFor();
  return { page, tools: await context.newCDPSession(page), close: () => context.close() };
}

/** Until its clips can be taken hold of and the canvas shows it, in ms; then until its media are there. */
const openVideo = (page: Page, videoId: string) =>
  page.evaluate(async id => {
    const begin = performance.now();
    const until = async (isSo: () => unknown) => {
      while (!isSo()) await new Promise(requestAnimationFrame);
      return performance.now() - begin;
    };
    getStore().dispatch({ type: 'VIDEO_EDITOR/loadVideo', payload: { videoId: id } });
    const usableMs = await until(
      () => document.querySelector('.tl-clip') && document.querySelector('[data-item-id]'),
    );
    await until(() => !getStore().getState().videoEditor.video.isLoading);
    return usableMs;
  }, videoId);

/** Three films over each other, and ten texts on them. */
const busyFilm = {
  id: 'busy',
  layers: [
    ...(['tour', 'forest', 'drive'] as const).map((name, index) => [
      film(name, [0, 8], { x: 300 + index * 240, y: 400 + index * 500, width: 500, height: 800 }),
    ]),
    ...Array.from({ length: 10 }, (_, index) => [
      text(`Line ${index}`, [0, 8], { y: index * 180 }),
    ]),
  ],
};

/** Layers full of short texts and shapes, without a gap. */
function longVideo(): Pick<TimelineVideo, 'config'> {
  const itemsMap: Record<string, TimelineItem> = {};
  const timelineLayers = Array.from({ length: LAYERS }, (_, layer) => ({
    id: `layer${layer}`,
    timeline: Array.from({ length: PER_LAYER }, (__, index) => {
      const id = `item${layer}-${index}`;
      const type = layer % 2 ? 'text' : 'shape';
      const look = { text: `${index}`, x: 100 + layer * 40, y: 100 + layer * 80, width: 200 };
      itemsMap[id] = { id, type, start: index * 6, end: index * 6 + 5, ...look };
      return id;
    }),
  }));
  const resolution = { width: 1080, height: 1920 };
  return { config: { timelineLayers, itemsMap, resolution, duration: PER_LAYER * 6 } };
}

/** A clip is taken over all layers, up and down again. */
async function dragThroughLayers(page: Page) {
  const clip = page.getByTestId('clip-item19-1');
  const { x, y } = (await clip.boundingBox())!;
  await page.mouse.move(x + 12, y + 12);
  await page.mouse.down();
  const bottom = 880;
  for (let step = 0; step < 240; step++) {
    const down = Math.abs(((step / 60) % 2) - 1);
    await page.mouse.move(x + 12 + step * 3, bottom - down * (bottom - y));
  }
  await page.mouse.up();
}

/** From a key to the frame that shows what it did, in ms. */
const pressKey = (page: Page, key: { code: string; ctrlKey?: boolean }) =>
  page.evaluate(async keys => {
    const begin = performance.now();
    document.body.dispatchEvent(
      new KeyboardEvent('keydown', { bubbles: true, cancelable: true, ...keys }),
    );
    await new Promise(requestAnimationFrame);
    // Behind the drawing of that frame.
    await new Promise(resolve => {
      const { port1, port2 } = new MessageChannel();
      port1.onmessage = resolve;
      port2.postMessage(null);
    });
    return performance.now() - begin;
  }, key);

const KEY_ROUNDS = 5;

/** The median of some rounds, each key pressed when the work of the one before is over. */
async function measureKeys(page: Page) {
  const rounds = { split: [] as number[], undo: [] as number[], remove: [] as number[] };
  const rest = () => page.waitForTimeout(500);
  for (let round = 0; round < KEY_ROUNDS; round++) {
    await page.getByTestId('clip-item19-3').click();
    await page.evaluate(() =>
      getStore().dispatch({ type: 'VIDEO_EDITOR/setCurrentSeconds', payload: 20 }),
    );
    await rest();
    rounds.split.push(await pressKey(page, { code: 'KeyS' }));
    await rest();
    rounds.undo.push(await pressKey(page, { code: 'KeyZ', ctrlKey: true }));
    await rest();
    rounds.remove.push(await pressKey(page, { code: 'Delete' }));
    await pressKey(page, { code: 'KeyZ', ctrlKey: true });
  }
  return { split: median(rounds.split), undo: median(rounds.undo), remove: median(rounds.remove) };
}

export async function measureTimelineEditor(browser: Browser, server: LocalBackend) {
  await server.reset('demo');
  const { videos } = await server.state();
  const sizeOf = ({ config }: Record<string, unknown>) =>
    Object.keys((config as TimelineVideo['config']).itemsMap).length;
  const ids = Object.keys(videos).sort((a, b) => sizeOf(videos[b]) - sizeOf(videos[a]));
  const { orgId, creatorId } = videos[ids[0]];
  const owned = { orgId, creatorId, usedIn: [] };
  const long = { ...longVideo(), ...owned };
  const busy = { ...composeVideo(busyFilm, Number(orgId)), ...owned };
  await server.changeState({ videos: { long, busy } });

  const { page, tools, close } = await openEditor(browser, server);
  const heapBytes = async () => {
    for (let round = 0; round < 2; round++) await tools.send('HeapProfiler.collectGarbage');
    return (await tools.send('Runtime.getHeapUsage')).usedSize;
  };
  const openMs = await openVideo(page, ids[0]);

  // What it works itself: waiting for the drawing, which has no graphics card here, doesn't count.
  await tools.send('Performance.enable', { timeDomain: 'threadTicks' });
  const workedSeconds = async () => {
    const { metrics } = await tools.send('Performance.getMetrics');
    return metrics.find(({ name }) => name === 'TaskDuration')!.value;
  };
  const getShareOfWork = async (seconds: number) => {
    const before = await workedSeconds();
    await page.waitForTimeout(seconds * 1000);
    return ((await workedSeconds()) - before) / seconds;
  };
  await openVideo(page, 'busy');
  // The clips' pictures are drawn.
  while ((await getShareOfWork(1)) > 0.03);
  await page.getByTestId('play').click();
  await page.waitForTimeout(1000);
  const playing = await getShareOfWork(5);
  await page.getByTestId('play').click();

  const memory: number[] = [];
  for (let round = 0; round < 10; round++) {
    await openVideo(page, ids[round % 2]);
    await page.waitForTimeout(500);
    if (round === 1 || round === 9) memory.push(await heapBytes());
  }

  await openVideo(page, 'long');
  await page.evaluate(() => {
    getStore().dispatch({ type: 'VIDEO_EDITOR/setTimelineScale', payload: 25 });
    getStore().dispatch({ type: 'VIDEO_EDITOR/setTimelineHeight', payload: 480 });
  });
  await page.waitForTimeout(1000);
  const rest = await watchFrames(page, '.tl-clip', () => page.waitForTimeout(3000));
  const drag = await watchFrames(page, '.tl-clip', () => dragThroughLayers(page));
  const keys = await measureKeys(page);
  await close();
  return { openMs, playing, rest, drag, keys, memory };
}
