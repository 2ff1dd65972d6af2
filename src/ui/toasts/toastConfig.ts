import type { ComponentType } from 'react';
import { CopySuccessToast } from './CopySuccessToast';
import { NetworkErrorToast } from './NetworkErrorToast';
import { Notice } from './Notice';
import type { ToastKind, ToastProps } from './toastList';

/** What draws each kind of toast. */
export const toastConfig: { [Kind in ToastKind]: ComponentType<ToastProps[Kind]> } = {
  networkError: NetworkErrorToast,
  copySuccess: CopySuccessToast,
  notice: Notice,
};
