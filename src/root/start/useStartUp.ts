import { useEffect, useLayoutEffect } from 'react';
import { useDispatch } from 'react-redux';
import { initAuthRequest } from '@/data/accounts/auth/authSlice';
import { EAppState } from '@/core/activity/appActivityRecords';
import {
  initCaptcha,
  loadConfig,
  log,
  setAppState,
  setIsConnected,
} from '@/core/activity/appActivitySlice';
import { sessionId } from '@/core/http/sessionId';
import { readDeviceId } from '@/core/tracking/genericProps';
import { supportChat } from '@/core/tracking/supportChat';
import { readAppInstanceId } from '@/core/tracking/userIdentity';
import { useNetworkState } from '@/platform/network/useNetworkState';
import { isWeb } from '@/platform/os';
import { pageQuery } from '@/platform/page/pageQuery';
import { preloadNavigation } from '@/root/navigation/lazyNavigation';
import { useDeepLinking } from '@/root/links/useDeepLinking';
import { useOnAppStateChange } from './useOnAppStateChange';
import { useUserIPInfo } from './useUserIPInfo';

const APP_STATE_EVENTS: Record<EAppState, string> = {
  active: 'app_state_foreground',
  inactive: 'app_state_inactive',
  background: 'app_state_background',
  launch: 'app_state_launch',
};

/** What every launch does once, whoever is signed in. */
export function useStartUp(checkVersion: (withProgress?: boolean) => void) {
  const dispatch = useDispatch();
  const { isConnected } = useNetworkState();

  useOnAppStateChange(state => {
    if (isWeb) return;
    dispatch(setAppState(state));
    dispatch(log({ event: APP_STATE_EVENTS[state] }));
    if (state !== EAppState.background) checkVersion();
  });
  useDeepLinking();
  useUserIPInfo();

  useEffect(() => {
    void readDeviceId();
    readAppInstanceId();
    dispatch(loadConfig());
    if (!isWeb) dispatch(initCaptcha());
    checkVersion(true);
    // Empty on phones. The phone app in a browser takes a `token` from the address, too.
    dispatch(initAuthRequest(pageQuery));
    void preloadNavigation();
    supportChat.boot();
    void supportChat.updateUser({ customAttributes: { sessionId } });
    // Once a launch.
  }, [dispatch, checkVersion]);

  // Before any record of the change, which says whether the app is connected.
  useLayoutEffect(() => {
    dispatch(setIsConnected(isConnected));
  }, [dispatch, isConnected]);
}
