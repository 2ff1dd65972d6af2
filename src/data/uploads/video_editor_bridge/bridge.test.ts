/*
 * Tries the bridge to the native video editor with a fake editor module and a core that merely
 * records what is dispatched. No reducer runs, so the tests read the open flag, the tracked events
 * and the remembered drafts out of the recorded actions. The setup before each test empties that
 * record and the answers of the fakes, so that no test sees what another one left.
 */
import { beforeEach, expect, jest, test } from '@jest/globals';
import type { Action } from '@reduxjs/toolkit';
import {
  setBanubaDraftIds,
  setIsVideoEditorOpen,
  trackEvent,
} from '@/core/activity/appActivitySlice';
import { connectCore } from '@/core/host/host';
import * as os from '@/platform/os';
import {
  setVideoEditorModule,
  type VideoEditorModule,
} from '@/platform/video_editor/videoEditorModule';
import { tellFailure } from '@/ui/toasts/tellFailure';
import { exportVideo } from './exportVideo';
import { getDrafts } from './getDrafts';
import { openVideoEditor, openVideoEditorWithDraft } from './openVideoEditor';
import { EExportType } from './videoEditorRecords';

jest.mock('@/platform/permissions/askToReadStorage');
jest.mock('@/ui/toasts/tellFailure');

const editor = {
  openVideoEditor: jest.fn<VideoEditorModule['openVideoEditor']>(),
  openVideoEditorWithDraft: jest.fn<VideoEditorModule['openVideoEditorWithDraft']>(),
  getDrafts: jest.fn<VideoEditorModule['getDrafts']>(),
  exportAudio: jest.fn<VideoEditorModule['exportAudio']>(),
  exportVideo: jest.fn<VideoEditorModule['exportVideo']>(),
};
let dispatched: Action[] = [];

beforeEach(() => {
  jest.resetAllMocks();
  // Resetting drops the answers given to the fakes; restoring also undoes replaceProperty, without
  // which IS_IOS would stay true after the iPhone test.
  jest.restoreAllMocks();
  dispatched = [];
  setVideoEditorModule(editor);
  const dispatch = (action: Action) => void dispatched.push(action);
  connectCore({ getState: () => ({}), getIdentity: jest.fn<never>(), dispatch });
});

/**
 * The last such action decides, as it would in a store; undefined when none was dispatched.
 */
const isOpen = () => dispatched.filter(setIsVideoEditorOpen.match).at(-1)?.payload;
const closeEvents = () => dispatched.filter(trackEvent.match).map(({ payload }) => payload);
/**
 * A string, since the editor hands its statistics over as JSON text that the bridge has to parse.
 */
const analytics = JSON.stringify({
  export_success: true,
  video_count: 1,
  sources: { camera: 1, gallery: 0 },
  video_resolutions: ['720x1280', '1080x1920'],
  video_duration: 12.5,
});

test('an editor that was left gives nothing, without a complaint', async () => {
  editor.openVideoEditor.mockResolvedValue(null);
  expect(await openVideoEditor()).toBeNull();
  expect(editor.openVideoEditor).toHaveBeenCalledWith('camera', [], 'VIDEO_SYNCHRONOUS');
  expect(isOpen()).toBe(false);
  expect(tellFailure).not.toHaveBeenCalled();
});

// The first case rejects outright; the second answers normally, and its '{' fails only when it is
// parsed.
test.each([
  ['it crashes', () => Promise.reject(new Error('out of memory'))],
  ['its statistics are no JSON', () => Promise.resolve({ analytics: '{' })],
])('a failed editor is told and gives nothing: %s', async (_, answer) => {
  editor.openVideoEditorWithDraft.mockImplementation(answer);
  expect(await openVideoEditorWithDraft({ sequenceId: 'a1' })).toBeNull();
  expect(isOpen()).toBe(false);
  expect(tellFailure).toHaveBeenCalledTimes(1);
});

test('a finished video comes with an address that players take, and its statistics', async () => {
  editor.openVideoEditor.mockResolvedValue({ videoUri: '/data/clip.mp4', analytics });
  expect(await openVideoEditor()).toMatchObject({
    videoUri: 'file:///data/clip.mp4',
    audioUri: null,
    analytics: { video_duration: 12.5 },
  });
  expect(closeEvents()).toMatchObject([
    {
      event: 'video_editor_close',
      props: {
        with_video_uri: true,
        ve_video_sources: 2,
        ve_camera_used: true,
        ve_gallery_used: false,
        ve_video_resolutions: '720x1280,1080x1920',
      },
    },
  ]);
});

test('on iPhones the editor counts as open until its export has ended', async () => {
  jest.replaceProperty(os, 'IS_IOS', true);
  editor.openVideoEditor.mockResolvedValue({ analytics });
  const { ASYNCHRONOUS } = EExportType;
  expect(await openVideoEditor({ exportType: ASYNCHRONOUS })).toMatchObject({ videoUri: null });
  // The answer holds no video yet, so the flag stays true until exportVideo clears it, which it
  // does even when the export fails.
  expect(isOpen()).toBe(true);
  editor.exportVideo.mockRejectedValue(new Error('no room'));
  await expect(exportVideo()).rejects.toThrow('no room');
  expect(isOpen()).toBe(false);
});

test('drafts are listed with their dates, and remembered unless the editor said nothing', async () => {
  editor.getDrafts.mockResolvedValueOnce([{ sequenceId: 'a1', modificationDate: '1700' }]);
  // The editor gives the date as text, and the list has it as a number.
  expect(await getDrafts()).toEqual([{ sequenceId: 'a1', modificationDate: 1700 }]);
  editor.getDrafts.mockResolvedValueOnce(null);
  expect(await getDrafts()).toEqual([]);
  editor.getDrafts.mockRejectedValueOnce(new Error('locked'));
  expect(await getDrafts()).toEqual([]);
  const remembered = dispatched.filter(setBanubaDraftIds.match).map(({ payload }) => payload);
  // Three calls but one remembered list: neither the null nor the rejection replaces the known ids
  // with an empty list.
  expect(remembered).toEqual([['a1']]);
});
