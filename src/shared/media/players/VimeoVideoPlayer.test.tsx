import { afterEach, beforeAll, beforeEach, expect, jest, test } from '@jest/globals';
import { act, render, screen } from '@testing-library/react-native';
import { useImperativeHandle, useLayoutEffect } from 'react';
import { applyTranslations } from '@/core/texts/i18n';
import type { VideoViewProps } from '@/platform/video_view/videoViewProps';
import type { VideoPlayerProps } from './mediaViewerProps';
import { fetchPlayableLinks, type PlayableLinks } from '@/data/uploads/media_files/playableLink';
import { VimeoVideoPlayer } from './VimeoVideoPlayer';

/** What the platform was last asked for. */
const mockView = { props: {} as VideoViewProps, seek: jest.fn(), built: 0 };
jest.mock('@/platform/video_view/VideoView', () => ({
  VideoView: (props: VideoViewProps) => MockView(props),
}));
function MockView(props: VideoViewProps) {
  useLayoutEffect(() => void Object.assign(mockView, { props }));
  useImperativeHandle(
    props.ref,
    () => {
      mockView.built++;
      return { seek: mockView.seek, toggleFullscreen: () => undefined };
    },
    [],
  );
  return null;
}
jest.mock('@/data/uploads/media_files/playableLink', () => ({
  ...jest.requireActual<object>('@/data/uploads/media_files/playableLink'),
  fetchPlayableLinks: jest.fn(),
}));

beforeAll(() => applyTranslations({}));
beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  mockView.built = 0;
});
afterEach(() => void jest.useRealTimers());

const player = (props: VideoPlayerProps) => <VimeoVideoPlayer mediaViewerProps={props} />;
const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));

test('new subtitles build one new player, which goes on where the last one was', () => {
  const mediaURI = '/canoe.webm';
  const onMethods = jest.fn();
  const { rerender } = render(player({ mediaURI, subtitles: 1, paused: false, onMethods }));
  act(() => {
    mockView.props.onLoad?.({ duration: 20, width: 540, height: 960 });
    mockView.props.onProgress?.(7.5);
  });
  rerender(player({ mediaURI, subtitles: 2, onMethods }));
  wait(200);
  rerender(player({ mediaURI, subtitles: 3, onMethods }));
  wait(200);
  expect(mockView.built).toBe(1);
  wait(200);
  expect(mockView.built).toBe(2);
  expect(onMethods).toHaveBeenCalledTimes(2);
  act(() => mockView.props.onLoad?.({ duration: 20, width: 540, height: 960 }));
  expect(mockView.seek).toHaveBeenLastCalledWith(7.5);
  expect(mockView.props.paused).toBe(false);
});

test.each([
  [{ isAutoPlay: true }, true],
  [{ isAutoPlay: true, isMutedInitial: false }, false],
  [{ isMutedInitial: true }, true],
  [{}, false],
])('with %j it begins silent: %s, and never after a pause', (props, isSilent) => {
  let pause = () => undefined as void;
  const onMethods = (methods: { pause: () => void }) => {
    pause = methods.pause;
  };
  render(player({ mediaURI: '/canoe.webm', onMethods, ...props }));
  expect(mockView.props.muted).toBe(isSilent);
  act(() => pause());
  expect(mockView.props).toMatchObject({ muted: false, paused: true });
});

test('a late answer for another video is dropped', async () => {
  const answers: Record<string, (links: PlayableLinks) => void> = {};
  jest.mocked(fetchPlayableLinks).mockImplementation(
    id =>
      new Promise(resolve => {
        answers[id] = resolve;
      }),
  );
  const link = (name: string) => [{ width: 1, quality: 'sd', rendition: '540p', link: name }];
  const { rerender } = render(player({ mediaURI: 'one', videoLinkRequired: true }));
  rerender(player({ mediaURI: 'two', videoLinkRequired: true }));
  await act(async () => answers.two(link('/two.webm')));
  await act(async () => answers.one(link('/one.webm')));
  expect(mockView.props.source).toBe('/two.webm');

  rerender(player({ mediaURI: 'three', videoLinkRequired: true }));
  await act(async () => answers.three([]));
  expect(screen.getByText('common.videoIsStillDecoding')).toBeTruthy();
});
