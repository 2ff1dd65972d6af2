import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isWeb } from '@/platform/os';
import { CircleButton, EButtonIcon } from '@/ui/buttons/CircleButton';
import { Modal } from '@/ui/modal/Modal';
import { calcHeight, calcWidth, deviceWidth } from '@/ui/scaling/scaling';
import { shadows } from '@/ui/shadow/createShadow';
import { colors } from '@/ui/theme/theme';
import { WebViewNative } from './WebViewNative';

interface Props {
  url?: string;
  /** What screen readers call the page. */
  title?: string;
  isVisible?: boolean;
  onModalHide?: () => void;
  withCloseIcon?: boolean;
  onClose?: () => void;
  /** Above the page. */
  topPanel?: ReactNode;
  /** Under the page. */
  controlsPanel?: ReactNode;
  /** Fill the safe areas; an empty text leaves them out. */
  topInsetColor?: string;
  bottomInsetColor?: string;
}

/** A page of the web in a sheet as high as the screen. */
export function WebViewModal({
  url,
  title,
  isVisible = true,
  onModalHide,
  withCloseIcon = false,
  onClose,
  topPanel,
  controlsPanel,
  topInsetColor = colors.white,
  bottomInsetColor = colors.white,
}: Props) {
  const insets = useSafeAreaInsets();
  return (
    <Modal
      isVisible={isVisible}
      onModalHide={onModalHide}
      accessibilityLabel={title}
      // What the close button does; without one only the owner closes the page.
      onBackButtonPress={withCloseIcon ? onClose : undefined}
      backdropOpacity={0.6}
      style={styles.screen}
    >
      <View style={styles.sheet}>
        {!!topInsetColor && <View style={{ height: insets.top, backgroundColor: topInsetColor }} />}
        {topPanel}
        <View style={styles.page}>
          {/* First in the order of the keyboard: a page keeps the Escape key to itself. */}
          {withCloseIcon && (
            <CircleButton icon={EButtonIcon.CLOSE} onPress={onClose} style={styles.close} />
          )}
          <WebViewNative url={url} title={title} />
          {controlsPanel}
          {!!bottomInsetColor && (
            <View style={{ height: insets.bottom, backgroundColor: bottomInsetColor }} />
          )}
        </View>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  screen: { alignItems: 'center' },
  sheet: {
    flex: 1,
    width: isWeb ? calcWidth(500) : deviceWidth,
    maxWidth: '100%',
    overflow: 'hidden',
    backgroundColor: colors.white,
    ...shadows.floating,
  },
  page: { flex: 1 },
  close: { position: 'absolute', zIndex: 1, top: calcHeight(8), end: calcWidth(30) },
});
