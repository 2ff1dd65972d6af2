import type { Failure } from '@/core/errors/failureOf';
import { sharedValue } from '@/platform/lifecycle/sharedValue';

/** What each kind of toast is shown with; `notice` is the plain one of `toast(text)`. */
export interface ToastProps {
  networkError: { failure?: Failure };
  copySuccess: {
    /** The subject of the vesk, playlist or quiz that was copied. */
    veskName: string;
    /** The organization it went to, unless that is the active one. */
    workspaceName?: string | false | null;
  };
  notice: { text: string };
}

export type ToastKind = keyof ToastProps;

export type ToastEntry = {
  [Kind in ToastKind]: { id: number; kind: Kind; props: ToastProps[Kind]; isLeaving: boolean };
}[ToastKind];

const SHOWN_MS = 4000;
export const LEAVING_MS = 200;
const MOST = 3;

let lastId = 0;
export const toasts = sharedValue<readonly ToastEntry[]>([]);
const timers = new Map<number, ReturnType<typeof setTimeout>>();

function leaveLater(id: number) {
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
  timers.set(id, setTimeout(leave, SHOWN_MS));
}

/** Shows a toast for four seconds. One that says the same stays longer instead of showing twice. */
export function addToast<Kind extends ToastKind>(kind: Kind, props: ToastProps[Kind]) {
  const said = JSON.stringify(props);
  const same = toasts
    .get()
    .find(toast => !toast.isLeaving && toast.kind === kind && JSON.stringify(toast.props) === said);
  if (same) return leaveLater(same.id);
  const toast = { id: ++lastId, kind, props, isLeaving: false } as ToastEntry;
  toasts.set([...toasts.get().slice(1 - MOST), toast]);
  leaveLater(toast.id);
}
