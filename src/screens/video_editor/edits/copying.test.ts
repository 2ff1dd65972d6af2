import { expect, jest, test } from '@jest/globals';
import { getNewVideoData } from '@/data/video_editor/model/getNewVideoData';
import { videoEditorSaga } from '@/data/video_editor/videoEditorSaga';
import { videoConfigSeletor } from '@/data/video_editor/videoEditorSelectors';
import {
  addUndo,
  setCurrentSeconds,
  setVideo,
  updateAcceptTypesForTimelineLayersInConfig,
} from '@/data/video_editor/videoEditorSlice';
import { linesOf, timelineOf } from '@/test/timelineVideo';
import { withCreator } from '@/test/withCreator';
import { copySelected, duplicateSelected, paste } from './copying';
import { stepBack } from './history';
import { getSelection, select } from './selection';

jest.mock('@/core/tracking/consoleLines');

const on = withCreator(videoEditorSaga);

test.each([
  ['duplicated', ['a 0-4, b 4-6', 't 1-5, copy 6-10', 'copy 5-9'], duplicateSelected],
  [
    'pasted at the playhead',
    ['a 0-4, b 4-6', 't 1-5', 'copy 2-6', 'copy 3-7'],
    (store: typeof on.app) => {
      copySelected(store);
      paste(store);
    },
  ],
])('several clips are %s together, in one step', (_name, expected, copy) => {
  const config = timelineOf(['a 0-4, b 4-6', 't:text 1-5']);
  on.dispatch(setVideo({ ...getNewVideoData(), config }));
  on.dispatch(updateAcceptTypesForTimelineLayersInConfig({ config }));
  on.dispatch(addUndo({}));
  on.dispatch(setCurrentSeconds(2));
  // Marked from the top down.
  select(on.app, 't', 'a');
  copy(on.app);
  const copies = getSelection(on.app);
  const names = Object.fromEntries(copies.map(id => [id, 'copy']));
  const lines = () => linesOf(videoConfigSeletor(on.state())!, names);
  expect(copies).toHaveLength(2);
  expect(lines()).toEqual(expected);
  stepBack(on.app);
  expect(lines()).toEqual(['a 0-4, b 4-6', 't 1-5']);
});
