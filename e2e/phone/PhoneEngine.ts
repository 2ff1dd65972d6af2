import { createContext, runInContext } from 'node:vm';
import type { Script } from 'node:vm';
import hermesLacks from './hermesLacks.json';

type Task = (...args: unknown[]) => void;

interface Globals {
  [name: string]: unknown;
  Array: ArrayConstructor;
  Error: ErrorConstructor;
  Object: ObjectConstructor;
  Uint8Array: Uint8ArrayConstructor;
  /** React Native's; there once the app's script has begun. */
  ErrorUtils?: { reportFatalError(error: unknown): void };
  RN$stopSurface?: (rootTag: number) => void;
}

/**
 * A world of its own for one launch of the app, with the built-ins of Hermes and none of Node's: what Node has
 * and Hermes lacks was read in its sources, in the branch that React Native 0.86 ships (250829098.0.0-stable). What is
 * still to come when the app ends never runs.
 */
export class PhoneEngine {
  readonly globals: Globals;
  private readonly context = createContext();
  private readonly timers = new Map<number, NodeJS.Timeout>();
  private lastTimer = 0;
  private isStopped = false;

  constructor() {
    this.globals = runInContext('globalThis', this.context);
    for (const path of hermesLacks) this.remove(path.split('.'));
    const { Uint8Array: Bytes } = this.globals;
    const clear = (id: number) => {
      clearTimeout(this.timers.get(id));
      this.timers.delete(id);
    };
    Object.assign(this.globals, {
      // React Native's own Promise is for engines without one.
      HermesInternal: { hasPromise: () => true },
      TextEncoder: class {
        encode = (text = '') => new Bytes(Buffer.from(text));
      },
      atob,
      btoa,
      setTimeout: (task: Task, ms?: number, ...args: unknown[]) =>
        this.later(() => task(...args), ms),
      clearTimeout: clear,
      setInterval: (task: Task, ms?: number, ...args: unknown[]) =>
        this.later(() => task(...args), ms, true),
      clearInterval: clear,
      requestAnimationFrame: (task: Task) => this.later(() => task(performance.now()), 16),
      cancelAnimationFrame: clear,
    });
  }

  run(script: Script) {
    script.runInContext(this.context);
  }

  /** Data as the app's own: objects of another world fail where their kind is looked at. */
  own(value: unknown): unknown {
    const { Array: List, Object: Plain } = this.globals;
    if (value instanceof Promise) return value.then(answer => this.own(answer));
    if (Array.isArray(value)) return List.from(value, each => this.own(each));
    if (value?.constructor !== Object) return value;
    return Plain.fromEntries(Object.entries(value).map(([key, each]) => [key, this.own(each)]));
  }

  /** Lets the system call the app; what the app throws then is its own failure. */
  call(task: () => void) {
    if (this.isStopped) return;
    try {
      task();
    } catch (error) {
      if (!this.globals.ErrorUtils) throw error;
      this.globals.ErrorUtils.reportFatalError(error);
    }
  }

  later(task: () => void, ms = 0, isRepeated = false) {
    const id = ++this.lastTimer;
    if (this.isStopped) return id;
    const run = () => {
      if (!isRepeated) this.timers.delete(id);
      this.call(task);
    };
    this.timers.set(id, isRepeated ? setInterval(run, ms) : setTimeout(run, ms));
    return id;
  }

  stop() {
    this.isStopped = true;
    this.timers.forEach(timer => clearTimeout(timer));
    this.timers.clear();
  }

  private remove(path: string[]) {
    const name = path.pop()!;
    let owner: Record<string, unknown> | undefined = this.globals;
    for (const step of path) owner = owner?.[step] as typeof owner;
    // Newer engines hold on to `Symbol.dispose`.
    if (owner) Reflect.deleteProperty(owner, name);
  }
}
