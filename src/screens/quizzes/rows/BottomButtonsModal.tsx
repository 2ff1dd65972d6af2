import { Fragment, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isWeb } from '@/platform/os';
import { Modal, type ModalProps } from '@/ui/modal/Modal';
import { useMenuPlace } from '@/ui/modal/useMenuPlace';
import { shadows } from '@/ui/shadow/createShadow';
import { radii, tones } from '@/ui/theme/theme';
import { Divider } from '@/ui/widgets/Divider';
import { ModalButton } from './ModalButton';

interface SheetButton {
  text: string;
  action: () => void;
}

export interface ButtonsConfig {
  topButtons: SheetButton[];
  bottomButton?: SheetButton;
}

interface Props {
  isVisible: boolean;
  closeModal: () => void;
  buttonsConfig: ButtonsConfig;
  modalProps?: Partial<ModalProps>;
}

/** Actions at the lower edge, or in a small menu at the button that opened them. Those on top lead elsewhere, so they run when the sheet has gone. */
export function BottomButtonsModal({ isVisible, closeModal, buttonsConfig, modalProps }: Props) {
  const { topButtons, bottomButton } = buttonsConfig;
  const { bottom } = useSafeAreaInsets();
  const menu = useMenuPlace(isVisible, 200);
  const chosen = useRef<() => void>(undefined);

  return (
    <Modal
      backdropOpacity={0.4}
      onBackdropPress={closeModal}
      style={!menu && styles.screen}
      {...menu?.modal}
      {...modalProps}
      isVisible={isVisible}
      onModalHide={() => {
        const action = chosen.current;
        chosen.current = undefined;
        action?.();
      }}
    >
      <View style={menu?.style ?? [styles.sheet, !isWeb && { paddingBottom: bottom + 12 }]}>
        {topButtons.length > 0 && (
          <View style={!menu && styles.group}>
            {topButtons.map(({ text, action }, index) => (
              <Fragment key={text}>
                {index > 0 && !menu && <Divider style={styles.line} />}
                <ModalButton
                  isMenu={menu !== null}
                  text={text}
                  action={() => {
                    chosen.current = action;
                    closeModal();
                  }}
                />
              </Fragment>
            ))}
          </View>
        )}
        {bottomButton && (
          <View style={!menu && styles.group}>
            <ModalButton bottomButton isMenu={menu !== null} {...bottomButton} />
          </View>
        )}
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  screen: { justifyContent: 'flex-end', margin: 0 },
  sheet: {
    alignSelf: 'center',
    gap: 10,
    width: '100%',
    maxWidth: isWeb ? 560 : undefined,
    paddingHorizontal: isWeb ? 30 : 12,
    paddingBottom: 28,
  },
  group: { borderRadius: radii.card, overflow: 'hidden', ...shadows.floating },
  line: { backgroundColor: tones.line },
});
