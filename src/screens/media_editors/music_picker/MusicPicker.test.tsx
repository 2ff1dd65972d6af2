import { expect, jest, test } from '@jest/globals';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { pickAudio } from '@/platform/media_picker/pickAudio';
import { soundPlayer } from '@/platform/sound_player/soundPlayer';
import { setMusicEditorModule } from '@/platform/video_editor/musicEditorModule';
import { MusicPicker } from './MusicPicker';

jest.mock('@/platform/media_picker/pickAudio', () => ({ pickAudio: jest.fn() }));
jest.mock('@/platform/sound_player/soundPlayer', () => ({
  soundPlayer: { play: jest.fn(), stop: jest.fn() },
}));
const picks = jest.mocked(pickAudio);
const player = jest.mocked(soundPlayer);

const harbour = { uri: 'file:///harbour.mp3', name: 'harbour.mp3' };

test('a second pick that is given up keeps the track, and nothing plays on', async () => {
  const editor = { setMusicTrackForVideo: jest.fn(), closeMusicLib: jest.fn() };
  setMusicEditorModule(editor);
  const { unmount } = render(<MusicPicker />);
  picks.mockResolvedValueOnce(harbour);
  fireEvent.press(screen.getByText('Upload music from you local library'));
  fireEvent.press(await screen.findByLabelText('Play'));
  expect(player.play).toHaveBeenLastCalledWith(harbour.uri);

  for (const givenUp of [Promise.resolve(null), Promise.reject(new Error('no permission'))]) {
    player.stop.mockClear();
    picks.mockReturnValueOnce(givenUp);
    fireEvent.press(screen.getByText('Replace'));
    expect(player.stop).toHaveBeenCalled();
    await givenUp.catch(() => undefined);
    fireEvent.press(screen.getByText('Use'));
    expect(editor.setMusicTrackForVideo).toHaveBeenLastCalledWith(harbour.uri, harbour.name);
  }

  fireEvent.press(screen.getByLabelText('Play'));
  player.stop.mockClear();
  unmount();
  expect(player.stop).toHaveBeenCalled();
});
