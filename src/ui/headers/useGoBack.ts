import { type NavigationProp, type ParamListBase, useNavigation } from '@react-navigation/native';
import { useDispatch } from 'react-redux';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { currentRouteName } from './currentRouteName';

/** Goes back one screen and tracks it; `otherwise` runs where there is nothing to go back to. */
export function useGoBack(otherwise?: () => void) {
  const dispatch = useDispatch();
  const navigation = useNavigation<NavigationProp<ParamListBase>>();

  return () => {
    // The second of two fast taps would leave a second screen.
    if (!navigation.isFocused()) return;
    const page_title = currentRouteName(navigation);
    dispatch(trackEvent({ event: 'navigate_back', props: { page_title } }));
    if (navigation.canGoBack()) navigation.goBack();
    else otherwise?.();
  };
}
