import X from 'lucide-react-native/icons/x';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch, useSelector } from 'react-redux';
import { failureText } from '@/core/errors/failureOf';
import { setHomeActiveTab, Tabs } from '@/core/home_state/homeScreenSlice';
import { askToDiscard } from '@/core/unsaved_work/unsavedWork';
import {
  isOfNew,
  type KeptSave,
  keptSavesSelector,
  saveEnded,
} from '@/data/content/saving/keptSaves';
import { continueMaking, isHalfMade } from '@/flows/openers/continueMaking';
import { LinkButton } from '@/ui/buttons/LinkButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { BaseModal } from '@/ui/dialogs/BaseModal';
import { Text } from '@/ui/text/Text';
import { fontFamilies, fontSizes, tones } from '@/ui/theme/theme';
import { useAnnounced } from '@/ui/toasts/useAnnounced';

/** One has its own buttons, several take one line that opens their list. */
export function RefusedSaves({ saves }: { saves: readonly KeptSave[] }) {
  const { t } = useTranslation();
  const insets = useSafeAreaInsets();
  const [isOpen, setIsOpen] = useState(false);
  const close = () => setIsOpen(false);
  // Else it would open by itself when something is refused later.
  if (isOpen && saves.length === 0) close();
  const title = t('unsavedWork.several', { number: saves.length });
  const list = saves.map(save => <RefusedSave key={save.id} save={save} onOpen={close} />);
  return (
    <>
      {saves.length > 0 && (
        <View style={[styles.refused, { paddingBottom: insets.bottom }]} testID="refused-saves">
          {saves.length === 1 ? (
            list
          ) : (
            <View accessibilityRole="alert" style={styles.row}>
              <Text style={[styles.texts, styles.title]}>{title}</Text>
              <LinkButton
                fontSize={fontSizes.s14}
                label={t('unsavedWork.show')}
                onPress={() => setIsOpen(true)}
              />
            </View>
          )}
        </View>
      )}
      <BaseModal isVisible={isOpen} onClose={close} title={title}>
        {list}
      </BaseModal>
    </>
  );
}

interface Props {
  save: KeptSave;
  /** Something of it opens. */
  onOpen: () => void;
}

function RefusedSave({ save, onOpen }: Props) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  // While screens change it stays in sight, though it is on its way again.
  const isOver = useSelector(keptSavesSelector)[save.id] !== save;
  const parts = save.parts.map(part => t(`unsavedWork.parts.${part}`)).join(', ');
  const state = !save.isDeletion ? 'refused' : parts ? 'partNotDeleted' : 'notDeleted';
  const title = t(`unsavedWork.${state}`, { name: save.name || t('feedCards.untitled'), parts });
  const isInTheMaking = isHalfMade(save);
  // Nobody has tried to save it yet.
  const reason = save.isUnfinished ? '' : t(failureText(save.failure ?? 'unknown'));
  const label = isInTheMaking
    ? 'common.continue'
    : save.isUnfinished
      ? 'common.Save'
      : 'feedList.tryAgain';
  useAnnounced([title, reason].filter(Boolean).join('. '));
  const giveUp = () => void dispatch(saveEnded(save));
  const goOn = () => {
    onOpen();
    dispatch(continueMaking(save));
  };
  const tryAgain = () => {
    dispatch(save.again);
    // Where it then comes first.
    if (isOfNew(save)) dispatch(setHomeActiveTab(Tabs.FEED));
  };
  return (
    <View accessibilityRole="alert" pointerEvents={isOver ? 'none' : 'auto'} style={styles.row}>
      <View style={styles.texts}>
        <Text style={styles.title}>{title}</Text>
        {!!reason && <Text style={styles.reason}>{reason}</Text>}
      </View>
      <LinkButton
        isSingle
        fontSize={fontSizes.s14}
        label={t(label)}
        onPress={isInTheMaking ? goOn : tryAgain}
      />
      <Touchable
        accessibilityLabel={t('buttons.close')}
        // What wasn't deleted stays: nothing is lost.
        onPress={() => (save.isDeletion ? giveUp() : askToDiscard(save.parts, giveUp))}
        style={styles.button}
      >
        <X size={20} color={tones.secondaryText} />
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  refused: { backgroundColor: tones.dangerGround },
  row: { flexDirection: 'row', alignItems: 'center', paddingStart: 16, paddingEnd: 4 },
  texts: { flex: 1, paddingVertical: 8 },
  title: { fontFamily: fontFamilies.GilroyMedium, fontSize: fontSizes.s14 },
  reason: { color: tones.secondaryText, fontSize: fontSizes.s13 },
  button: { padding: 12 },
});
