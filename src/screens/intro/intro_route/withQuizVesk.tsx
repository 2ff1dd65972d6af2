import { useNavigation } from '@react-navigation/native';
import { useEffect, useState, type ComponentType } from 'react';
import { useDispatch } from 'react-redux';
import {
  cleanEditAndCreateVeskState,
  deleteVeskSuccess,
  fetchVeskToEditRequest,
} from '@/data/content/vesks/veskActions';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import { LoadingFailed } from '@/shared/cards/grid/LoadingFailed';
import { FullScreenLoader } from '@/ui/loaders/FullScreenLoader';

interface QuizVeskRoute {
  route: { params?: { veskId?: number } };
}

/**
 * Opened with a `veskId`, the screen shows when that vesk is there, and can save none that was open
 * before. Without one it begins a new vesk.
 */
export const withQuizVesk = <Props extends object>(Screen: ComponentType<Props>) =>
  function WithQuizVesk(props: Props & QuizVeskRoute) {
    const { veskId } = props.route.params ?? {};
    const dispatch = useDispatch();
    const navigation = useNavigation();
    const [status, setStatus] = useState<'loading' | 'failed' | 'there'>(
      veskId ? 'loading' : 'there',
    );

    const load = (id: number) => {
      dispatch(cleanEditAndCreateVeskState());
      dispatch(
        fetchVeskToEditRequest(
          id,
          () => setStatus('there'),
          failure => {
            if (failure !== 'gone') return setStatus('failed');
            // The notice says so; the quiz goes on without it.
            dispatch(deleteVeskSuccess(id));
            if (navigation.isFocused()) navigation.goBack();
          },
        ),
      );
    };
    const loadAtFirst = useEffectEvent(() => {
      if (veskId) load(veskId);
    });
    useEffect(() => loadAtFirst(), []);

    if (status === 'there') return <Screen {...props} />;
    if (status === 'loading' || !veskId) return <FullScreenLoader />;
    const retry = () => {
      setStatus('loading');
      load(veskId);
    };
    return <LoadingFailed onRetry={retry} />;
  };
