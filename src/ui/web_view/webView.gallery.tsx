import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { Example } from '@/ui/gallery/Example';
import type { GallerySection } from '@/ui/gallery/gallerySection';
import { Text } from '@/ui/text/Text';
import { colors } from '@/ui/theme/theme';
import { WebViewModal } from './WebViewModal';
import { WebViewNative } from './WebViewNative';

const PAGE = '/?gallery=buttons';

function Examples() {
  const [isVisible, setIsVisible] = useState(false);
  return (
    <>
      <Example name="WebViewModal">
        <GenericButton content="Open a page" width={160} onPress={() => setIsVisible(true)} />
      </Example>
      <Example name="WebViewNative">
        <View style={styles.frame}>
          <WebViewNative url={PAGE} title="Buttons" />
        </View>
      </Example>
      <WebViewModal
        url={PAGE}
        title="Buttons"
        isVisible={isVisible}
        withCloseIcon
        onClose={() => setIsVisible(false)}
        controlsPanel={<Text style={styles.controls}>The owner’s controls</Text>}
      />
    </>
  );
}

export const webViewGallery: GallerySection = { title: 'Web view', Examples };

const styles = StyleSheet.create({
  frame: { width: '100%', height: 300, borderRadius: 12, overflow: 'hidden' },
  controls: { padding: 16, textAlign: 'center', backgroundColor: colors.gray26 },
});
