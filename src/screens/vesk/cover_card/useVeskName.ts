import { useDispatch, useSelector } from 'react-redux';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { veskNameSelector } from '@/data/content/open_vesk/createVeskSelectors';
import { updateVeskData } from '@/data/content/vesks/veskActions';
import { selectedVeskIdSelector } from '@/data/content/vesks/veskSelectors';

/** The name of the open vesk, for the field that changes it. */
export function useVeskName(from: string) {
  const dispatch = useDispatch();
  const vesk_id = useSelector(selectedVeskIdSelector);
  return {
    value: useSelector(veskNameSelector),
    onAccept(subject: string) {
      if (!vesk_id) return;
      dispatch(trackEvent({ event: 'rename_vesk', props: { vesk_id, from } }));
      dispatch(updateVeskData(vesk_id, { subject }));
    },
  };
}
