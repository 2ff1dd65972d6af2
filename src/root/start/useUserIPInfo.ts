import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { logError, setUserIPInfo } from '@/core/activity/appActivitySlice';
import { getUserIPInfo } from '@/core/services/appServices';

/** One look-up a launch: the phone field starts in the user's country. */
export function useUserIPInfo() {
  const dispatch = useDispatch();
  useEffect(() => {
    let isMounted = true;
    getUserIPInfo().then(
      info => isMounted && dispatch(setUserIPInfo(info)),
      error => dispatch(logError({ event: 'getUserIPInfo: error', error })),
    );
    return () => {
      isMounted = false;
    };
  }, [dispatch]);
}
