import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useSelector } from 'react-redux';
import { activeOrganizationSelector } from '@/data/accounts/auth/authSelectors';
import { logError } from '@/core/activity/appActivitySlice';
import { coreHost } from '@/core/host/host';
import { showAlert } from '@/platform/alert/showAlert';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import { isWeb } from '@/platform/os';
import { toast } from '@/ui/toasts/toast';
import {
  fetchOrganiztionTeamUsers,
  shareWithIntegration,
  type TeamsUser,
} from '@/data/sharing/teamsApi';

export interface TeamsShareModalProps {
  closeModal: () => void;
  /** Of a vesk its share id, of a playlist or quiz its id. */
  shareId: number | null;
  isPlaylist?: boolean;
  /** After a successful share, once the dialog has been told to close. */
  onShare?: () => void;
}

type Id = TeamsUser['id'];
const NOBODY: TeamsUser[] = [];

/** For one opening of the dialog: its owner draws it only while it is open. */
export function useTeamsShare(props: TeamsShareModalProps) {
  const { closeModal, shareId, isPlaylist, onShare } = props;
  const { t } = useTranslation();
  const { id: organization } = useSelector(activeOrganizationSelector);
  const [loaded, setLoaded] = useState<{ organization?: number; users: TeamsUser[] }>();
  const [chosen, setChosen] = useState<ReadonlySet<Id>>(new Set());
  const [searchString, setSearchString] = useState('');
  const [isSending, setIsSending] = useState(false);

  const isLoaded = loaded !== undefined && loaded.organization === organization;
  const users = isLoaded ? loaded.users : NOBODY;

  const fail = () => {
    closeModal();
    showAlert({
      title: t('share.failedTitle'),
      message: t('share.failedText'),
      buttons: [{ text: t('common.ok') }],
    });
  };
  const failToLoad = useEffectEvent(fail);

  useEffect(() => {
    if (!organization) return;
    // The answer for a dialog that was closed, or for another organization, is nobody's.
    let isWanted = true;
    fetchOrganiztionTeamUsers(organization).then(
      list => void (isWanted && setLoaded({ organization, users: list })),
      () => void (isWanted && failToLoad()),
    );
    return () => void (isWanted = false);
  }, [organization]);

  const share = async () => {
    setIsSending(true);
    try {
      const ids = users.map(({ id }) => id).filter(id => chosen.has(id));
      const item = isPlaylist ? { playlist: shareId } : { vesk_share: shareId };
      await shareWithIntegration({ ...item, users: ids, integration: 'teams' });
      closeModal();
      if (isWeb) {
        toast(t('share.veskShared'));
        onShare?.();
      } else {
        // What the owner asks next comes after the notice, not over it.
        const ok = { text: t('common.ok'), onPress: onShare };
        showAlert({ title: t('share.veskShared'), buttons: [ok] });
      }
    } catch (error) {
      coreHost().dispatch(logError({ event: 'TeamsShareModal: error', error }));
      fail();
    } finally {
      setIsSending(false);
    }
  };

  const searched = searchString.toLowerCase();
  return {
    displayedUsers: users.filter(({ name }) => name.toLowerCase().includes(searched)),
    chosen,
    searchString,
    setSearchString,
    isLoading: isSending || !isLoaded,
    share,
    toggle(id: Id) {
      const next = new Set(chosen);
      if (!next.delete(id)) next.add(id);
      setChosen(next);
    },
  };
}
