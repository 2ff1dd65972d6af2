import { setTimeout } from 'node:timers/promises';
import { expoGlobals } from './expoGlobals';
import { Fabric } from './Fabric';
import { PhoneEngine } from './PhoneEngine';
import { phoneScript } from './phoneScript';
import type { Call, Device, PhoneOs, PhoneSystem, SystemDialog } from './PhoneSystem';
import { pushResponse } from './pushResponse';
import type { PushMessage } from './pushResponse';
import { reactNativeGlobals } from './reactNativeGlobals';
import { heightInside, windowSize } from './sizeOf';
import { inReach, inSight, isInput, textOf } from './View';
import type { View } from './View';

interface Opening {
  /** Of somebody who has signed in before: `await backend.signIn('ana@acme.test')`. */
  token?: string;
  link?: string;
  /** The message whose tap opens the app. */
  push?: PushMessage;
}

/** Nothing that works gets near it, on a busy machine either. */
const PATIENCE = 60_000;

/** A phone on which the app is installed, and a finger. */
export class Phone {
  /** What the app has asked its native modules for, oldest first. */
  readonly calls: Call[] = [];
  readonly device: Device;
  private app?: PhoneSystem;
  private dialog?: SystemDialog;
  /** What opens the app again when it has restarted itself. */
  private restart?: NodeJS.Immediate;
  private restarts = 0;
  /** Of the screen that the app draws; React Native gives each a number of its own. */
  private screen?: number;
  private screens = 0;
  /** Why the app has ended by itself, or what this phone can't do. */
  failure?: string;
  private touches = 0;

  constructor(
    os: PhoneOs,
    private readonly backend: string,
  ) {
    this.device = {
      os,
      stored: new Map(),
      secured: new Map(),
      disk: new Map(),
      language: 'en-US',
      isRtl: false,
      email: 'ana@acme.test',
    };
  }

  /** Starts the app with what the phone has stored, or brings it back to the front. */
  async open({ token, link, push }: Opening = {}) {
    const { os, stored, secured } = this.device;
    const response = push && pushResponse(os, push);
    if (this.app) {
      this.app.pushResponse = response ?? this.app.pushResponse;
      this.app.emit('appStateDidChange', { app_state: 'active' });
      if (link) this.app.link = link;
      if (this.screen === undefined) this.draw(this.app);
      else if (link) this.app.emit('url', { url: link });
      if (response) this.app.emit('onDidReceiveNotificationResponse', response);
      return;
    }
    if (token) {
      secured.set('token', token);
      stored.set('isTokenWritten', 'true');
    }
    const engine = new PhoneEngine();
    const callable: PhoneSystem['callable'] = {};
    const call = (module: string, name: string, ...args: unknown[]) =>
      engine.call(() => callable[module]()[name](...args.map(arg => engine.own(arg))));
    this.app = {
      device: this.device,
      backend: this.backend,
      engine,
      fabric: new Fabric(engine),
      link: link ?? null,
      pushResponse: response ?? null,
      callable,
      emit: (event, ...args) => call('RCTDeviceEventEmitter', 'emit', event, ...args),
      note: each => void this.calls.push(each),
      show: dialog => void (this.dialog = dialog),
      closeScreen: () => {
        this.app?.fabric.close(this.screen!);
        this.screen = undefined;
      },
      restart: () => {
        const link = this.app?.link ?? undefined;
        this.kill();
        this.restarts++;
        this.restart = setImmediate(() => this.open({ link }));
      },
      fail: reason => {
        this.failure ??= reason;
        return new engine.globals.Error(reason);
      },
    };
    Object.assign(engine.globals, reactNativeGlobals(this.app), expoGlobals(this.app));
    engine.run(await phoneScript(os));
    this.draw(this.app);
  }

  private draw({ engine, callable }: PhoneSystem) {
    // As React tells its roots from views.
    const rootTag = (this.screen = this.screens++ * 10 + 1);
    const props = engine.own({ rootTag, initialProps: {}, fabric: true });
    engine.call(() => callable.AppRegistry().runApplication('main', props));
  }

  background() {
    this.app?.emit('appStateDidChange', { app_state: 'background' });
  }

  /** Ends the app, as the system does when it needs the memory. */
  kill() {
    clearImmediate(this.restart);
    this.app?.engine.stop();
    this.app = undefined;
    this.screens = 0;
    this.dialog = undefined;
  }

  /** Takes the app off the phone, with all it has stored. */
  uninstall() {
    this.kill();
    this.device.stored.clear();
    if (this.device.os === 'android') this.device.secured.clear();
  }

  /** What is to be read, in the order in which it is drawn; what stands in fields among it. */
  texts() {
    const { texts, buttons } = this.dialog ?? { texts: [], buttons: [] };
    return [
      ...this.views()
        .filter(view => view.kind === 'RCTText' || isInput(view))
        .map(textOf),
      ...texts,
      ...buttons.map(({ text }) => text),
    ];
  }

  /** Until this text, or one that contains it, is in sight. */
  async waitFor(text: string) {
    await this.until(`"${text}"`, () => this.texts().some(each => each.includes(text)));
  }

  /** Until the app has restarted itself. */
  async waitForRestart() {
    await this.until('A restart', () => this.restarts > 0);
  }

  /** Taps what has this label, text or test id; the uppermost, if there are several. */
  async press(name: string) {
    if (this.dialog) return this.answer(this.dialog, name);
    // A group names what stands in it; no finger means the group.
    const view = await this.find(name, ({ props }) => props.role !== 'group');
    const touch = {
      identifier: 0,
      target: view.tag,
      pageX: 0,
      pageY: 0,
      locationX: 0,
      locationY: 0,
      // Fingers take a second from one tap to the next: no double taps.
      timestamp: ++this.touches * 1000,
    };
    this.app?.fabric.send(view, 'topTouchStart', {
      ...touch,
      touches: [touch],
      changedTouches: [touch],
    });
    this.app?.fabric.send(view, 'topTouchEnd', { ...touch, touches: [], changedTouches: [touch] });
  }

  private answer({ texts, buttons }: SystemDialog, name: string) {
    const button = buttons.find(({ text }) => text === name);
    if (!button) throw new Error(`"${texts[0]}" lies over the app, and has no "${name}".`);
    this.dialog = undefined;
    button.press();
  }

  /** Writes into the field with this label, hint or test id, in place of what stood there. */
  async type(label: string, text: string) {
    const field = await this.find(label, isInput);
    this.app?.fabric.send(field, 'topFocus');
    this.app?.fabric.send(field, 'topChange', { text, eventCount: ++this.touches });
  }

  /** Android's own Back; iPhones only have the one that the app draws. */
  async back() {
    if (this.device.os === 'ios') await this.press('back-button-header');
    else this.app?.emit('hardwareBackPress');
  }

  /** Scrolls the longest list down until this text is there. */
  async scrollTo(text: string) {
    let y = 0;
    await this.until(`"${text}" in the list`, () => {
      if (this.texts().some(each => each.includes(text))) return true;
      const lists = this.views().filter(({ kind }) => kind === 'RCTScrollView');
      const [longest] = lists.sort((a, b) => heightInside(b) - heightInside(a));
      if (longest) this.app?.fabric.scroll(longest, (y += windowSize.height / 2));
      return false;
    });
  }

  private views() {
    return inSight(this.app?.fabric.views ?? []);
  }

  private find(name: string, isMeant: (view: View) => boolean) {
    const isNamed = (view: View) => {
      const { accessibilityLabel, placeholder, testID } = view.props;
      const text = view.kind === 'RCTText' ? textOf(view) : undefined;
      return [accessibilityLabel, placeholder, testID, text].includes(name);
    };
    return this.until(`"${name}"`, () =>
      inReach(this.app?.fabric.views ?? []).findLast(view => isMeant(view) && isNamed(view)),
    );
  }

  private async until<Found>(what: string, find: () => Found | undefined | false) {
    const end = Date.now() + PATIENCE;
    for (;;) {
      if (this.failure) throw new Error(this.failure);
      const found = find();
      if (found) return found;
      if (Date.now() > end)
        throw new Error(`${what} doesn't come. On the screen:\n${this.texts().join('\n')}`);
      await setTimeout(20);
    }
  }
}
