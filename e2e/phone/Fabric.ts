import type { PhoneEngine } from './PhoneEngine';
import { heightInside, sizeOf, windowSize } from './sizeOf';
import { inSight, makeView } from './View';
import type { View } from './View';

type Props = View['props'];
type Measured = (...values: number[]) => void;
type EventHandler = (owner: object, type: string, event: object) => void;

const frame = { x: 0, y: 0, ...windowSize };
export const insets = { top: 24, right: 0, bottom: 24, left: 0 };

const nothing = () => undefined;

/** Stands in for the part of React Native that makes native views: keeps a tree of plain objects. */
export class Fabric {
  /** What is on the screen. */
  views: View[] = [];
  private handleEvent: EventHandler = nothing;
  /** The last size that the app was told, by React's handle: it outlives the copies of a view. */
  private readonly told = new WeakMap<object, string>();

  constructor(private readonly engine: PhoneEngine) {}

  /** Sends an event, such as "topScroll", to the handlers of a view and of those around it. */
  send({ owner, tag }: View, type: string, event: object = {}) {
    const own = this.engine.own({ target: tag, ...event }) as object;
    this.engine.call(() => this.handleEvent(owner, type, own));
  }

  /** What React Native's renderer calls. */
  readonly manager = {
    createNode: (tag: number, kind: string, _root: number, props: Props, owner: object) =>
      makeView({ tag, kind, props: { ...props }, children: [], owner }),
    cloneNodeWithNewProps: (view: View, props: Props) =>
      makeView({ ...view, props: { ...view.props, ...props } }),
    cloneNodeWithNewChildren: (view: View) => makeView({ ...view, children: [] }),
    cloneNodeWithNewChildrenAndProps: (view: View, props: Props) =>
      makeView({ ...view, props: { ...view.props, ...props }, children: [] }),
    appendChild: (view: View, child: View) => void view.children.push(child),
    createChildSet: (): View[] => [],
    appendChildToSet: (set: View[], view: View) => void set.push(view),
    completeRoot: (_root: number, views: View[]) => {
      this.views = views;
      this.engine.later(() => this.tellSizes());
    },
    registerEventHandler: (handler: EventHandler) => {
      this.handleEvent = handler;
    },
    dispatchCommand: (view: View, command: string, args: unknown[]) =>
      this.engine.later(() => this.command(view, command, args)),
    setNativeProps: nothing,
    findShadowNodeByTag_DEPRECATED: nothing,
    sendAccessibilityEvent: nothing,
    setIsJSResponder: nothing,
    unstable_DefaultEventPriority: 32,
    unstable_DiscreteEventPriority: 2,
    unstable_ContinuousEventPriority: 8,
    unstable_IdleEventPriority: 268435456,
    unstable_getCurrentEventPriority: () => 32,
    ...this.measuring(),
  };

  /** The same questions, as the web-like methods of views ask them: the module "NativeDOMCxx". */
  measuring() {
    const sizes = (view: View) => {
      const { width, height } = sizeOf(view);
      return [0, 0, width, height] as const;
    };
    return {
      getBoundingClientRect: sizes,
      measure: (view: View, tell: Measured) => tell(...sizes(view), 0, 0),
      measureInWindow: (view: View, tell: Measured) => tell(...sizes(view)),
      measureLayout: (view: View, _of: View, _fail: () => void, tell: Measured) =>
        tell(...sizes(view)),
    };
  }

  /** Takes the screen away from the app. */
  close(rootTag: number) {
    this.views = [];
    this.engine.call(() => this.engine.globals.RN$stopSurface?.(rootTag));
  }

  /** Scrolls to a place, in points from the top, and stops at the end. */
  scroll(view: View, to: number) {
    const size = sizeOf(view);
    const height = heightInside(view);
    this.send(view, 'topScroll', {
      contentOffset: { x: 0, y: Math.max(0, Math.min(to, height - size.height)) },
      contentSize: { width: size.width, height },
      layoutMeasurement: size,
      contentInset: { top: 0, right: 0, bottom: 0, left: 0 },
      velocity: { x: 0, y: 1 },
      zoomScale: 1,
    });
  }

  /** What the app asks a view itself to do. */
  private command(view: View, command: string, args: unknown[]) {
    if (command === 'focus') this.send(view, 'topFocus');
    if (command === 'blur') this.send(view, 'topBlur');
    if (command === 'scrollTo') this.scroll(view, Number(args[1]));
  }

  private tellSizes() {
    for (const view of inSight(this.views)) {
      if (view.kind === 'RNCSafeAreaProvider')
        this.tell(view, 'topInsetsChange', { insets, frame });
      if (view.props.onLayout) {
        this.tell(view, 'topLayout', { layout: { x: 0, y: 0, ...sizeOf(view) } });
      }
    }
  }

  private tell(view: View, type: string, event: object) {
    const news = JSON.stringify(event);
    if (this.told.get(view.owner) === news) return;
    this.told.set(view.owner, news);
    this.send(view, type, event);
  }
}
