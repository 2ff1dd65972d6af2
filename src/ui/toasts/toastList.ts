import type { Action } from '@reduxjs/toolkit';
import type { Failure } from '@/core/errors/failureOf';
import { sharedValue } from '@/platform/lifecycle/sharedValue';

/** What each kind of toast is shown with; `notice` is the plain one of `toast(text)`. */
export interface ToastProps {
  networkError: {
    failure?: Failure;
    /** What has failed, where its maker may be elsewhere by now. */
    title?: string;
  };
  copySuccess: {
    /** The subject of the vesk, playlist or quiz that was copied. */
    veskName: string;
    /** The organization it went to, unless that is the active one. */
    workspaceName?: string | false | null;
    /** Offered when the copy is somewhere else than its maker. */
    open?: Action;
  };
  notice: {
    text: string;
    open?: Action;
  };
}

export type ToastKind = keyof ToastProps;

type ToastEntry = {
  [Kind in ToastKind]: {
    id: number;
    kind: Kind;
    props: ToastProps[Kind];
    /** When it came, ms since 1970. */
    since: number;
    isLeaving: boolean;
  };
}[ToastKind];

const SHOWN_MS = 4000;
/** With a button: it has to be read, found and pressed. */
const OFFERED_MS = 15_000;
export const LEAVING_MS = 200;
const MOST = 3;

let lastId = 0;
export const toasts = sharedValue<readonly ToastEntry[]>([]);
const timers = new Map<number, ReturnType<typeof setTimeout>>();

function leaveLater({ id, props }: ToastEntry, after?: number) {
  clearTimeout(timers.get(id));
  const leave = () => {
    toasts.set(
      toasts.get().map(toast => (toast.id === id ? { ...toast, isLeaving: true } : toast)),
    );
    timers.set(id, setTimeout(remove, LEAVING_MS));
  };
  const remove = () => {
    timers.delete(id);
    toasts.set(toasts.get().filter(toast => toast.id !== id));
  };
  const isOffer = 'open' in props && props.open;
  timers.set(id, setTimeout(leave, after ?? (isOffer ? OFFERED_MS : SHOWN_MS)));
}

/** Said just before the way to another screen, it is meant for that one, ms. */
const FRESH_MS = 600;

/** A word of success ends with the screen on which it was said: it would lie over the next title. */
export function leaveWithScreen() {
  for (const toast of toasts.get()) {
    const isDone =
      toast.kind === 'notice' && !toast.props.open && Date.now() - toast.since > FRESH_MS;
    if (isDone && !toast.isLeaving) leaveLater(toast, 0);
  }
}

/** What a notice says is over, or what it offers is open: it would lie over that. */
export function endToast(about: string | Action) {
  for (const toast of toasts.get()) {
    if (Object.values<unknown>(toast.props).includes(about)) leaveLater(toast, 0);
  }
}

/** Shows a toast for a while. One that says the same stays longer instead of showing twice. */
export function addToast<Kind extends ToastKind>(kind: Kind, props: ToastProps[Kind]) {
  const said = JSON.stringify(props);
  const same = toasts
    .get()
    .find(toast => !toast.isLeaving && toast.kind === kind && JSON.stringify(toast.props) === said);
  if (same) return leaveLater(same);
  const toast = { id: ++lastId, kind, props, since: Date.now(), isLeaving: false } as ToastEntry;
  toasts.set([...toasts.get().slice(1 - MOST), toast]);
  leaveLater(toast);
}
