import { dialogModules } from './dialogModules';
import { zipSync } from 'fflate';
import { insets } from './Fabric';
import { networking } from './networking';
import { placesOf } from './placesOf';
import type { Frame } from './placesOf';
import type { PhoneSystem } from './PhoneSystem';
import { windowSize } from './sizeOf';

interface Crash {
  message: string;
  stack: Frame[];
  isFatal: boolean;
}

interface AnimationConfig {
  iterations?: number;
  frames?: number[];
  toValue?: number;
}

type Done = (error: null, answer?: unknown) => void;

/** Of React Native and other packages: what journeys need of each, by its name. */
export function reactNativeModules(system: PhoneSystem): Record<string, object> {
  const { device, engine, fabric, fail } = system;
  const { os, stored } = device;
  const scale = 3;
  const pixels = {
    width: windowSize.width * scale,
    height: windowSize.height * scale,
    scale,
    fontScale: 1,
    densityDpi: 160 * scale,
  };
  const points = { ...windowSize, scale, fontScale: 1 };
  const metrics = { insets, frame: { x: 0, y: 0, ...windowSize } };
  const later = (task: () => void) => void engine.later(task);

  const animations = {
    /** An endless one never tells of its end. */
    startAnimatingNode(
      _id: number,
      _node: number,
      config: AnimationConfig,
      done?: (end: object) => void,
    ) {
      if (config.iterations === -1) return;
      const ms = (config.frames?.length ?? 20) * 16;
      engine.later(() => done?.({ finished: true, value: config.toValue }), ms);
    },
    getValue: (_node: number, tell: (value: number) => void) => tell(0),
  };

  return {
    PlatformConstants: {
      getConstants: () => ({
        isTesting: false,
        reactNativeVersion: { major: 0, minor: 86, patch: 3 },
        ...(os === 'ios'
          ? { osVersion: '19.0', systemName: 'iOS', interfaceIdiom: 'phone' }
          : { Version: 36, Release: '16', Brand: 'google', Model: 'Pixel', uiMode: 'normal' }),
      }),
    },
    DeviceInfo: {
      getConstants: () => ({
        Dimensions:
          os === 'ios'
            ? { window: points, screen: points }
            : { windowPhysicalPixels: pixels, screenPhysicalPixels: pixels },
      }),
    },
    SourceCode: { getConstants: () => ({ scriptURL: 'file:///app/index.bundle' }) },
    I18nManager: {
      getConstants: () => ({
        isRTL: device.isRtl,
        doLeftAndRightSwapInRTL: true,
        localeIdentifier: device.language.replace('-', '_'),
      }),
      allowRTL: () => undefined,
      // It counts from the next start on.
      forceRTL: (isRtl: boolean) => void (device.isRtl = isRtl),
    },
    ...dialogModules(system),
    StatusBarManager: { getConstants: () => ({ HEIGHT: insets.top, DEFAULT_BACKGROUND_COLOR: 0 }) },
    // As in the browser journeys: less motion.
    AccessibilityInfo: {
      isReduceMotionEnabled: (tell: (isOn: boolean) => void) => tell(true),
      isTouchExplorationEnabled: (tell: (isOn: boolean) => void) => tell(false),
    },
    AccessibilityManager: {
      getCurrentReduceMotionState: (tell: (isOn: boolean) => void) => tell(true),
      getCurrentVoiceOverState: (tell: (isOn: boolean) => void) => tell(false),
    },
    NativeAnimatedModule: animations,
    NativeAnimatedTurboModule: animations,
    AppState: {
      getConstants: () => ({ initialAppState: 'active' }),
      getCurrentAppState: (tell: (state: object) => void) => tell({ app_state: 'active' }),
    },
    ExceptionsManager: {
      // Further lines of the message name the components around the place.
      reportException: ({ message, stack, isFatal }: Crash) => {
        if (isFatal)
          fail(`The app has crashed. ${message.split('\n')[0]}\n${placesOf(stack).join('\n')}`);
      },
    },
    Networking: networking(system),
    RNZipArchive: {
      async zipFolder(folder: string, archive: string) {
        const inside = [...device.disk].filter(([uri]) => uri.startsWith(`file://${folder}/`));
        if (inside.length === 0) throw new Error(`There is no folder ${folder}`);
        device.disk.set(`file://${archive}`, new Uint8Array(zipSync(Object.fromEntries(inside))));
        return archive;
      },
    },
    // Newer systems have no such permission, and say no.
    PermissionsAndroid: { requestPermission: async () => 'denied' },
    NativeMicrotasksCxx: {
      queueMicrotask: (task: () => void) => queueMicrotask(() => engine.call(task)),
    },
    NativeIdleCallbacksCxx: {
      requestIdleCallback: (task: (deadline: object) => void) =>
        engine.later(() => task({ didTimeout: false, timeRemaining: () => 10 }), 20),
    },
    NativeDOMCxx: { ...fabric.measuring(), linkRootNode: () => ({}) },
    RNCAsyncStorage: {
      multiGet: (keys: string[], done: Done) =>
        later(() =>
          done(
            null,
            keys.map(key => [key, stored.get(key) ?? null]),
          ),
        ),
      multiSet(entries: [string, string][], done: Done) {
        entries.forEach(([key, value]) => stored.set(key, value));
        later(() => done(null));
      },
      multiRemove(keys: string[], done: Done) {
        keys.forEach(key => stored.delete(key));
        later(() => done(null));
      },
      getAllKeys: (done: Done) => later(() => done(null, [...stored.keys()])),
    },
    RNCNetInfo: {
      getCurrentState: async () => ({ type: 'wifi', isConnected: true, isInternetReachable: true }),
    },
    RNCSafeAreaContext: { getConstants: () => ({ initialWindowMetrics: metrics }) },
    DeviceEventManager: { invokeDefaultBackPressHandler: system.closeScreen },
    IntentAndroid: {},
    LinkingManager: {},
  };
}
