import { useEffect, useLayoutEffect } from 'react';
import { useDispatch } from 'react-redux';
import { AppState } from 'react-native';
import { initAuthRequest } from '@/data/accounts/auth/authSlice';
import { EAppState } from '@/core/activity/appActivityRecords';
import {
  applyExternalAction,
  initCaptcha,
  loadConfig,
  log,
  logError,
  setAppState,
  setIsConnected,
  setUserIPInfo,
} from '@/core/activity/appActivitySlice';
import { withoutSecretsInText } from '@/core/errors/describeError';
import { sessionId } from '@/core/http/sessionId';
import { readDeviceId } from '@/core/tracking/genericProps';
import { supportChat } from '@/core/tracking/supportChat';
import { readAppInstanceId } from '@/core/tracking/userIdentity';
import { useNetworkState } from '@/platform/network/useNetworkState';
import { isWeb } from '@/platform/os';
import { pageQuery } from '@/platform/page/pageQuery';
import { links } from '@/platform/links/links';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import { getUserIPInfo } from '@/core/services/appServices';

/** The query of a link is an external action. */
const actionOfLink = (link: string) =>
  Object.fromEntries(new URLSearchParams(link.split('?')[1] ?? ''));

/** Services that count opened links carry the true one in this parameter. */
const CANONICAL = '$canonical_url';

/** Hands on the link that launched the app and every later one. */
function useDeepLinking() {
  const dispatch = useDispatch();
  useEffect(() => {
    const handle = (link: string | null) => {
      if (!link) return;
      const { [CANONICAL]: canonical, ...params } = actionOfLink(link);
      if (canonical) {
        const { recovery_token: _token, code: _code, ...told } = params;
        const data = { link: withoutSecretsInText(canonical), params: told };
        dispatch(log({ event: 'useDeepLinking.onOpenComplete: success', data }));
      }
      dispatch(applyExternalAction(canonical ? actionOfLink(canonical) : params));
    };
    links
      .getInitial()
      .then(handle)
      .catch(error =>
        dispatch(logError({ event: 'useDeepLinking.onOpenComplete: error', data: { error } })),
      );
    return links.onOpened(handle);
  }, [dispatch]);
}

/** One look-up a launch: the phone field starts in the user's country. */
function useUserIPInfo() {
  const dispatch = useDispatch();
  useEffect(() => {
    getUserIPInfo().then(
      info => dispatch(setUserIPInfo(info)),
      error => dispatch(logError({ event: 'getUserIPInfo: error', error })),
    );
  }, [dispatch]);
}

const isReported = (state: string): state is EAppState => Object.hasOwn(EAppState, state);

/** Reports "launch" once, then every change of the system's app state. */
function useOnAppStateChange(handler: (state: EAppState) => void) {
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
    supportChat.boot();
    void supportChat.updateUser({ customAttributes: { sessionId } });
    // Once a launch.
  }, [dispatch, checkVersion]);

  // Before any record of the change, which says whether the app is connected.
  useLayoutEffect(() => {
    dispatch(setIsConnected(isConnected));
  }, [dispatch, isConnected]);
}
