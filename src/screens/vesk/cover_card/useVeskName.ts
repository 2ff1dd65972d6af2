import { useDispatch, useSelector } from 'react-redux';
import { setVeskName } from '@/data/content/open_vesk/createVeskActions';
import { veskNameSelector } from '@/data/content/open_vesk/createVeskSelectors';
import { renameVesk } from '@/data/content/vesk_changes/veskChanges';

/** The name of the open vesk, for the field that changes it. */
export function useVeskName(from: string) {
  const dispatch = useDispatch();
  const value = useSelector(veskNameSelector);
  return {
    value,
    onChangeText(name: string) {
      // The same name again would take away the mark that it came from the AI.
      if (name !== value) dispatch(setVeskName(name));
    },
    onAccept: (subject: string) => void dispatch(renameVesk({ subject, from })),
  };
}
