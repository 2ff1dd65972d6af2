import { useCallback, useEffect } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { logError } from '@/core/activity/appActivitySlice';
import { useBufferedTasks } from '@/ui/modal/useBufferedTasks';
import type { OnClosePanel } from './bottomPanelMenus';
import {
  bottomPanelDataSelector,
  bottomPanelVisibleSelector,
  clearBottomPanel,
  hideBottomPanel,
  type BottomPanelState,
} from './bottomPanelSlice';

/** A menu's action runs only once the sheet is gone, and only if that menu asked for it. */
export function useBottomPanel() {
  const dispatch = useDispatch();
  const store = useStore<{ bottomPanel: BottomPanelState }>();
  const isVisible = useSelector(bottomPanelVisibleSelector);
  const { componentName, componentProps } = useSelector(bottomPanelDataSelector);
  const { addTask, clearTasks, callNextTask } = useBufferedTasks();

  useEffect(clearTasks, [clearTasks, componentProps]);

  const hide = useCallback(() => void dispatch(hideBottomPanel()), [dispatch]);

  const onClosePanel: OnClosePanel = useCallback(
    action => {
      if (action) addTask('chosen', action);
      hide();
    },
    [addTask, hide],
  );

  const onModalHide = async () => {
    try {
      await callNextTask();
    } catch (error) {
      dispatch(logError({ event: 'BottomPanel: menu action', error }));
    }
    // The action may have opened the next menu.
    if (store.getState().bottomPanel.componentProps === componentProps)
      dispatch(clearBottomPanel());
    componentProps.onModalHide?.();
  };

  return { isVisible, componentName, componentProps, hide, onClosePanel, onModalHide };
}
