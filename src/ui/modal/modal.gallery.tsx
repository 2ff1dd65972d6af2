import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { Example } from '@/ui/gallery/Example';
import type { GallerySection } from '@/ui/gallery/gallerySection';
import { createShadow } from '@/ui/shadow/createShadow';
import { Input } from '@/ui/text/Input';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies } from '@/ui/theme/theme';
import { Modal } from './Modal';
import { ModalSwipeArea } from './ModalSwipeArea';

type Name = 'sheet' | 'card' | 'panel';

function Examples() {
  const [open, setOpen] = useState<readonly Name[]>([]);
  const [ends, setEnds] = useState<readonly Name[]>([]);
  const [typed, setTyped] = useState('');

  const show = (name: Name) => () => setOpen([...open.filter(other => other !== name), name]);
  const props = (name: Name) => {
    const close = () => setOpen(now => now.filter(other => other !== name));
    return {
      isVisible: open.includes(name),
      onBackdropPress: close,
      onModalHide: () => setEnds(now => [...now, name]),
    };
  };

  return (
    <>
      <Example name="Open">
        <GenericButton content="Sheet" onPress={show('sheet')} />
        <GenericButton content="Card" onPress={show('card')} />
        <GenericButton content="Side panel" onPress={show('panel')} />
        <Text testID="modal-ends">Gone: {ends.join(', ') || 'none'}</Text>
      </Example>

      <Modal
        {...props('sheet')}
        accessibilityLabel="Sheet"
        swipeDirection="down"
        onSwipeComplete={props('sheet').onBackdropPress}
        style={styles.bottom}
      >
        <View style={styles.sheet}>
          <ModalSwipeArea style={styles.titleBar}>
            <View style={styles.handle} />
            <Text style={styles.title}>Swipe me down</Text>
          </ModalSwipeArea>
          <Input
            value={typed}
            onChangeText={setTyped}
            placeholder="What you type stays"
            style={styles.input}
          />
          <GenericButton content="Open a card" width={200} onPress={show('card')} />
        </View>
      </Modal>

      <Modal
        {...props('card')}
        accessibilityLabel="Card"
        animationIn="zoomIn"
        style={styles.centre}
      >
        <View style={styles.card}>
          <Text style={styles.title}>One at a time</Text>
          <Text style={styles.text}>What was open before comes back when this is closed.</Text>
          <GenericButton content="Close" onPress={props('card').onBackdropPress} />
        </View>
      </Modal>

      <Modal
        {...props('panel')}
        accessibilityLabel="Side panel"
        animationIn="slideInRight"
        isFullScreen
        style={styles.side}
      >
        <View style={styles.panel}>
          <Text style={styles.title}>Side panel</Text>
          <GenericButton content="Close" onPress={props('panel').onBackdropPress} />
        </View>
      </Modal>
    </>
  );
}

export const modalGallery: GallerySection = { title: 'Modal', Examples };

const styles = StyleSheet.create({
  bottom: { justifyContent: 'flex-end' },
  centre: { alignItems: 'center' },
  side: { alignItems: 'flex-end' },
  sheet: {
    alignItems: 'center',
    gap: 16,
    paddingBottom: 32,
    borderTopStartRadius: 32,
    borderTopEndRadius: 32,
    backgroundColor: colors.white,
  },
  titleBar: { alignSelf: 'stretch', alignItems: 'center', gap: 16, paddingVertical: 12 },
  handle: { width: 46, height: 4, borderRadius: 2, backgroundColor: colors.gray7 },
  title: { fontFamily: fontFamilies.GilroyMedium, fontSize: 18 },
  text: { textAlign: 'center', lineHeight: 20 },
  input: { width: 260, padding: 12, borderRadius: 12, backgroundColor: colors.textInput },
  card: {
    alignItems: 'center',
    gap: 16,
    width: 300,
    padding: 24,
    borderRadius: 16,
    backgroundColor: colors.white,
    ...createShadow({ distance: 40, offset: [0, 12] }),
  },
  panel: {
    flex: 1,
    alignItems: 'center',
    gap: 24,
    width: 280,
    paddingTop: 80,
    backgroundColor: colors.white,
  },
});
