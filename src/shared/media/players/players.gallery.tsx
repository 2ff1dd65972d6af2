import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { EFileType } from '@/data/content/records/veskRecords';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { Example } from '@/ui/gallery/Example';
import type { GallerySection } from '@/ui/gallery/gallerySection';
import { VideoModal } from '../video_modal/VideoModal';
import { MediaViewer } from './MediaViewer';
import type { MediaViewerProps } from './mediaViewerProps';
import { PlayerNotice } from './PlayerNotice';

const lines = [
  'Hello, and welcome to the team.',
  'A long line of subtitles runs over two rows, and stays easy to read on any picture.',
  'שלום, וברוכים הבאים לצוות.',
].map((line, index) => ({
  num: index + 1,
  line,
  time_line: `00:00:0${index * 3}.200 --> 00:00:0${index * 3 + 3}.000`,
}));

const clip = {
  url: 'https://www.youtube.com/watch?v=aqz-KE-bpKQ',
  video_start_at: 5,
  video_end_at: 9,
  is_cc_enabled: true,
};

function Examples() {
  const [isVisible, setIsVisible] = useState(false);
  const wide = '/clips/tourWide.webm';
  const upright = '/clips/tour.webm';
  return (
    <>
      <Example name="VideoModal">
        <GenericButton content="Open a video" width={160} onPress={() => setIsVisible(true)} />
      </Example>
      <Example name="Video with subtitles">
        <Box mediaType={EFileType.VIDEO} mediaURI={wide} lines={lines} withPlayButton />
        <Box isUpright mediaType={EFileType.VIDEO} mediaURI={upright} lines={lines} />
      </Example>
      <Example name="Other media">
        <Box mediaType={EFileType.YOUTUBE} youtubeMedia={clip} />
        <Box mediaType={EFileType.GOOGLE_SLIDES} mediaURI="/slides/313/embed" />
        <Box
          isUpright
          mediaType={EFileType.IMAGE}
          mediaURI="/photos/4200.jpeg?w=300&h=500"
          onRemoveMedia={() => undefined}
        />
      </Example>
      <Example name="Without a picture">
        <Box mediaType={EFileType.VIDEO} mediaURI="/clips/none.webm" />
        <View style={styles.wide}>
          <PlayerNotice>This video is still being processed.</PlayerNotice>
        </View>
      </Example>
      <VideoModal
        isVisible={isVisible}
        videoUrl={upright}
        title="How to hold your phone"
        btnLeftLabel="Use this template"
        btnLeftStyle="primary"
        onBtnLeftClick={() => setIsVisible(false)}
        btnRightLabel="Close"
        onBtnRightClick={() => setIsVisible(false)}
      />
    </>
  );
}

const Box = ({ isUpright = false, ...props }: MediaViewerProps & { isUpright?: boolean }) => (
  <View style={isUpright ? styles.upright : styles.wide}>
    <MediaViewer {...props} />
  </View>
);

export const playersGallery: GallerySection = { title: 'Players', Examples };

const styles = StyleSheet.create({
  wide: { width: 320, height: 180, borderRadius: 15, overflow: 'hidden' },
  upright: { width: 202, height: 360, borderRadius: 15, overflow: 'hidden' },
});
