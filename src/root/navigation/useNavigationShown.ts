import { useDispatch, useSelector } from 'react-redux';
import { externalActionSelector } from '@/core/activity/appActivitySelectors';
import { runExternalAction, setIsNavigationStackDisplayed } from '@/core/activity/appActivitySlice';
import { isForSignedOut } from '@/core/activity/unauthorizedExternalActions';

/** To be called when the first screens are there. */
export function useNavigationShown() {
  const dispatch = useDispatch();
  const externalAction = useSelector(externalActionSelector);
  return () => {
    dispatch(setIsNavigationStackDisplayed(true));
    // A link to a sign-in form that launched the app.
    if (externalAction && isForSignedOut(externalAction)) dispatch(runExternalAction());
  };
}
