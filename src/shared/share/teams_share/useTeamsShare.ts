import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useSelector } from 'react-redux';
import { activeOrganizationSelector } from '@/data/accounts/auth/authSelectors';
import { getVeskShareId } from '@/data/content/vesks/veskIds';
import { isPlaylist, type ShareItem } from '@/data/sharing/sharePanelRecords';
import { logError } from '@/core/activity/appActivitySlice';
import { coreHost } from '@/core/host/host';
import { showAlert } from '@/platform/alert/showAlert';
import { useLoaded } from '@/platform/lifecycle/useLoaded';
import { isWeb } from '@/platform/os';
import { toast } from '@/ui/toasts/toast';
import {
  fetchOrganiztionTeamUsers,
  shareWithIntegration,
  type TeamsUser,
} from '@/data/sharing/teamsApi';

export interface TeamsShareModalProps {
  closeModal: () => void;
  item: ShareItem;
  /** After a successful share, once the dialog has been told to close. */
  onShare?: () => void;
}

type Id = TeamsUser['id'];
const NOBODY: TeamsUser[] = [];

/** For one opening of the dialog: its owner draws it only while it is open. */
export function useTeamsShare(props: TeamsShareModalProps) {
  const { closeModal, item, onShare } = props;
  const { t } = useTranslation();
  const { id: organization } = useSelector(activeOrganizationSelector);
  const [chosen, setChosen] = useState<ReadonlySet<Id>>(new Set());
  const [searchString, setSearchString] = useState('');
  const [isSending, setIsSending] = useState(false);

  const tellFailure = () =>
    showAlert({
      title: t('share.failedTitle'),
      message: t('share.failedText'),
      buttons: [{ text: t('common.ok') }],
    });
  const loaded = useLoaded(organization, fetchOrganiztionTeamUsers, () => {
    closeModal();
    tellFailure();
  });
  const isLoaded = loaded !== undefined && loaded.key === organization;
  const users = isLoaded ? loaded.value : NOBODY;

  const share = async () => {
    setIsSending(true);
    try {
      const ids = users.map(({ id }) => id).filter(id => chosen.has(id));
      const what = isPlaylist(item) ? { playlist: item.id } : { vesk_share: getVeskShareId(item) };
      await shareWithIntegration({ ...what, users: ids, integration: 'teams' });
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
      // The dialog comes back behind it, with the people that were chosen.
      tellFailure();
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
