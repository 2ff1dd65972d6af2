import { useEffect, useState, type ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { useDispatch, useSelector } from 'react-redux';
import { trackEvent } from '@/core/activity/appActivitySlice';
import type { ScreenParams } from '@/core/routes/routeParams';
import { leaveForHome } from '@/core/unsaved_work/leaveForHome';
import { activeOrganizationSelector } from '@/data/accounts/auth/authSelectors';
import type { OrganizationRecord } from '@/data/accounts/userRecords';
import { useUserCanEdit } from '@/data/content/vesks/useUserCanEdit';
import {
  EShareItemType,
  ESharePanelCallbackType,
  isPlaylist,
  type ShareItem,
} from '@/data/sharing/sharePanelRecords';
import { showSharePanel } from '@/data/sharing/sharePanelSlice';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import { useCloning } from '@/shared/share/useCloning';
import { BlueAndRedButtonsModal } from '@/ui/dialogs/BlueAndRedButtonsModal';
import {
  CopyButton,
  EditButton,
  PreviewDeleteButton,
  ShareButton,
} from '../control_panel/panelButtons';
import { PreviewControlPanel } from '../control_panel/PreviewControlPanel';
import { StatisticsButton } from '../control_panel/StatisticsButton';
import { SwipePage } from '../control_panel/SwipePage';
import { PreviewLayout } from './PreviewLayout';

const confirmDeletePlaylistQuizButtonDataSet = { cy: 'confirm-delete-playlist-quiz-btn' };
const playlistQuizEditButtonDataSet = {
  'intercom-target': 'edit-btn',
  cy: 'playlist-quiz-edition-btn',
};

const kinds = {
  vesk: { id: 'vesk_id', cloning: 'copyVeskModal', deletion: 'deleteVeskModal' },
  playlist: { id: 'playlist_id', cloning: 'clonePlaylistModal', deletion: 'deletePlaylistModal' },
  quiz: { id: 'quiz_id', cloning: 'cloneQuizModal', deletion: 'deleteQuizModal' },
} as const;

interface Props {
  item: ShareItem;
  /** Each opening has its own: it may ask for the share panel. */
  params: Omit<ScreenParams['PreviewVesk'], 'veskId'>;
  /** The page on show: as learners see it, or what they did. */
  url?: string;
  isDashboard: boolean;
  onToggleMode: () => void;
  participants?: number | null;
  isShareable: boolean;
  onEdit: () => void;
  onClone: (organization?: OrganizationRecord) => void;
  onDelete: () => void;
  /** In place of what is said of all that are deleted. */
  deletionText?: string;
  /** Who made it. */
  children: ReactNode;
}

/** A page of learners, and what the creator of the item can do with it. */
export function ItemPreview({ item, params, isDashboard, ...props }: Props) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const mayManage = useUserCanEdit(item);
  const { is_creator } = useSelector(activeOrganizationSelector);
  const [isDeleting, setIsDeleting] = useState(false);
  const isList = isPlaylist(item);
  const kind = !isList ? 'vesk' : item.is_quiz ? 'quiz' : 'playlist';
  const { id, cloning: cloneTexts, deletion } = kinds[kind];
  const cloning = useCloning({
    title: t(`${cloneTexts}.title`),
    name: item.subject,
    clone: props.onClone,
  });

  const share = () => {
    const itemType = isList ? EShareItemType.PLAYLIST : EShareItemType.VESK;
    const from = isList ? 'playlist_preview' : 'vesk_preview';
    const idName = isList ? 'playlist_id' : 'vesk_id';
    dispatch(trackEvent({ event: 'share_btn', props: { [idName]: item.id, from } }));
    const callbackType = ESharePanelCallbackType[`${itemType}_IN_LIST`];
    dispatch(showSharePanel({ callbackType, itemType, data: item, from: `${kind}_preview` }));
  };
  const shareIfAsked = useEffectEvent(() => {
    if (params.shareOnMount) share();
  });
  // Also when a link asks for it while the preview is open.
  useEffect(() => shareIfAsked(), [params]);

  const confirmDeletion = () => {
    dispatch(trackEvent({ event: 'delete', props: { [id]: item.id } }));
    setIsDeleting(false);
    leaveForHome();
    props.onDelete();
  };

  const mayDelete = mayManage && !params.withoutDelete;
  const copyButton = is_creator && !params.withoutClone && <CopyButton onPress={cloning.ask} />;
  // Whoever may do more with a vesk finds it on the second page.
  const isCopyFirst = !isList && !mayManage;
  return (
    <PreviewLayout url={props.url} title={item.subject}>
      <PreviewControlPanel>
        <SwipePage>
          <StatisticsButton
            onPress={props.onToggleMode}
            isDashboard={isDashboard}
            watched={item.watched}
            participants={props.participants}
            comments={item.comments}
          />
          {mayManage && !params.withoutEdit && (
            <EditButton
              dataSet={isList ? playlistQuizEditButtonDataSet : undefined}
              onPress={props.onEdit}
            />
          )}
          {isCopyFirst && copyButton}
          {props.isShareable && <ShareButton disabled={!item.sharing_mode} onPress={share} />}
        </SwipePage>
        {(mayDelete || (copyButton && !isCopyFirst)) && (
          <SwipePage>
            {!isCopyFirst && copyButton}
            {mayDelete && <PreviewDeleteButton onPress={() => setIsDeleting(true)} />}
          </SwipePage>
        )}
      </PreviewControlPanel>
      {props.children}
      {cloning.dialog}
      <BlueAndRedButtonsModal
        isVisible={isDeleting}
        title={t(`${deletion}.title`)}
        description={props.deletionText ?? t(`${deletion}.description`)}
        onClose={() => setIsDeleting(false)}
        leftButtonLabel={t('deletePlaylistModal.cancel')}
        rightButtonLabel={t('deletePlaylistModal.delete')}
        onRightButtonClick={confirmDeletion}
        dataSet={isList ? confirmDeletePlaylistQuizButtonDataSet : undefined}
      />
    </PreviewLayout>
  );
}
