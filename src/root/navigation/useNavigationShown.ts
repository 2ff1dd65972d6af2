import { useStore } from 'react-redux';
import { externalActionSelector } from '@/core/activity/appActivitySelectors';
import { runExternalAction, setIsNavigationStackDisplayed } from '@/core/activity/appActivitySlice';
import { isForSignedOut } from '@/core/activity/unauthorizedExternalActions';
import type { RootState } from '@/root/store/rootReducer';

/** To be called when the first screens are there. */
export function useNavigationShown() {
  const { dispatch, getState } = useStore<RootState>();
  return () => {
    dispatch(setIsNavigationStackDisplayed(true));
    // A link to a sign-in form that launched the app. It may have come since the last render.
    const action = externalActionSelector(getState());
    if (action && isForSignedOut(action)) dispatch(runExternalAction());
  };
}
