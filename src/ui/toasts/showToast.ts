import type { EToastTypes } from './EToastTypes';
import { addToast, type ToastProps } from './toastList';

/** Shows one of the app's toasts; from workflows too, outside any screen. */
export function showToast(
  type: typeof EToastTypes.networkError,
  props?: ToastProps['networkError'],
): void;
export function showToast(
  type: typeof EToastTypes.copySuccess,
  props: ToastProps['copySuccess'],
): void;
export function showToast(type: EToastTypes, props: object = {}) {
  addToast(type, props as ToastProps[EToastTypes]);
}
