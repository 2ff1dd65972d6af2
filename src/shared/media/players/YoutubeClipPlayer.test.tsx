import { afterEach, beforeEach, expect, jest, test } from '@jest/globals';
import { act, render } from '@testing-library/react-native';
import { useImperativeHandle, useLayoutEffect } from 'react';
import type { YoutubePlayerProps } from '@/platform/youtube_player/youtubePlayerProps';
import { YoutubeClipPlayer } from './YoutubeClipPlayer';

const mockPlayer = { now: 0, seek: jest.fn(), props: {} as YoutubePlayerProps };
jest.mock('@/platform/youtube_player/YoutubePlayer', () => ({
  YoutubePlayer: (props: YoutubePlayerProps) => MockPlayer(props),
}));
function MockPlayer(props: YoutubePlayerProps) {
  useLayoutEffect(() => void Object.assign(mockPlayer, { props }));
  useImperativeHandle(
    props.ref,
    () => {
      const nothing = () => undefined;
      return {
        load: nothing,
        play: nothing,
        pause: nothing,
        seek: mockPlayer.seek,
        getCurrentTime: async () => mockPlayer.now,
        getDuration: async () => 60,
      };
    },
    [],
  );
  return null;
}

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

const second = () => act(async () => jest.advanceTimersByTime(1000));

test('a clip goes back to its start at its end, but only while it plays', async () => {
  const clip = {
    url: 'https://youtu.be/aqz-KE-bpKQ',
    video_start_at: 10,
    video_end_at: 20,
    is_cc_enabled: false,
  };
  const onMediaDetails = jest.fn();
  render(<YoutubeClipPlayer youtubeMedia={clip} onMediaDetails={onMediaDetails} />);
  expect(onMediaDetails).toHaveBeenCalledWith({ width: 1920, height: 1080 });
  expect(mockPlayer.props).toMatchObject({ videoId: 'aqz-KE-bpKQ', startAt: 10 });

  mockPlayer.now = 25;
  await second();
  expect(mockPlayer.seek).not.toHaveBeenCalled();

  mockPlayer.now = 19;
  act(() => mockPlayer.props.onStateChange?.('playing'));
  await second();
  expect(mockPlayer.seek).not.toHaveBeenCalled();
  mockPlayer.now = 20;
  await second();
  expect(mockPlayer.seek).toHaveBeenCalledWith(10);
});
