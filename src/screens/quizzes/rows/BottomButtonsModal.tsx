import { Fragment, useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isWeb } from '@/platform/os';
import { Modal } from '@/ui/modal/Modal';
import { useMenuPlace } from '@/ui/modal/useMenuPlace';
import { shadows } from '@/ui/shadow/createShadow';
import { radii, tones } from '@/ui/theme/theme';
import { Divider } from '@/ui/widgets/Divider';
import { ModalButton } from './ModalButton';

interface SheetButton {
  text: string;
  action: () => void;
}

interface ButtonsConfig {
  topButtons: SheetButton[];
  bottomButton?: SheetButton;
}

interface Props {
  isVisible: boolean;
  closeModal: () => void;
  buttonsConfig: ButtonsConfig;
  /** Of what they act on. */
  name: string;
}

/** Actions at the lower edge, or in a small menu at the button that opened them. Those on top lead elsewhere, so they run when the sheet has gone. */
export function BottomButtonsModal({ isVisible, closeModal, buttonsConfig, name }: Props) {
  const { t } = useTranslation();
  const { topButtons, bottomButton } = buttonsConfig;
  const { bottom } = useSafeAreaInsets();
  const menu = useMenuPlace(isVisible, 200);
  const chosen = useRef<() => void>(undefined);

  return (
    <Modal
      accessibilityLabel={t('editQuiz.options', { name })}
      backdropOpacity={0.4}
      onBackdropPress={closeModal}
      style={!menu && styles.screen}
      {...menu?.modal}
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
