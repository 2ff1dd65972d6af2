import { DrawerStatusContext } from '@react-navigation/drawer';
import { use, useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { isWeb } from '@/platform/os';
import { closeDrawerModal } from '@/core/home_state/menuStateSlice';
import { useIsColumnOpen } from '@/shared/side_menu/sideMenu';

/** The menu opens without a panel over it, whatever was open before. */
export function useDrawerOpening() {
  const dispatch = useDispatch();
  const isColumnOpen = useIsColumnOpen();
  const isDrawerOpen = use(DrawerStatusContext) === 'open';
  const isOpen = isWeb ? isColumnOpen : isDrawerOpen;
  useEffect(() => {
    if (isOpen && !isWeb) dispatch(trackEvent({ event: 'opening_side_menu' }));
    return () => void dispatch(closeDrawerModal());
  }, [dispatch, isOpen]);
}
