import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Transition } from '@/ui/widgets/Transition';
import { ShareModeList, type ShareModeListProps } from './ShareModeList';

const OPENING_MS = 500;
const CLOSING_MS = 200;

/** The share modes in the sheet: they slide open under the ways to share. */
export function SharePanelViewSettings({
  isVisible,
  ...list
}: ShareModeListProps & { isVisible: boolean }) {
  // The list stays for its way out, and then leaves the keyboard's path.
  const [isDrawn, setIsDrawn] = useState(isVisible);
  if (isVisible && !isDrawn) setIsDrawn(true);
  useEffect(() => {
    if (isVisible) return;
    const timer = setTimeout(() => setIsDrawn(false), CLOSING_MS);
    return () => clearTimeout(timer);
  }, [isVisible]);

  return (
    <Transition
      states={heights}
      state={isVisible ? 1 : 0}
      duration={isVisible ? OPENING_MS : CLOSING_MS}
      style={styles.box}
    >
      {isDrawn && <ShareModeList {...list} />}
    </Transition>
  );
}

/** More than the list ever needs. */
const heights = [{ maxHeight: 0 }, { maxHeight: 2000 }];

const styles = StyleSheet.create({ box: { overflow: 'hidden' } });
