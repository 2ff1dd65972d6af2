import { useEffect, useRef, useState } from 'react';
import { useStore } from 'react-redux';
import { isRequestNotificationPermissionsModalShownSelector } from '@/core/activity/appActivitySelectors';
import type { AppActivityState } from '@/core/activity/appActivitySlice';
import { isWeb } from '@/platform/os';
import { push } from '@/platform/push/push';

/** After a share, phones offer once to tell about views and answers. */
export function useNotificationPrompt() {
  const store = useStore<{ appActivity: AppActivityState }>();
  const [isOpen, setIsOpen] = useState(false);
  const isMounted = useRef(false);
  useEffect(() => {
    isMounted.current = true;
    return () => void (isMounted.current = false);
  }, []);

  const offer = async () => {
    const wasShown = isRequestNotificationPermissionsModalShownSelector(store.getState());
    if (isWeb || wasShown) return;
    const permission = await push.getPermission().catch(() => null);
    if (permission && !permission.isDetermined && isMounted.current) setIsOpen(true);
  };

  return {
    isRequestNotificationPermissionsModalOpen: isOpen,
    handleOpenNotificationPermissionModal: offer,
    handleCloseNotificationPermissionModal: () => setIsOpen(false),
  };
}
