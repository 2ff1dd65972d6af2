import { useRef, useState } from 'react';
import { Image, StyleSheet } from 'react-native';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { Example } from '@/ui/gallery/Example';
import type { GallerySection } from '@/ui/gallery/gallerySection';
import { Text } from '@/ui/text/Text';
import { formatFileTypesForWeb } from '@/data/uploads/media_files/formatFileTypesForWeb';
import { MediaHost } from '@/screens/media_editors/MediaHost';
import {
  MediaSourceModal,
  type MediaSourceModalHandle,
} from '@/shared/media/source_modal/MediaSourceModal';
import { useMedia } from './useMedia';

function Picks() {
  const [selection, setSelection] = useState('nothing yet');
  const media = useMedia({
    onMediaSelectionCB: (source, type, finalUri) =>
      setSelection([typeof source === 'string' ? source : source.name, type, finalUri].join(' | ')),
    fileTypesForWeb: formatFileTypesForWeb({ image: true, video: true }),
    from: 'gallery',
  });
  const upload = async () => {
    const start = Date.now();
    const isVideo = media.mediaType === 'video';
    const uploaded = await (isVideo ? media.uploadVideo() : media.uploadImage());
    setSelection(`${JSON.stringify(uploaded)} after ${Date.now() - start} ms`);
  };
  const anySource = useRef<MediaSourceModalHandle>(null);
  const photoSource = useRef<MediaSourceModalHandle>(null);
  return (
    <>
      <GenericButton content="Sources" onPress={() => anySource.current?.open()} />
      <GenericButton content="Photo sources" onPress={() => photoSource.current?.open()} />
      <MediaSourceModal ref={anySource} mediaControls={media} />
      <MediaSourceModal ref={photoSource} mediaControls={media} photoOnly />
      <GenericButton content="Picture" onPress={media.launchImageLibrary} />
      <GenericButton content="Camera" onPress={media.launchImageCamera} />
      <GenericButton content="Any file" onPress={media.launchLibrary} />
      <GenericButton content="Upload" onPress={upload} />
      <GenericButton content="Video editor" onPress={() => media.launchVideoEditor()} />
      {media.mediaURI && media.mediaType === 'image' && (
        <Image resizeMode="contain" source={{ uri: media.mediaURI }} style={styles.picked} />
      )}
      <Text>{media.youtubeMedia ? JSON.stringify(media.youtubeMedia) : selection}</Text>
      {media.dropZoneUploadingForWeb}
      <MediaHost />
    </>
  );
}

const Examples = () => (
  <Example name="useMedia">
    <Picks />
  </Example>
);

export const mediaGallery: GallerySection = { title: 'Picked media', Examples };

const styles = StyleSheet.create({ picked: { width: 200, height: 200 } });
