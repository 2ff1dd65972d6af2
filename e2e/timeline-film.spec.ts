import type { Page } from '@playwright/test';
import type { TimelineItem } from '@/data/video_editor/timelineVideoRecords';
import { composeVideo } from '../backend/video_editor/demo/composeVideo';
import { compare, readPictures } from './harness/comparePictures';
import { EXAMPLE_S, exampleFilm, examples } from './harness/exampleFilm';
import { expect, test } from './test';

test.use({ viewport: { width: 1440, height: 1000 } });
test.skip(({ os }) => os !== 'web', 'the editor is part of the web app');

const FRAMES_PER_S = 30;
/** Of each example: one at which the clips in it stand between two of theirs. */
const FRAME = 3;
/** In percent of a picture. */
const SAME = 0.15;

test('the film shows what the editor showed', async ({ app, backend, page, problems }) => {
  // The server draws a whole film, on a busy machine beside other work.
  test.slow();
  // A card of the demo has lost its cover.
  problems.expect(/no-longer-there/);
  const video = { orgId: 12, creatorId: 101, usedIn: [], ...composeVideo(exampleFilm, 12) };
  await backend.changeState({ videos: { [exampleFilm.id]: video } });
  const openEditor = async () => {
    await app.signIn('ana@acme.test', { action: 'createVesk' });
    await page.getByTestId('CreateVeskInfo-continue-btn').click();
    await page.getByText('Video drafts').click();
    // The newest.
    await page.getByTestId('draft-card').first().getByRole('button').first().click();
  };
  const token = await backend.signIn('ana@acme.test');
  const [film] = await Promise.all([
    exportFilm(page, video, token).then(readPictures),
    openEditor(),
  ]);

  await expect(page.getByTestId('editor-frame')).toBeVisible();
  // What the pointer is over has a line around it.
  await page.mouse.move(0, 0);

  const names = Object.keys(examples);
  /** Gives what tells how far canvas and film are apart there. */
  const showExample = async (name: string) => {
    const frame = names.indexOf(name) * EXAMPLE_S * FRAMES_PER_S + FRAME;
    await run(page, 'setCurrentSeconds', frame / FRAMES_PER_S);
    await run(page, 'updateCanvas');
    const canvas = page.getByTestId('editor-frame');
    return async () => {
      const [shown] = await readPictures(await canvas.screenshot());
      return compare(shown, film[Math.round(frame)]);
    };
  };
  for (const name of names) {
    const getDifference = await showExample(name);
    await expect.poll(getDifference, { message: name }).toBeLessThan(SAME);
  }

  // The comparison is worth something: it sees each of these small changes.
  const changes: [example: string, item: string, change: Partial<TimelineItem>][] = [
    ['the order of layers', '1-0', { x: 552 }],
    ['the order of layers', '1-0', { width: 625 }],
    ['the order of layers', '1-0', { rotation: 3 }],
    ['the order of layers', '1-0', { fill: '#22a05e' }],
    ['fonts', '2-0', { fontWeight: 700 }],
    ['fonts', '6-0', { fontFamily: 'Comfortaa' }],
    ['a film from its eighth second on', '0-0', { trimStart: 8.5 }],
  ];
  for (const [example, item, change] of changes) {
    const id = `${exampleFilm.id}-0-${names.indexOf(example)}-${item}`;
    const getDifference = await showExample(example);
    await expect.poll(getDifference).toBeLessThan(SAME);
    await run(page, 'updateTimelineItem', { id, ...change });
    const message = `${example}: ${JSON.stringify(change)}`;
    await expect.poll(getDifference, { message }).toBeGreaterThan(SAME);
    await run(page, 'updateTimelineItemInItemsMap', video.config.itemsMap[id]);
  }
});

async function exportFilm(page: Page, video: object, token: string) {
  const api = page.request;
  const headers = { authorization: `Bearer ${token}` };
  const slot = { filename: 'film.mp4', organization: 12 };
  const opened = await api.post('/api/s3_upload_url/', { headers, data: slot });
  const { fields, task_id: taskId } = await opened.json();
  const storage = { type: 's3', key: fields.key, taskId };
  const path = '/api/common_services/content/exported_video';
  const asked = await api.post(path, { data: { exportedVideo: { ...video, storage }, token } });
  const { id } = (await asked.json()).exportedVideo;
  const status = async () =>
    (await (await api.get(`${path}/${id}`, { headers })).json()).exportedVideo.exportStatus;
  await expect.poll(status, { timeout: 300_000 }).toBe('DONE');
  return (await api.get(`/files/storage/${fields.key}`)).body();
}

const run = (page: Page, type: string, payload?: unknown) =>
  page.evaluate(
    action => {
      const { getStore } = window as unknown as { getStore(): { dispatch(action: object): void } };
      getStore().dispatch(action);
    },
    { type: `VIDEO_EDITOR/${type}`, payload },
  );
