import { Fragment } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isWeb } from '@/platform/os';
import { useBufferedTasks } from '@/ui/modal/useBufferedTasks';
import { useIsWideWindow } from '@/ui/scaling/useIsWideWindow';
import { shadows } from '@/ui/shadow/createShadow';
import { Sheet } from '@/ui/sheet/Sheet';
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
  const isMenu = useIsWideWindow();
  const { addTask, callNextTask } = useBufferedTasks();

  return (
    <Sheet
      isVisible={isVisible}
      label={t('editQuiz.options', { name })}
      menuWidth={200}
      onClose={closeModal}
      onModalHide={callNextTask}
      style={[styles.sheet, !isWeb && { paddingBottom: bottom + 12 }]}
      withGrip={false}
    >
      {topButtons.length > 0 && (
        <View style={!isMenu && styles.group}>
          {topButtons.map(({ text, action }, index) => (
            <Fragment key={text}>
              {index > 0 && !isMenu && <Divider style={styles.line} />}
              <ModalButton
                isMenu={isMenu}
                text={text}
                action={() => {
                  addTask('chosen', action);
                  closeModal();
                }}
              />
            </Fragment>
          ))}
        </View>
      )}
      {bottomButton && (
        <View style={!isMenu && styles.group}>
          <ModalButton bottomButton isMenu={isMenu} {...bottomButton} />
        </View>
      )}
    </Sheet>
  );
}

const styles = StyleSheet.create({
  sheet: {
    alignSelf: 'center',
    gap: 10,
    width: '100%',
    maxWidth: isWeb ? 560 : undefined,
    paddingHorizontal: isWeb ? 30 : 12,
    paddingBottom: 28,
    backgroundColor: 'transparent',
    overflow: 'visible',
  },
  group: { borderRadius: radii.card, overflow: 'hidden', ...shadows.floating },
  line: { backgroundColor: tones.line },
});
