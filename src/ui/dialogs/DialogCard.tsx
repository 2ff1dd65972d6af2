import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';
import { CircleButton, EButtonIcon } from '@/ui/buttons/CircleButton';
import { Modal, type ModalProps } from '@/ui/modal/Modal';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { shadows } from '@/ui/shadow/createShadow';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, radii, tones } from '@/ui/theme/theme';

interface Props extends ModalProps {
  title?: string;
  titleStyles?: StyleProp<TextStyle>;
  /** A text, or a block of lines. */
  description?: ReactNode;
  topIcon?: ReactNode;
  withCloseButton?: boolean;
  onClose?: () => void;
}

/** The white card that the app's confirmations share. Its owner closes it, never the backdrop. */
export function DialogCard({
  title,
  titleStyles,
  description,
  topIcon,
  onClose,
  withCloseButton = onClose !== undefined,
  children,
  ...modal
}: Props) {
  return (
    <Modal
      animationIn="zoomIn"
      accessibilityLabel={title || (typeof description === 'string' ? description : undefined)}
      onBackButtonPress={onClose}
      style={styles.screen}
      {...modal}
    >
      <View style={[styles.card, withCloseButton && styles.belowClose]}>
        <ScrollView style={styles.scroll} contentContainerStyle={styles.texts} bounces={false}>
          {topIcon && <View style={styles.icon}>{topIcon}</View>}
          {!!title && (
            <Text accessibilityRole="header" style={[styles.title, titleStyles]}>
              {title}
            </Text>
          )}
          {!!description && <Text style={styles.description}>{description}</Text>}
        </ScrollView>
        {children}
        {withCloseButton && (
          <CircleButton icon={EButtonIcon.CLOSE} onPress={onClose} style={styles.close} />
        )}
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  screen: { alignItems: 'center', padding: 12 },
  card: {
    width: calcWidth(355),
    maxWidth: '100%',
    maxHeight: '100%',
    alignItems: 'center',
    paddingTop: calcHeight(32),
    borderRadius: radii.card,
    backgroundColor: colors.white,
    ...shadows.floating,
  },
  belowClose: { paddingTop: calcHeight(60) },
  scroll: { flexGrow: 0, flexShrink: 1, alignSelf: 'stretch' },
  texts: { alignItems: 'center', paddingHorizontal: calcWidth(24) },
  icon: { marginBottom: calcHeight(20) },
  title: {
    maxWidth: calcWidth(250),
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s18,
    lineHeight: 1.39 * fontSizes.s18,
    textAlign: 'center',
  },
  description: {
    marginTop: calcHeight(12),
    color: tones.secondaryText,
    fontSize: fontSizes.s15,
    lineHeight: 1.4 * fontSizes.s15,
    textAlign: 'center',
  },
  close: { position: 'absolute', top: calcHeight(12), end: calcWidth(12) },
});
