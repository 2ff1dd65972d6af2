import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Example } from '@/ui/gallery/Example';
import type { GallerySection } from '@/ui/gallery/gallerySection';
import { Text } from '@/ui/text/Text';
import { colors, fontSizes } from '@/ui/theme/theme';
import { BottomSheet } from './BottomSheet';
import { HeaderHandle } from './HeaderHandle';

const Screen = ({ children }: { children: ReactNode }) => (
  <View style={styles.screen}>{children}</View>
);

const content = <Text style={{ padding: 24 }}>There only while the sheet is open.</Text>;

function Examples() {
  return (
    <>
      <Example name="With a close button, open at first" style={styles.frame}>
        <Screen>
          <BottomSheet
            title="How to get the link"
            height={320}
            withCloseButton
            isVisibleInitial
            fontSize={fontSizes.s20}
          >
            {content}
          </BottomSheet>
        </Screen>
      </Example>
      <Example name="Title alone" style={styles.frame}>
        <Screen>
          <BottomSheet title="Templates and ideas for a good beginning" height={320}>
            {content}
          </BottomSheet>
        </Screen>
      </Example>
      <Example name="Own header; none" style={styles.frame}>
        <Screen>
          <BottomSheet
            height={320}
            renderCustomHeader={isOpen => (
              <View style={styles.header}>
                <HeaderHandle isOpen={isOpen} />
                <Text>{isOpen ? 'Open' : 'Closed'}</Text>
              </View>
            )}
          >
            {content}
          </BottomSheet>
        </Screen>
        <Screen>
          <BottomSheet height={320}>{content}</BottomSheet>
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
    height: 420,
    overflow: 'hidden',
    borderRadius: 16,
    backgroundColor: colors.overviewBackground,
  },
  header: { alignItems: 'center', gap: 8 },
});

export const bottomSheetGallery: GallerySection = { title: 'Bottom sheet', Examples };
