import { useNavigation } from '@react-navigation/native';
import type { Action } from '@reduxjs/toolkit';
import { useEffect, useState } from 'react';
import { useSelector, useStore } from 'react-redux';
import { selectedVeskNumberSelector } from '@/data/content/vesks/veskSelectors';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import type { KeptSave } from './keptSaves';
import {
  areChoicesUnsavedSelector,
  openVeskSaveSelector,
  unsavedVeskPartsSelector,
  type VeskRoot,
} from '@/data/content/open_vesk/unsavedVeskParts';

interface Tap {
  veskNumber: number;
  save: KeptSave;
  leadOn: () => void;
}

const isOnItsWaySelector = (tap?: Tap) => (state: VeskRoot) => {
  const kept = openVeskSaveSelector(tap?.save.again.type)(state);
  return kept !== undefined && !kept.failure;
};

/**
 * A save of the open vesk as its screen sees it: busy until it has ended, and then on, unless its maker
 * has written on or gone elsewhere. The save itself doesn't need the screen.
 */
export function useSave() {
  const navigation = useNavigation();
  const { dispatch, getState, subscribe } = useStore<VeskRoot>();
  const [tap, setTap] = useState<Tap>();
  /** Not during another try: its maker may be writing on. */
  const [isFirstTry, setIsFirstTry] = useState(false);
  const isOnItsWay = useSelector(isOnItsWaySelector(tap));

  const end = useEffectEvent(() => {
    setIsFirstTry(false);
    const state = getState();
    if (!tap || tap.veskNumber !== selectedVeskNumberSelector(state)) return;
    const { again, parts, isDeletion } = tap.save;
    // Refused, it leads on after another try.
    if (openVeskSaveSelector(again.type)(state)) return;
    const isWrittenOn = unsavedVeskPartsSelector(state).some(part => parts.includes(part));
    if ((isDeletion || !isWrittenOn) && navigation.isFocused()) tap.leadOn();
  });
  // Hears it from the store: the next screen comes at once, and this one isn't drawn again before it.
  useEffect(() => {
    if (!tap) return undefined;
    let wasOnItsWay = true;
    const look = () => {
      const isOn = isOnItsWaySelector(tap)(getState());
      const hasEnded = wasOnItsWay && !isOn;
      wasOnItsWay = isOn;
      if (hasEnded) end();
    };
    look();
    return subscribe(look);
  }, [tap, getState, subscribe]);

  const save = (action: Action, leadOn: () => void) => {
    dispatch(action);
    const state = getState();
    const begun = openVeskSaveSelector(action.type)(state);
    if (!begun) {
      // What can't even begin has been told; what had nothing to send has ended already.
      if (!areChoicesUnsavedSelector(state)) leadOn();
      return;
    }
    setIsFirstTry(true);
    setTap({ veskNumber: selectedVeskNumberSelector(state), save: begun, leadOn });
  };
  return { isSaving: isFirstTry && isOnItsWay, save };
}
