import { beforeEach, expect, jest, test } from '@jest/globals';
import type { AxiosResponse } from 'axios';
import { readPlan } from '../../../backend/processing/processingPlan';
import { NEXT_PLAN, startProcessing } from '../../../backend/processing/tasks';
import { ESectionType } from '@/data/content/records/veskRecords';
import type { TimelineVideo } from '@/data/video_editor/timelineVideoRecords';
import { hurryPauses } from '@/test/hurryPauses';
import { until } from '@/test/startTestApp';
import { withCreator } from '@/test/withCreator';
import { webVideoExport } from '@/data/video_editor/videoEditorActions';
import { setVideo } from '@/data/video_editor/videoEditorSlice';
import * as services from '@/data/video_editor/videoServices';
import { introVideoSagaWatcher } from './pipeline/introVideoSagaWatcher';

jest.mock('@/core/tracking/consoleLines');
jest.mock('@/core/navigation/currentRoutes', () => ({ getCurrentRoutes: () => [] }));
jest.mock('@/data/video_editor/videoServices');

const on = withCreator(introVideoSagaWatcher);
const { dispatch, state } = on;
const status = () => state().createVesk.introMediaProcessingStatus;
hurryPauses();

const item = (id: string, type: string, more: object = {}) => ({
  [id]: { id, type, start: 0, end: 4, ...more },
});
const video = {
  id: 'v1',
  config: {
    duration: 4,
    resolution: { width: 1080, height: 1920 },
    timelineLayers: [{ id: 'l1', timeline: ['clip', 'group', 'waiting'] }],
    itemsMap: {
      ...item('clip', 'video', { cloudAssetId: 'a1' }),
      ...item('group', 'group', { timelineLayers: [{ id: 'l2', timeline: ['text'] }] }),
      ...item('text', 'text'),
      ...item('waiting', 'image'),
      ...item('removed', 'video', { cloudAssetId: 'a2' }),
    },
  },
  assetIds: [],
  usedIn: [],
  isDraft: true,
} as unknown as TimelineVideo;

const answer = (exportedVideo: object) =>
  ({ data: { exportedVideo } }) as AxiosResponse<{ exportedVideo: services.ExportedVideo }>;
const render = jest.mocked(services.getExportedVideoService);
const order = jest.mocked(services.createExportedVideoService);

beforeEach(() => {
  const done = [[0, 'done']];
  const plan = readPlan({ original: done, speech_enhancement: done, subtitles: done });
  on.backend.store.processingPlans.put(NEXT_PLAN, plan);
  order.mockResolvedValue(answer({ id: 'e1' }));
  jest.mocked(services.updateVideoService).mockResolvedValue({} as AxiosResponse);
  dispatch(setVideo(video));
});

test('a timeline video is rendered into the intro, through a refused order and failed questions', async () => {
  order.mockRejectedValueOnce(new Error('Network Error'));
  render.mockRejectedValueOnce(new Error('Network Error'));
  render.mockResolvedValueOnce(answer({ exportStatus: 'PENDING' }));
  render.mockImplementation(async () => {
    const { taskId } = order.mock.calls[0][0].exportedVideo.storage;
    const file = { address: '/film.mp4', width: 1080, height: 1920, duration: 4 };
    startProcessing(taskId, 'video', file, on.backend.store);
    return answer({ exportStatus: 'DONE' });
  });
  dispatch(webVideoExport());
  await until(() => status().all === 'SUCCESS');

  const [vesk] = on.backend.store.vesks.all();
  const [{ exportedVideo: ordered }] = order.mock.lastCall!;
  const intro = vesk.vesk_sections.find(({ type }) => type === ESectionType.INTRO);
  expect(intro?.task_id).toBe(ordered.storage.taskId);
  expect(ordered).toMatchObject({
    assetIds: ['a1'],
    usedIn: [{ type: 'VESK_INTRO', id: vesk.id }],
  });
  expect(Object.keys(ordered.config.itemsMap)).toEqual(['clip', 'group', 'text']);
  expect(services.updateVideoService).toHaveBeenCalledTimes(1);
});

test.each([
  ['that can’t be rendered', () => render.mockResolvedValue(answer({ exportStatus: 'FAILED' }))],
  ['that is not there', () => dispatch(setVideo(null))],
])('nobody waits for a video %s', async (_, spoil) => {
  spoil();
  dispatch(webVideoExport());
  await until(() => status().all === 'ERROR');
  expect(state().appModals.modalStack).toHaveLength(1);
});
