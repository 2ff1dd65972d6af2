import { beforeEach, expect, jest, test } from '@jest/globals';
import { act, renderHook } from '@testing-library/react-native';
import { EFileType, type MediaRecord } from '@/data/content/records/veskRecords';
import { MAX_MEDIA_SIZE } from '@/data/uploads/media_files/mediaLimits';
import { getDrafts } from '@/data/uploads/video_editor_bridge/getDrafts';
import { openVideoEditor } from '@/data/uploads/video_editor_bridge/openVideoEditor';
import type { VideoEditorDraft } from '@/data/uploads/video_editor_bridge/videoEditorRecords';
import { showAlert } from '@/platform/alert/showAlert';
import { pickFromGallery } from '@/platform/media_picker/pickMedia';
import { setPhotoEditorModule } from '@/platform/photo_editor/photoEditorModule';
import { withCreator } from '@/test/withCreator';
import { showToast } from '@/ui/toasts/showToast';
import type { UseMediaOptions } from './mediaControls';
import { useMedia } from './useMedia';

jest.mock('@/ui/toasts/showToast');
jest.mock('@/platform/media_picker/pickMedia');
jest.mock('@/platform/alert/showAlert');
jest.mock('@/platform/keep_awake/keepAwake');
jest.mock('@/platform/photo_editor/editImage');
jest.mock('@/data/uploads/video_editor_bridge/getDrafts');
jest.mock('@/data/uploads/video_editor_bridge/openVideoEditor');

const on = withCreator();
const pick = jest.mocked(pickFromGallery);
const edit = jest.fn<(uri: string) => Promise<{ image: string; hasChanges: boolean } | null>>();
const drafts = jest.mocked(getDrafts);
const clip = { url: 'https://youtu.be/aqz-KE-bpKQ', video_start_at: 1, video_end_at: 5 };

beforeEach(() => {
  setPhotoEditorModule({ open: edit });
  edit.mockImplementation(async uri => ({ image: `${uri}-edited`, hasChanges: true }));
  drafts.mockResolvedValue([]);
});

function start(options: UseMediaOptions = {}) {
  const { result, rerender, unmount } = renderHook(useMedia, { initialProps: options });
  return {
    get media() {
      return result.current;
    },
    rerender,
    unmount,
  };
}

const picked = (fields: object = {}) =>
  pick.mockResolvedValueOnce({ path: 'a.jpg', mime: 'image/jpeg', size: 900, ...fields });

test('a picture goes through the editor and, with a hook, waits for its word', async () => {
  const onMediaSelectionCB = jest.fn();
  const screen = start({ onMediaSelectionCB });
  picked();
  await act(() => screen.media.launchImageLibrary());
  expect(onMediaSelectionCB).toHaveBeenCalledWith('a.jpg', 'image/jpeg', 'a.jpg-edited');

  const hook = jest.fn<(uri: string, proceed: () => void) => void>();
  picked({ path: 'b.jpg', size: MAX_MEDIA_SIZE + 1 });
  await act(() => screen.media.launchImageLibrary(hook));
  expect(screen.media).toMatchObject({ mediaURI: 'b.jpg-edited', isMediaSizeExceeded: true });
  expect(onMediaSelectionCB).toHaveBeenCalledTimes(1);
  const [[uri, proceed]] = hook.mock.calls;
  expect(uri).toBe('b.jpg-edited');
  proceed();
  expect(onMediaSelectionCB).toHaveBeenCalledTimes(2);
  screen.unmount();
  proceed();
  expect(onMediaSelectionCB).toHaveBeenCalledTimes(2);
});

test('a GIF is refused and leaves what was chosen; an editor left without saving does not', async () => {
  const screen = start();
  act(() => screen.media.setYoutubeMedia({ ...clip, is_cc_enabled: false }));
  const before = screen.media;
  picked({ mime: 'image/gif' });
  await act(() => screen.media.launchImageLibrary());
  expect(showAlert).toHaveBeenCalledTimes(1);
  expect(screen.media).toBe(before);

  edit.mockResolvedValueOnce(null);
  picked();
  await act(() => screen.media.launchImageLibrary());
  expect(screen.media).toMatchObject({ youtubeMedia: null, mediaURI: null });
});

test('the video editor opens once, and tells the one draft that it left', async () => {
  const known = { sequenceId: 'old', modificationDate: 1 };
  const fresh = { sequenceId: 'new', modificationDate: 2 };
  drafts.mockResolvedValueOnce([known]);
  const onMediaSelectionCB = jest.fn();
  const screen = start({ onMediaSelectionCB, withVideoEditorDrafts: true });
  await act(async () => undefined);

  const video = { videoUri: 'v.mp4', audioUri: null, analytics: { video_duration: 7 } };
  jest.mocked(openVideoEditor).mockResolvedValue(video);
  const after: VideoEditorDraft[][] = [[fresh, known], []];
  drafts.mockImplementation(async () => after.shift() ?? []);
  const answers = await act(() =>
    Promise.all([screen.media.launchVideoEditor(), screen.media.launchVideoEditor()]),
  );
  expect(openVideoEditor).toHaveBeenCalledTimes(1);
  expect(answers).toEqual([{ ...video, videoMeta: { duration: 7 } }, undefined]);
  expect(onMediaSelectionCB).toHaveBeenCalledWith('v.mp4', 'video');
  expect(screen.media).toMatchObject({ mediaURI: 'v.mp4', lastDraft: fresh });
});

test('it follows the media of its screen, and a mere copy of them changes nothing', () => {
  const media = { id: 1, file_type: EFileType.YOUTUBE, media_url: clip.url } as MediaRecord;
  const screen = start({ initialMedia: media });
  expect(screen.media).toMatchObject({ mediaType: 'youtube', youtubeMedia: { url: clip.url } });
  const before = screen.media;
  screen.rerender({ initialMedia: { ...media } });
  expect(screen.media).toBe(before);
  screen.rerender({ initialMedia: { ...media, id: 2 }, initialMediaUri: 'x.png' });
  expect(screen.media).toMatchObject({ media: { id: 2 }, mediaURI: 'x.png' });
});

test('a failed upload is told and gives nothing; a clip arrives with its part and its still', async () => {
  const screen = start();
  expect(await screen.media.uploadYoutube()).toBeUndefined();
  expect(on.sent('POST', /media/)).toEqual([]);
  act(() => screen.media.setYoutubeMedia({ ...clip, is_cc_enabled: true }));
  const uploaded = await screen.media.uploadYoutube();
  expect(uploaded?.media).toMatchObject({
    video_start_at: 1,
    video_ends_at: 5,
    is_cc_enabled: true,
  });
  expect(uploaded?.thumbnailUrl).toMatch(/\/vi\/aqz-KE-bpKQ\/0\.jpg$/);

  on.backend.rules.add({ path: '/api/media/', status: 500 });
  expect(await screen.media.uploadImage()).toBeUndefined();
  expect(showToast).toHaveBeenCalledWith('networkError', expect.anything());
});
