import { useIsFocused } from '@react-navigation/native';
import type { StackScreenProps } from '@react-navigation/stack';
import { useEffect, useState, type ComponentType } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { RouteParams } from '@/core/routes/routeParams';
import type { Routes } from '@/core/routes/Routes';
import { fetchVeskToEditRequest } from '@/data/content/vesks/veskActions';
import { isSelectedVeskSelector, isVeskLoadingSelector } from '@/data/content/vesks/veskSelectors';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import { LoadingFailed } from '@/shared/cards/grid/LoadingFailed';
import { FullScreenLoader } from '@/ui/loaders/FullScreenLoader';
import type { RootState } from '@/root/store/rootReducer';

export type EditScreenProps = StackScreenProps<
  RouteParams,
  Exclude<keyof typeof Routes.EditVeskStack, 'StackName' | 'EditMain'>
>;

/**
 * A section's editor that a card or a link may open ahead of its vesk: it shows, and can save, nothing
 * of the vesk before. The hub opens it without an id, as its vesk is there.
 */
export const afterVesk = <Props extends object>(Screen: ComponentType<Props>) =>
  function AfterVesk(props: Props & EditScreenProps) {
    const { isThere, isLoading, load } = useSectionVesk(props.route.params?.veskId);
    if (isThere) return <Screen {...props} />;
    return isLoading ? <FullScreenLoader /> : <LoadingFailed onRetry={load} />;
  };

function useSectionVesk(veskId: number | undefined) {
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const isSelected = useSelector(
    (state: RootState) => !veskId || isSelectedVeskSelector(veskId)(state),
  );
  // A link opens the hub beneath at the same time: it loads the vesk anew.
  const isHubLoading = useSelector(isVeskLoadingSelector);
  const [isRequested, setIsRequested] = useState(false);
  const [isSettled, setIsSettled] = useState(!veskId);

  const load = () => {
    if (!veskId) return;
    setIsRequested(true);
    dispatch(fetchVeskToEditRequest(veskId, undefined, () => setIsRequested(false)));
  };
  const settle = useEffectEvent(() => {
    setIsSettled(true);
    if (isFocused && !isSelected && !isHubLoading) load();
  });
  useEffect(() => {
    const timer = setTimeout(() => settle());
    return () => clearTimeout(timer);
  }, [veskId, isFocused]);

  return {
    isThere: !veskId || (isSelected && isSettled && !isHubLoading),
    isLoading: !isSettled || isHubLoading || isRequested,
    load,
  };
}
