import WifiOff from 'lucide-react-native/icons/wifi-off';
import X from 'lucide-react-native/icons/x';
import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet } from 'react-native';
import { Touchable } from '@/ui/buttons/Touchable';
import { Modal } from '@/ui/modal/Modal';
import { colors, radii } from '@/ui/theme/theme';
import { NoticeBand } from '@/ui/toasts/NoticeBand';

interface Props {
  title: string;
  description?: string;
  /** Without it the notice stays until its owner takes it away. */
  onDismiss?: () => void;
}

/** A band over the dimmed app. A tap anywhere dismisses it, if anything does. */
export function ConnectionNotice({ title, description, onDismiss }: Props) {
  const { t } = useTranslation();
  return (
    <Modal
      isVisible
      backdropOpacity={0.3}
      animationIn="fadeIn"
      animationOut="fadeOut"
      style={styles.modal}
      onBackdropPress={onDismiss}
      onBackButtonPress={onDismiss}
      accessibilityLabel={title}
    >
      <Pressable accessible={false} tabIndex={-1} disabled={!onDismiss} onPress={onDismiss}>
        <NoticeBand
          accessibilityRole="alert"
          icon={<WifiOff size={24} color={colors.white} />}
          title={title}
          description={description}
        />
        {onDismiss && (
          <Touchable
            accessibilityLabel={t('buttons.close')}
            onPress={onDismiss}
            style={styles.close}
          >
            <X size={20} color={colors.white} />
          </Touchable>
        )}
      </Pressable>
    </Modal>
  );
}

const styles = StyleSheet.create({
  modal: { justifyContent: 'flex-start' },
  close: { position: 'absolute', end: 4, bottom: 4, padding: 12, borderRadius: radii.pill },
});
