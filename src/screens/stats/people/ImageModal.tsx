import { StyleSheet, View } from 'react-native';
import { CircleButton } from '@/ui/buttons/CircleButton';
import { EButtonIcon } from '@/ui/buttons/EButtonIcon';
import { Modal } from '@/ui/modal/Modal';
import { Picture } from '@/ui/picture/Picture';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';

interface Props {
  isVisible: boolean;
  image: string;
  onClose: () => void;
}

/** The picture that someone answered with, whole. */
export const ImageModal = ({ isVisible, image, onClose }: Props) => (
  <Modal
    backdropOpacity={0.85}
    isVisible={isVisible}
    onBackButtonPress={onClose}
    onBackdropPress={onClose}
    style={styles.screen}
  >
    <View style={styles.image}>
      <Picture fit="contain" uri={image} />
    </View>
    <CircleButton icon={EButtonIcon.CLOSE} onPress={onClose} style={styles.close} />
  </Modal>
);

const styles = StyleSheet.create({
  screen: { justifyContent: 'center' },
  image: { width: '100%', height: '85%' },
  close: { position: 'absolute', top: calcHeight(32), end: calcWidth(22) },
});
