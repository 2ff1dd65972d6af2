import { useEffect, useState } from 'react';
import { useDispatch } from 'react-redux';
import { saveVideo } from '@/data/video_editor/videoEditorActions';
import { useAskBeforeLeaving } from '@/platform/page/useAskBeforeLeaving';
import { useSaveState } from './useSaveState';
import { type NavigationAction, useNavigation, usePreventRemove } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { BlueAndRedButtonsModal } from '@/ui/dialogs/BlueAndRedButtonsModal';

/** Nothing unsaved is lost on the way out. Stands alone: each edit changes whether all is saved. */
export function SaveGuard() {
  const saveState = useSaveState();
  useAskBeforeLeaving(saveState !== 'saved');
  // A page that is closed or reloaded doesn't live as long as the wait before a save.
  useSaveAt('beforeunload', saveState === 'changed');
  // Whoever comes back to this window may have changed the film in another one: each save looks for that.
  useSaveAt('focus', true);
  return <LeaveQuestion isAsking={saveState === 'failed'} />;
}

function useSaveAt(event: 'beforeunload' | 'focus', isWanted: boolean) {
  const dispatch = useDispatch();
  useEffect(() => {
    if (!isWanted) return undefined;
    const save = () => void dispatch(saveVideo({ delay: 0 }));
    window.addEventListener(event, save);
    return () => window.removeEventListener(event, save);
  }, [dispatch, event, isWanted]);
}

/** Whichever way the creator leaves while the film can't be saved: that is asked first. */
function LeaveQuestion({ isAsking }: { isAsking: boolean }) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const [exit, setExit] = useState<NavigationAction | null>(null);
  usePreventRemove(isAsking, ({ data }) => setExit(data.action));
  const stay = () => setExit(null);
  return (
    <BlueAndRedButtonsModal
      isVisible={exit !== null}
      title={t('videoEditor.leaveTitle')}
      description={t('videoEditor.leaveText')}
      leftButtonLabel={t('common.stay')}
      rightButtonLabel={t('common.leave')}
      onRightButtonClick={() => {
        stay();
        if (exit) navigation.dispatch(exit);
      }}
      onClose={stay}
    />
  );
}
