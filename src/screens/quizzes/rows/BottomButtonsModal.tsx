import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isWeb } from '@/platform/os';
import { Touchable } from '@/ui/buttons/Touchable';
import { useBufferedTasks } from '@/ui/modal/useBufferedTasks';
import { useIsWideWindow } from '@/ui/scaling/useIsWideWindow';
import { shadows } from '@/ui/shadow/createShadow';
import { Sheet } from '@/ui/sheet/Sheet';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, radii, tones } from '@/ui/theme/theme';

interface Props {
  isVisible: boolean;
  closeModal: () => void;
  /** Of what the buttons act on. */
  name: string;
  /** Leads elsewhere, so it runs when the sheet has gone. */
  onEdit: () => void;
  /** The sheet stays behind the question that it asks. */
  onDelete?: () => void;
}

/** Actions at the lower edge, or in a small menu at the button that opened them. */
export function BottomButtonsModal({ isVisible, closeModal, name, onEdit, onDelete }: Props) {
  const { t } = useTranslation();
  const { bottom } = useSafeAreaInsets();
  const { addTask, callNextTask } = useBufferedTasks();
  const edit = () => {
    addTask('chosen', onEdit);
    closeModal();
  };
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
      <ModalButton action={edit} text={t('common.edit')} />
      {onDelete && <ModalButton bottomButton action={onDelete} text={t('common.delete')} />}
    </Sheet>
  );
}

interface ButtonProps {
  text: string;
  action: () => void;
  /** It takes something away. */
  bottomButton?: boolean;
}

function ModalButton({ text, action, bottomButton = false }: ButtonProps) {
  const isMenu = useIsWideWindow();
  return (
    <View style={!isMenu && styles.group}>
      <Touchable
        dataSet={modalButtonDataSet}
        hitSlop={0}
        onPress={action}
        style={[styles.band, isMenu && styles.entry]}
      >
        <Text numberOfLines={1} style={[styles.text, bottomButton && styles.dangerous]}>
          {text}
        </Text>
      </Touchable>
    </View>
  );
}

const modalButtonDataSet = { cy: 'modal-button' };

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
  band: {
    height: 50,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 16,
    backgroundColor: colors.lightGray24,
    // The group would cut off a ring around the band.
    outlineOffset: -4,
  },
  entry: { height: 44, alignItems: 'flex-start', backgroundColor: colors.white },
  text: {
    color: colors.darkGray6,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s16,
    textAlign: 'center',
  },
  dangerous: { color: tones.danger },
});
