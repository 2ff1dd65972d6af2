import type { PhoneSystem } from './PhoneSystem';
import { reactNativeModules } from './reactNativeModules';
import { standIns } from './standIn';

const unmoved: Record<string, unknown> = {
  getSettledUpdates: [],
  synchronizableGetBlocking: false,
};

/** What React Native installs before the app's script begins. */
export function reactNativeGlobals(system: PhoneSystem) {
  const { callable, engine, fabric } = system;
  const modules = standIns(reactNativeModules(system), system);
  // For animations on the phone's own thread, which don't run here: takes whatever it is handed, and says that
  // nothing has moved.
  const ignoring = new Proxy(
    {},
    { get: (_, name) => () => engine.own(name in unmoved ? unmoved[String(name)] : {}) },
  );
  return {
    RN$Bridgeless: true,
    RN$registerCallableModule: (name: string, get: PhoneSystem['callable'][string]) => {
      callable[name] = get;
    },
    // For screen readers, when the button that they should return to has gone.
    RN$LegacyInterop_UIManager_getConstants: () =>
      engine.own({ AccessibilityEventTypes: { typeViewFocused: 8 } }),
    RN$LegacyInterop_UIManager_getConstantsForViewManager: () => ({}),
    RN$LegacyInterop_UIManager_getDefaultEventTypes: () => ({}),
    __nativeComponentRegistry__hasComponent: () => true,
    __reanimatedModuleProxy: ignoring,
    __turboModuleProxy: (name: string) => modules[name],
    __workletsModuleProxy: ignoring,
    nativeFabricUIManager: fabric.manager,
    // Crashes come as such; what the app writes into the console is for developers.
    nativeLoggingHook: () => undefined,
    nativeModuleProxy: modules,
    nativePerformanceNow: () => performance.now(),
  };
}
