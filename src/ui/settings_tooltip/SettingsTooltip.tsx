import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isWeb } from '@/platform/os';
import { EditVeskNameInput } from '@/ui/form/EditVeskNameInput';
import { Modal } from '@/ui/modal/Modal';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { shadows } from '@/ui/shadow/createShadow';
import { colors, radii } from '@/ui/theme/theme';

interface Props {
  isVisible: boolean;
  onClose: () => void;
  renderContent: () => ReactNode;
}

/** A card of settings that hangs from the three dots at the end of a screen's header. */
export function SettingsTooltip({ isVisible, onClose, renderContent }: Props) {
  const { t } = useTranslation();
  const { top } = useSafeAreaInsets();
  return (
    <Modal
      accessibilityLabel={t('buttons.more')}
      isVisible={isVisible}
      animationIn="fadeIn"
      onBackdropPress={onClose}
      style={styles.screen}
    >
      <View style={[styles.box, { paddingTop: getButtonTop(top) }]}>
        <EditVeskNameInput isOpen onPress={onClose} />
        <View style={styles.pointer} />
        <View style={styles.card}>{renderContent()}</View>
      </View>
    </Modal>
  );
}

const BUTTON = calcWidth(40);
const POINTER = 10;

/** The dots lie exactly over those of the header. */
const getButtonTop = (inset: number) => {
  if (isWeb) return (calcHeight(80) - BUTTON) / 2;
  const space = calcHeight(9);
  const height = Math.max(calcHeight(100), inset + BUTTON + 2 * space);
  return inset + (height - inset - space - BUTTON) / 2;
};

const styles = StyleSheet.create({
  screen: { justifyContent: 'flex-start', pointerEvents: 'box-none' },
  box: {
    alignItems: 'flex-end',
    paddingHorizontal: calcWidth(16),
    pointerEvents: 'box-none',
  },
  pointer: {
    width: 0,
    height: 0,
    marginTop: 4,
    marginEnd: BUTTON / 2 - POINTER,
    borderStartWidth: POINTER,
    borderEndWidth: POINTER,
    borderBottomWidth: POINTER,
    borderStartColor: 'transparent',
    borderEndColor: 'transparent',
    borderBottomColor: colors.white,
  },
  card: {
    width: calcWidth(355),
    maxWidth: '100%',
    borderRadius: radii.card,
    backgroundColor: colors.white,
    ...shadows.floating,
  },
});
