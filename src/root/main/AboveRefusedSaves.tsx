import { type ReactNode, useEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { navigationRef } from '@/core/navigation/navigate';
import { holdUnsavedWork } from '@/core/unsaved_work/unsavedWork';
import {
  type KeptSave,
  type KeptSaves,
  type KeptSavesRoot,
  keptSavesSelector,
} from '@/data/content/saving/keptSaves';
import { useKeyboardHeight } from '@/platform/keyboard/useKeyboardHeight';
import { useNetworkState } from '@/platform/network/useNetworkState';
import { useReconnect } from '@/platform/network/useReconnect';
import { isWeb } from '@/platform/os';
import { useAskBeforeLeaving } from '@/platform/page/useAskBeforeLeaving';
import { RefusedSaves } from './RefusedSaves';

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

const styles = StyleSheet.create({ screens: { flex: 1 } });
