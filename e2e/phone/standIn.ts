import { SharedObject } from './SharedObject';
import type { PhoneSystem } from './PhoneSystem';

/** Asked of every object, to find out whether it is a promise, an element or a module. */
const questions = ['then', 'toJSON', '$$typeof', '__esModule', 'prototype'];

/** Nobody waits for their answer, or without one a default counts. */
const harmless = [
  /\.(addListener|removeListeners?|removeAllListeners|startObserving|stopObserving|set[A-Z]\w*)$/,
  /^(BlobModule|ExpoKeepAwake|SoundManager)\./,
  /^(NativeAnimated(Turbo)?Module|NativeReactNativeFeatureFlagsCxx|RNGestureHandlerModule)\./,
  /\.(announceForAccessibility|initCaptcha)$/,
];

/**
 * A native module with the functions that journeys need. Notes what it is asked for; what it doesn't know fails
 * with its name.
 */
function standIn(module: string, members: object, { engine, note, fail }: PhoneSystem) {
  const ownArgs = (arg: unknown) =>
    typeof arg === 'function'
      ? (...answer: unknown[]) => arg(...answer.map(each => engine.own(each)))
      : arg;
  const noted =
    (name: string, run: (...args: unknown[]) => unknown) =>
    (...args: unknown[]) => {
      note({ name, args });
      return engine.own(run(...args.map(ownArgs)));
    };

  return new Proxy(members, {
    get(_, key) {
      const member = Reflect.get(members, key);
      if (typeof key === 'symbol' || questions.includes(key)) return member;
      const name = `${module}.${key}`;
      if (/^[A-Z]/.test(key)) {
        // A class: packages extend it as soon as they are loaded.
        if (!member) Reflect.set(members, key, class extends SharedObject {});
        return Reflect.get(members, key);
      }
      if (key in members) {
        return typeof member === 'function' ? noted(name, member.bind(members)) : member;
      }
      if (harmless.some(pattern => pattern.test(name))) return noted(name, () => undefined);
      return () => {
        throw fail(`The app asked for ${name}, which has no stand-in in e2e/phone yet.`);
      };
    },
  });
}

/** Packages look for them and do without: they belong to development, or to other storage. */
const absent = [
  'DevLauncher',
  'EXDevLauncher',
  'ExpoAppMetrics',
  'ExpoGo',
  'ExpoObserve',
  'ExpoUpdates',
  'NativePerformanceCxx',
  'PlatformLocalStorage',
  'RNC_AsyncSQLiteDBStorage',
];

/** All native modules by name, each made when it is first asked for; `common` is what each of them has. */
export function standIns(table: Record<string, object>, system: PhoneSystem, common = {}) {
  const made: Record<string, object> = {};
  return new Proxy(made, {
    get(_, name) {
      if (typeof name === 'symbol' || absent.includes(name)) return null;
      return (made[name] ??= standIn(name, { ...common, ...table[name] }, system));
    },
  });
}
