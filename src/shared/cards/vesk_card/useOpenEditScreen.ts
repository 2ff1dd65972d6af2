import { useCallback } from 'react';
import { useDispatch } from 'react-redux';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { navigate } from '@/core/navigation/navigate';
import { Routes } from '@/core/routes/Routes';

const { StackName, EditMedia, EditEnhancements } = Routes.EditVeskStack;

/** Opens one of the vesk's edit screens at once; the screen itself waits for the vesk. */
export function useOpenEditScreen(veskId: number, isDraft: boolean) {
  const dispatch = useDispatch();
  const open = useCallback(
    (screen: string) => {
      dispatch(trackEvent({ event: 'edit', props: { vesk_id: veskId, is_draft: isDraft } }));
      navigate(StackName, { screen, params: { veskId } });
    },
    [dispatch, veskId, isDraft],
  );
  return {
    openIntro: useCallback(() => open(EditMedia), [open]),
    openEnhancements: useCallback(() => open(EditEnhancements), [open]),
  };
}
