import { useIsFocused } from '@react-navigation/native';
import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { useSelector, useStore } from 'react-redux';
import { fetchVeskToEditRequest, prepareVeskEditScreen } from '@/data/content/vesks/veskActions';
import { isSelectedVeskSelector, isVeskLoadingSelector } from '@/data/content/vesks/veskSelectors';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import { isUploadingSelector } from '../cover_card/introStages';
import type { RootState } from '@/root/store/rootReducer';

/** Loads the vesk of the hub when that opens, and again when another one was opened in front of it. */
export function useHubVesk(veskId: number) {
  const { dispatch, getState } = useStore<RootState>();
  const isFocused = useIsFocused();
  const isPreparing = useSelector(isVeskLoadingSelector);
  const isSelected = useSelector(isSelectedVeskSelector(veskId));
  const isUploading = useSelector(isUploadingSelector);
  const prepare = () => void dispatch(prepareVeskEditScreen(veskId));

  // Until then the store speaks of the vesk before, or of none: that would look like a failure.
  const [begunId, setBegunId] = useState<number>();
  const open = useEffectEvent(() => {
    prepare();
    setBegunId(veskId);
  });
  // Before anything of the vesk before it is painted.
  useLayoutEffect(() => open(), [veskId]);
  const reopen = useEffectEvent(() => {
    // Not as it was drawn: the effect above may have begun.
    const state = getState();
    if (!isVeskLoadingSelector(state) && !isSelectedVeskSelector(veskId)(state)) prepare();
  });
  useEffect(() => {
    if (isFocused) reopen();
  }, [isFocused]);

  // The server knows the new intro once its upload has ended.
  const wasUploading = useRef(false);
  useEffect(() => {
    if (wasUploading.current && !isUploading) dispatch(fetchVeskToEditRequest(veskId));
    wasUploading.current = isUploading;
  }, [dispatch, veskId, isUploading]);

  const isLoading = isPreparing || begunId !== veskId;
  return { isLoading, isUploading, hasFailed: !isLoading && !isSelected, prepare };
}
