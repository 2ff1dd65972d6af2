export interface View {
  tag: number;
  /** Such as "RCTView" or "RCTScrollView"; texts stand in children of the kind "RCTRawText". */
  kind: string;
  /** What React Native hands over: styles among them, functions as `true`. */
  props: Record<string, unknown>;
  children: View[];
  /** React's own handle, by which it knows whose event it is. */
  owner: object;
}

/** To the app a view is an object of the engine: packages know those by their yes to every `in`. */
export const makeView = (view: View) => new Proxy(view, { has: () => true });

export const isInput = ({ kind }: View) => /TextInput/.test(kind);

export const textOf = (view: View): string =>
  view.kind === 'RCTRawText' || isInput(view)
    ? String(view.props.text ?? '')
    : view.children.map(textOf).join('');

/** Out of sight, as screens below the front one are. */
const isHidden = ({ props }: View) =>
  props.display === 'none' ||
  props.activityState === 0 ||
  props.accessibilityElementsHidden === true ||
  props.importantForAccessibility === 'no-hide-descendants';

/** In sight, but no finger moves it. */
const isInert = ({ props }: View) =>
  props.pointerEvents === 'none' ||
  (props.accessibilityState as { disabled?: boolean } | undefined)?.disabled === true;

const without = (isOut: (view: View) => boolean, views: View[]): View[] =>
  views.filter(view => !isOut(view)).flatMap(view => [view, ...without(isOut, view.children)]);

/** All that can be seen, in the order in which it is drawn. */
export const inSight = (views: View[]) => without(isHidden, views);

export const inReach = (views: View[]) => without(view => isHidden(view) || isInert(view), views);
