import type { ShareItem } from '@/data/sharing/sharePanelRecords';
import { TeamsShareModal } from '../teams_share/TeamsShareModal';
import { RequestNotificationPermissionsModal } from './RequestNotificationPermissionsModal';
import type { useShare } from './useShare';

interface Props {
  item: ShareItem | null;
  share: ReturnType<typeof useShare>;
}

/** What sharing opens: the people of Teams, and afterwards the question for notifications. */
export const ShareDialogs = ({ item, share }: Props) => (
  <>
    {share.isShareWithTeamsModalOpen && item && (
      <TeamsShareModal
        closeModal={share.handleCloseTeamsModal}
        item={item}
        onShare={share.handleOpenNotificationPermissionModal}
      />
    )}
    <RequestNotificationPermissionsModal
      isVisible={share.isRequestNotificationPermissionsModalOpen}
      onClose={share.handleCloseNotificationPermissionModal}
    />
  </>
);
