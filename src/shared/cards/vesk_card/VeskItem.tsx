import { memo, useCallback } from 'react';
import { useTranslation } from 'react-i18next';
import { useSelector, useDispatch } from 'react-redux';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { AWS_URL } from '@/core/environment/environment';
import { navigate } from '@/core/navigation/navigate';
import { Routes } from '@/core/routes/Routes';
import { selectedVesksSelector } from '@/data/content/open_playlist/createPlaylistSelectors';
import type { EIntroMediaProcessingStatus } from '@/data/content/open_vesk/introMediaProcessingStatus';
import { ESectionType, type VeskRecord } from '@/data/content/records/veskRecords';
import { useUserCanEdit } from '@/data/content/vesks/useUserCanEdit';
import { veskItemSelector } from '@/data/content/vesks/veskSelectors';
import { CardFrame } from '../card/CardFrame';
import { answersCounter, commentsCounter, watchedCounter } from '../card/counters';
import { CoverLoader } from '../card/CoverLoader';
import { CoverPicture } from '../card/CoverPicture';
import { OwnerMark } from '../card/OwnerMark';
import { useChosenCover } from '../card/useChosenCover';
import { WithoutCoverOverlay } from '../card/WithoutCoverOverlay';
import { EStatusOverlay, videoFailures } from '../status_overlays/getStatusOverlay';
import { MediaStatusOverlays } from '../status_overlays/MediaStatusOverlays';
import { useStatusOverlay } from '../status_overlays/useStatusOverlay';
import { useVeskUnderWay } from '../vesk_status/useVeskUnderWay';
import type { RootState } from '@/root/store/rootReducer';
import { ChoiceMark } from './ChoiceMark';
import { SectionMarks } from './SectionMarks';

const selectVeskItemDataSet = { cy: 'select-vesk-item' };

export interface VeskPress {
  vesk: VeskRecord;
  uploadingMediaStatus: EIntroMediaProcessingStatus;
  /** Begun on this device, and not finished. */
  isDraft: boolean;
  canEdit: boolean;
}

interface VeskItemProps {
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
  const { isSaving: isSavingCover } = useChosenCover('vesk', vesk.id);
  // The order of choosing is that of the playlist.
  const place = useSelector((state: RootState) =>
    withVeskInPlaylistSelectedOverlay
      ? selectedVesksSelector(state).findIndex(({ id }) => id === vesk.id)
      : undefined,
  );
  const isChosen = place === undefined ? undefined : place >= 0;
  const { overlay, upload, uploadingMediaStatus, isDraft } = useStatusOverlay(vesk);
  // Where vesks are chosen nobody watches their videos.
  useVeskUnderWay(vesk, withStatusOverlays ? uploadingMediaStatus : undefined);
  const { openIntro, openEnhancements } = useOpenEditScreen(vesk.id, isDraft);

  const sections = vesk.vesk_sections;
  const has = (type: ESectionType) => sections?.some(section => section.type === type);
  const cover = vesk.linked_cover_url;
  const logo = vesk.branding?.logo_url;
  // The logo's white ground leaves nothing of what the cover says.
  const isHidden = !cover && !!logo;
  const status = withStatusOverlays && !isHidden ? overlay : null;

  // Said at the lower edge of a card that is there to be chosen.
  const { UPLOADING, DRAFT, LOST } = EStatusOverlay;
  const isFailure = !!overlay && overlay in videoFailures;
  const isTold = place !== undefined && (isFailure || overlay === DRAFT);
  const isNoted = overlay === UPLOADING || overlay === DRAFT || overlay === LOST;
  const note = withStatusOverlays && isHidden && isNoted ? t(statusTexts[overlay]) : undefined;
  return (
    <CardFrame
      name={vesk.subject}
      state={overlay && (withStatusOverlays || isTold) ? t(statusTexts[overlay]) : undefined}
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
      isChosen={isChosen}
      onPress={() => onPress?.({ vesk, uploadingMediaStatus, isDraft, canEdit })}
      cover={!isHidden && <CoverPicture isCovered={isChosen} uri={cover} />}
      over={
        <>
          {!cover && (
            <WithoutCoverOverlay
              workspaceLogoUrl={logo ? `${AWS_URL}/${logo}` : undefined}
              onAddCover={canEdit ? onAddCover : undefined}
              small={isSmall}
              note={note}
            />
          )}
          {!status && !isTold && (!isHidden || place !== undefined) && (
            <SectionMarks sections={sections} onPicture={!!cover} />
          )}
          {place !== undefined && (
            <ChoiceMark
              place={place}
              note={isTold ? t(statusTexts[overlay]) : undefined}
              isFailure={isFailure}
            />
          )}
          {status && (
            <MediaStatusOverlays
              overlay={status}
              upload={upload}
              onOpenIntro={canEdit ? openIntro : undefined}
              onOpenEnhancements={openEnhancements}
            />
          )}
          {!isSmall && (
            <OwnerMark isAtTop={status !== null} ownerId={vesk.owner} name={vesk.owner_name} />
          )}
          {isSavingCover && <CoverLoader />}
        </>
      }
    />
  );
}

/** What the overlays say, in a few words. */
const statusTexts = {
  UPLOADING: 'veskCreated.animationScreenText',
  PROCESSING: 'editMain.sections.processing',
  PARTIAL_SUCCESS: 'enhancements.loadingEnhancements',
  SUCCESS: 'enhancements.existEnhancementsMsg',
  ERROR: 'mediaStatusOverlays.somethingWentWrong',
  LOST: 'tellYourStory.videoLost',
  DRAFT: 'feedCards.draft',
} as const satisfies Record<EStatusOverlay, string>;

const { StackName, EditMedia, EditEnhancements } = Routes.EditVeskStack;

/** Opens one of the vesk's edit screens at once; the screen itself waits for the vesk. */
function useOpenEditScreen(veskId: number, isDraft: boolean) {
  const dispatch = useDispatch();
  const open = useCallback(
    (screen: typeof EditMedia | typeof EditEnhancements) => {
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
