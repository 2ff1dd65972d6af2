import { type ReactNode, useEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { navigationRef } from '@/core/navigation/navigate';
import { holdUnsavedWork, askToDiscard } from '@/core/unsaved_work/unsavedWork';
import {
  type KeptSave,
  type KeptSaves,
  type KeptSavesRoot,
  keptSavesSelector,
  isOfNew,
  saveEnded,
} from '@/data/content/saving/keptSaves';
import { useKeyboardHeight } from '@/platform/keyboard/useKeyboardHeight';
import { useNetworkState } from '@/platform/network/useNetworkState';
import { useReconnect } from '@/platform/network/useReconnect';
import { isWeb } from '@/platform/os';
import { useAskBeforeLeaving } from '@/platform/page/useAskBeforeLeaving';
import X from 'lucide-react-native/icons/x';
import { useTranslation } from 'react-i18next';
import { failureText } from '@/core/errors/failureOf';
import { setHomeActiveTab, Tabs } from '@/core/home_state/homeScreenSlice';
import { continueMaking, isHalfMade } from '@/flows/openers/continueMaking';
import { LinkButton } from '@/ui/buttons/LinkButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { BaseModal } from '@/ui/dialogs/BaseModal';
import { Text } from '@/ui/text/Text';
import { fontFamilies, fontSizes, tones } from '@/ui/theme/theme';
import { useAnnounced } from '@/ui/toasts/useAnnounced';

const none: readonly KeptSave[] = [];

/**
 * What the server has refused stands under the screens, with another try, wherever its maker is. It has
 * a place of its own, as it may stay for long and must cover no button.
 */
export function AboveRefusedSaves({ children }: { children: ReactNode }) {
  const saves = useSelector(keptSavesSelector);
  const isTyping = useKeyboardHeight().keyboardHeight > 0;
  const all = useWhenStill(useRefused(saves));
  // Above a keyboard there is no room to spare.
  const refused = isTyping ? none : all;
  const insets = useSafeAreaInsets();
  const { getState } = useStore<KeptSavesRoot>();
  useAskBeforeLeaving(Object.keys(saves).length > 0);
  // It outlives every screen: only a sign-out ends it.
  useEffect(() => {
    const getParts = () => Object.values(keptSavesSelector(getState())).flatMap(save => save.parts);
    return holdUnsavedWork({ getParts, isOfSession: true });
  }, [getState]);

  return (
    <>
      <SafeAreaInsetsContext.Provider
        value={refused.length > 0 ? { ...insets, bottom: 0 } : insets}
      >
        <View style={styles.screens}>{children}</View>
      </SafeAreaInsetsContext.Provider>
      <RefusedSaves saves={refused} />
    </>
  );
}

/** What only lacked the connection is tried again when that is back; until then its own notice tells. */
function useRefused(saves: KeptSaves) {
  const dispatch = useDispatch();
  const { isConnected } = useNetworkState();
  useReconnect(() => {
    const cutOff = Object.values(saves).filter(({ failure }) => failure === 'connection');
    for (const { again } of cutOff) dispatch(again);
  });
  return useMemo(
    () =>
      Object.values(saves).filter(
        ({ failure }) => failure && (failure !== 'connection' || isConnected !== false),
      ),
    [saves, isConnected],
  );
}

/** A screen change takes less, in ms. */
const STILL = isWeb ? 0 : 600;

/** The newest value, though never while screens change: resized then, a stack may stop half way. */
function useWhenStill<Value>(value: Value) {
  const [shown, setShown] = useState(value);
  const lastChange = useRef(0);
  useEffect(
    () =>
      navigationRef.addListener('state', () => {
        lastChange.current = Date.now();
      }),
    [],
  );
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const look = () => {
      const rest = lastChange.current + STILL - Date.now();
      if (rest > 0) timer = setTimeout(look, rest);
      else setShown(value);
    };
    look();
    return () => clearTimeout(timer);
  }, [value]);
  return shown;
}

/** One has its own buttons, several take one line that opens their list. */
function RefusedSaves({ saves }: { saves: readonly KeptSave[] }) {
  const { t } = useTranslation();
  const insets = useSafeAreaInsets();
  const [isOpen, setIsOpen] = useState(false);
  const close = () => setIsOpen(false);
  // What is left alone has its own line, and a later one must not open the list by itself.
  if (isOpen && saves.length < 2) close();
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
  screens: { flex: 1 },
  refused: { backgroundColor: tones.dangerGround },
  row: { flexDirection: 'row', alignItems: 'center', paddingStart: 16, paddingEnd: 4 },
  texts: { flex: 1, paddingVertical: 8 },
  title: { fontFamily: fontFamilies.GilroyMedium, fontSize: fontSizes.s14 },
  reason: { color: tones.secondaryText, fontSize: fontSizes.s13 },
  button: { padding: 12 },
});
