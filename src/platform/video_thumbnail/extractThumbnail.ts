import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import { createVideoPlayer, type VideoPlayer } from 'expo-video';
import { FRAME_AT, MOST_PIXELS, PATIENCE_MS, type ExtractThumbnail } from './extractThumbnailType';

export const extractThumbnail: ExtractThumbnail = async video => {
  const player = createVideoPlayer(String(video));
  try {
    // Before that iPhones give no picture.
    await untilReady(player);
    const limits = { maxWidth: MOST_PIXELS, maxHeight: MOST_PIXELS };
    const [frame] = await player.generateThumbnailsAsync(FRAME_AT / 1000, limits);
    const picture = await ImageManipulator.manipulate(frame).renderAsync();
    return (await picture.saveAsync({ format: SaveFormat.JPEG, compress: 0.9 })).uri;
  } finally {
    player.release();
  }
};

const untilReady = (player: VideoPlayer) =>
  new Promise<void>((resolve, reject) => {
    const fail = (reason: string) => reject(new Error(`No picture of the video: ${reason}`));
    const timer = setTimeout(fail, PATIENCE_MS, 'it does not load');
    const look = () => {
      if (player.status === 'error') fail('it cannot be played');
      else if (player.status !== 'readyToPlay') return;
      clearTimeout(timer);
      resolve();
    };
    player.addListener('statusChange', look);
    look();
  });
