import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { useSelector } from 'react-redux';
import { AWS_URL } from '@/core/environment/environment';
import type { EIntroMediaProcessingStatus } from '@/data/content/open_vesk/introMediaProcessingStatus';
import { ESectionType, type VeskRecord } from '@/data/content/records/veskRecords';
import { EInProgressStatus, EInProgressTask } from '@/data/content/vesks/itemTasks';
import { useUserCanEdit } from '@/data/content/vesks/useUserCanEdit';
import { veskInProgressSelector, veskItemSelector } from '@/data/content/vesks/veskSelectors';
import type { VeskState } from '@/data/content/vesks/veskSlice';
import { CardFrame } from '../card/CardFrame';
import { answersCounter, commentsCounter, watchedCounter } from '../card/counters';
import { CoverLoader } from '../card/CoverLoader';
import { CoverPicture } from '../card/CoverPicture';
import { OwnerMark } from '../card/OwnerMark';
import { WithoutCoverOverlay } from '../card/WithoutCoverOverlay';
import { selectVeskItemDataSet } from '../owner_mark/cardDataSets';
import { MediaStatusOverlays } from '../status_overlays/MediaStatusOverlays';
import { useStatusOverlay } from '../status_overlays/useStatusOverlay';
import { SectionMarks } from './SectionMarks';
import { useOpenEditScreen } from './useOpenEditScreen';
import { VeskInPlaylistSelectedOverlay } from './VeskInPlaylistSelectedOverlay';

export interface VeskPress {
  vesk: VeskRecord;
  uploadingMediaStatus: EIntroMediaProcessingStatus;
  /** Begun on this device, and not finished. */
  isDraft: boolean;
  canEdit: boolean;
}

export interface VeskItemProps {
  veskId: number;
  /** Small cards have no room for much beside the cover. */
  isSmall?: boolean;
  withStatistics?: boolean;
  withStatusOverlays?: boolean;
  withVeskInPlaylistSelectedOverlay?: boolean;
  onPress?: (press: VeskPress) => void;
  onAddCover?: () => void;
  /** Position in its list, from 0. */
  index: number;
}

/** The card of a vesk; nothing until its record is there. */
export const VeskItem = memo(function VeskItem({ veskId, ...props }: VeskItemProps) {
  const vesk = useSelector(veskItemSelector(veskId));
  return vesk ? <VeskCard vesk={vesk} {...props} /> : null;
});

function VeskCard({
  vesk,
  isSmall = false,
  withStatistics = false,
  withStatusOverlays = false,
  withVeskInPlaylistSelectedOverlay = false,
  onPress,
  onAddCover,
  index,
}: Omit<VeskItemProps, 'veskId'> & { vesk: VeskRecord }) {
  const { t } = useTranslation();
  const canEdit = useUserCanEdit(vesk);
  const isSavingCover = useSelector(
    (state: { vesk: VeskState }) =>
      veskInProgressSelector(vesk.id, EInProgressTask.COVER)(state)?.status ===
      EInProgressStatus.IN_PROGRESS,
  );
  const { overlay, uploadingMediaStatus, isDraft } = useStatusOverlay(vesk);
  const { openIntro, openEnhancements } = useOpenEditScreen(vesk.id, isDraft);

  const sections = vesk.vesk_sections;
  const has = (type: ESectionType) => sections?.some(section => section.type === type);
  const cover = vesk.linked_cover_url;
  const logo = vesk.branding?.logo_url;
  // The logo's white ground leaves nothing of what the cover says.
  const isHidden = !cover && !!logo;
  const status = withStatusOverlays && !isHidden ? overlay : null;

  return (
    <CardFrame
      name={vesk.subject}
      counters={
        withStatistics
          ? [
              has(ESectionType.INTRO) ? watchedCounter(t, vesk.watched) : null,
              has(ESectionType.QUESTION) ? answersCounter(t, vesk.answers) : null,
              vesk.discussion_enabled ? commentsCounter(t, vesk.comments) : null,
            ]
          : undefined
      }
      dataSet={selectVeskItemDataSet}
      index={index}
      onPress={() => onPress?.({ vesk, uploadingMediaStatus, isDraft, canEdit })}
      cover={!isHidden && <CoverPicture uri={cover} />}
      over={
        <>
          {!status && !isHidden && <SectionMarks sections={sections} onPicture={!!cover} />}
          {!cover && (
            <WithoutCoverOverlay
              workspaceLogoUrl={logo ? `${AWS_URL}/${logo}` : undefined}
              onAddCover={canEdit ? onAddCover : undefined}
              small={isSmall}
            />
          )}
          {withVeskInPlaylistSelectedOverlay && <VeskInPlaylistSelectedOverlay vesk={vesk} />}
          {status && (
            <MediaStatusOverlays
              overlay={status}
              onOpenIntro={canEdit ? openIntro : undefined}
              onOpenEnhancements={openEnhancements}
            />
          )}
          <OwnerMark ownerId={vesk.owner} name={vesk.owner_name} />
          {isSavingCover && <CoverLoader />}
        </>
      }
    />
  );
}
