import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { Modal } from '@/ui/modal/Modal';
import { calcFontSize, calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { shadows } from '@/ui/shadow/createShadow';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, radii, tones } from '@/ui/theme/theme';

interface DialogButton {
  content: string;
  onPress?: () => void;
  disabled?: boolean;
}

interface ConfirmButton extends DialogButton {
  /** It takes something away. */
  isDangerous?: boolean;
}

interface Props {
  isVisible?: boolean;
  header?: string;
  /** What screen readers call the dialog, when it has no header. */
  label?: string;
  children?: ReactNode;
  cancelButton?: DialogButton;
  confirmButton: ConfirmButton;
  style?: StyleProp<ViewStyle>;
}

/** A small form: the owner's fields between a header and the buttons. */
export function GenericModal({
  isVisible,
  header,
  label = header,
  children,
  cancelButton,
  confirmButton: { isDangerous = false, ...confirmButton },
  style,
}: Props) {
  // A notice that can only be confirmed is confirmed by Escape as well.
  const exit = cancelButton ?? confirmButton;
  return (
    <Modal
      isVisible={isVisible}
      animationIn="zoomIn"
      accessibilityLabel={label}
      onBackButtonPress={exit.disabled ? undefined : exit.onPress}
      style={style}
    >
      <View style={styles.card}>
        {!!header && (
          <View style={styles.header}>
            <Text accessibilityRole="header" numberOfLines={2} style={styles.headerText}>
              {header}
            </Text>
          </View>
        )}
        {children}
        <View style={[styles.bar, !cancelButton && styles.lone]}>
          {cancelButton && (
            <GenericButton width={140} look="plain" fontSize={17} {...cancelButton} />
          )}
          <GenericButton
            width={140}
            look={isDangerous ? 'dangerous' : 'filled'}
            {...confirmButton}
          />
        </View>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  card: {
    alignSelf: 'center',
    width: '92%',
    maxWidth: calcWidth(400),
    maxHeight: '92%',
    overflow: 'hidden',
    borderRadius: radii.card,
    backgroundColor: colors.lightGray13,
    ...shadows.floating,
  },
  header: {
    minHeight: calcHeight(70),
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 20,
    backgroundColor: colors.primaryBlue,
  },
  headerText: {
    color: colors.white,
    fontFamily: fontFamilies.GilroyBold,
    fontSize: calcFontSize(21),
    textAlign: 'center',
  },
  bar: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    padding: 16,
    borderTopWidth: 1,
    borderTopColor: tones.line,
  },
  lone: { justifyContent: 'center' },
});
