import { useEffect } from 'react';
import { AppState } from 'react-native';
import { EAppState } from '@/core/activity/appActivityRecords';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';

const isReported = (state: string): state is EAppState => Object.hasOwn(EAppState, state);

/** Reports "launch" once, then every change of the system's app state. */
export function useOnAppStateChange(handler: (state: EAppState) => void) {
  const onChange = useEffectEvent(handler);
  useEffect(() => {
    let lastSeen: string = AppState.currentState;
    onChange(EAppState.launch);
    const subscription = AppState.addEventListener('change', state => {
      if (state === lastSeen) return;
      lastSeen = state;
      if (isReported(state)) onChange(state);
    });
    return () => subscription.remove();
  }, []);
}
