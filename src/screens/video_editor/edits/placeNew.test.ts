import { expect, jest, test } from '@jest/globals';
import { getNewVideoData } from '@/data/video_editor/model/getNewVideoData';
import { videoEditorSaga } from '@/data/video_editor/videoEditorSaga';
import { videoConfigSeletor } from '@/data/video_editor/videoEditorSelectors';
import {
  setVideo,
  updateAcceptTypesForTimelineLayersInConfig,
} from '@/data/video_editor/videoEditorSlice';
import { linesOf, timelineOf } from '@/test/timelineVideo';
import { withCreator } from '@/test/withCreator';
import { placeNew } from './placeNew';

jest.mock('@/core/tracking/consoleLines');

const on = withCreator(videoEditorSaga);
const film = { type: 'video', width: 1080, height: 1920 } as const;
const photo = { type: 'image', width: 864, height: 1152 } as const;
const logo = { type: 'image', width: 300, height: 200 } as const;

test.each([
  ['a first film below a sign', ['', 's:shape 0-8'], film, ['new 0-8', 's 0-8']],
  ['a photo below a sign', ['a 0-9', 's:shape 0-8'], photo, ['a 0-9', 'new 0-8', 's 0-8']],
  ['a photo above a film', ['s:shape 0-8', 'a 0-9'], photo, ['s 0-8', 'a 0-9', 'new 0-8']],
  ['a logo on top', ['a 0-9', 's:shape 0-8'], logo, ['a 0-9', 's 0-8', 'new 0-8']],
])('%s', (_name, lines, item, expected) => {
  const config = timelineOf(lines);
  on.dispatch(setVideo({ ...getNewVideoData(), config }));
  on.dispatch(updateAcceptTypesForTimelineLayersInConfig({ config }));
  const { id } = placeNew(on.app, item)!;
  expect(linesOf(videoConfigSeletor(on.state())!, { [id]: 'new' })).toEqual(expected);
});
