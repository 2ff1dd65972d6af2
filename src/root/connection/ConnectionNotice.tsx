import WifiOff from 'lucide-react-native/icons/wifi-off';
import X from 'lucide-react-native/icons/x';
import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Touchable } from '@/ui/buttons/Touchable';
import { Modal } from '@/ui/modal/Modal';
import { radii, tones } from '@/ui/theme/theme';
import { NoticeCard } from '@/ui/toasts/NoticeCard';

interface Props {
  title: string;
  description?: string;
  /** Without it the notice stays until its owner takes it away. */
  onDismiss?: () => void;
}

/** A notice over the dimmed app. A tap anywhere dismisses it, if anything does. */
export function ConnectionNotice({ title, description, onDismiss }: Props) {
  const { t } = useTranslation();
  const { top } = useSafeAreaInsets();
  return (
    <Modal
      isVisible
      isNotice
      backdropOpacity={0.3}
      animationIn="fadeIn"
      style={[styles.modal, { paddingTop: top + 12 }]}
      onBackdropPress={onDismiss}
      accessibilityLabel={title}
    >
      <Pressable accessible={false} tabIndex={-1} disabled={!onDismiss} onPress={onDismiss}>
        <NoticeCard
          accessibilityRole="alert"
          Icon={WifiOff}
          title={title}
          description={description}
        >
          {onDismiss && (
            <Touchable
              accessibilityLabel={t('buttons.close')}
              onPress={onDismiss}
              style={styles.close}
            >
              <X size={20} color={tones.secondaryText} />
            </Touchable>
          )}
        </NoticeCard>
      </Pressable>
    </Modal>
  );
}

const styles = StyleSheet.create({
  modal: { justifyContent: 'flex-start' },
  close: { margin: -6, padding: 12, borderRadius: radii.pill },
});
