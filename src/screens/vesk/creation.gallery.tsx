import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AWS_URL } from '@/core/environment/environment';
import { Example } from '@/ui/gallery/Example';
import type { GallerySection } from '@/ui/gallery/gallerySection';
import { colors } from '@/ui/theme/theme';
import { VeskCoverImage } from './cover_card/VeskCoverImage';
import { LoadingOverlay } from '@/screens/intro/intro_overlays/LoadingOverlay';
import { VideoUploadingOverlay } from '@/screens/intro/intro_overlays/VideoUploadingOverlay';
import { CreateIntroButtons } from '@/screens/intro/intro_sources/CreateIntroButtons';
import { EditVeskIconType } from './section_tiles/EditVeskIconType';
import { SectionItem } from './section_tiles/SectionItem';

const nothing = () => undefined;
const sources = {
  createMediaTitle: 'Create a video',
  createMediaDescription: 'Record it and give it a touch of your own',
  onCreateMediaPress: nothing,
  onUploadPress: nothing,
  onOpenFromGalleryPress: nothing,
  onImportMediaPress: nothing,
  onDraftPress: nothing,
};

const tiles = (state: { isEdited?: boolean; isEmpty?: boolean }) =>
  Object.values(EditVeskIconType).map(type => (
    <SectionItem key={type} type={type} onPress={nothing} {...state} />
  ));

const cover = `${AWS_URL}/drawings/covers/canoe-lake-dawn.svg`;
const covers = [
  { uri: cover },
  { uri: cover, originalVideoIsProcessing: true },
  { uri: cover, isLoading: true },
  { uri: null },
];

const Screen = ({ children }: { children: ReactNode }) => (
  <View style={styles.screen}>{children}</View>
);

function Examples() {
  return (
    <>
      <Example name="SectionItem">{tiles({})}</Example>
      <Example name="SectionItem, edited">{tiles({ isEdited: true })}</Example>
      <Example name="SectionItem, empty">{tiles({ isEmpty: true })}</Example>
      <Example name="VeskCoverImage">
        {covers.map(({ uri, ...state }, index) => (
          <VeskCoverImage
            key={index}
            source={{ uri }}
            vesk={null}
            onEditPress={nothing}
            originalVideoIsProcessing={false}
            isLoading={false}
            {...state}
          />
        ))}
      </Example>
      <Example name="CreateIntroButtons" tinted stacked>
        <CreateIntroButtons {...sources} isCreateMediaDisabled={false} isDraftDisabled={false} />
      </Example>
      <Example name="CreateIntroButtons while the editor is open" tinted stacked>
        <CreateIntroButtons
          {...sources}
          onWorkspaceVideosPress={nothing}
          isCreateMediaDisabled
          isDraftDisabled
        />
      </Example>
      <Example name="LoadingOverlay, VideoUploadingOverlay" style={styles.frame}>
        <Screen>
          <LoadingOverlay isVisible />
        </Screen>
        <Screen>
          <VideoUploadingOverlay isVisible onContinue={nothing} />
        </Screen>
      </Example>
    </>
  );
}

const styles = StyleSheet.create({
  frame: { padding: 0 },
  screen: {
    flexGrow: 1,
    flexBasis: 280,
    height: 460,
    overflow: 'hidden',
    backgroundColor: colors.overviewBackground,
  },
});

export const creationGallery: GallerySection = { title: 'Creation', Examples };
