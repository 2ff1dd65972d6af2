import { useTranslation } from 'react-i18next';
import { useSelector } from 'react-redux';
import { AWS_URL } from '@/core/environment/environment';
import { coverKeywordSuggestionSelector } from '@/data/content/open_vesk/createVeskSelectors';
import type { VeskRecord } from '@/data/content/records/veskRecords';
import { CoverLoader } from '@/shared/cards/card/CoverLoader';
import { CoverPicture } from '@/shared/cards/card/CoverPicture';
import { WithoutCoverOverlay } from '@/shared/cards/card/WithoutCoverOverlay';
import { VideoInWork } from '@/shared/cards/VideoInWork';
import { CoverCard } from '@/ui/cover_card/CoverCard';
import { EditCoverButton } from '@/ui/cover_card/EditCoverButton';

const editCoverDataSet = { cy: 'edit-cover-button' };

interface Props {
  /** Without an address there is no cover. */
  source: { uri: string | null };
  originalVideoIsProcessing: boolean;
  onEditPress: () => void;
  /** Its workspace's logo stands in for a missing cover. */
  vesk: Partial<VeskRecord> | null;
  /** A new cover is on its way. */
  isLoading: boolean;
}

/** The vesk as a large card, with the way to another cover. */
export function VeskCoverImage({
  source: { uri },
  originalVideoIsProcessing,
  onEditPress,
  vesk,
  isLoading,
}: Props) {
  const { t } = useTranslation();
  const isSuggested = Boolean(useSelector(coverKeywordSuggestionSelector));
  const logo = vesk?.branding?.logo_url;

  return (
    <CoverCard>
      {(uri || !(logo || originalVideoIsProcessing)) && <CoverPicture uri={uri} />}
      {!uri && <WithoutCoverOverlay workspaceLogoUrl={logo ? `${AWS_URL}/${logo}` : undefined} />}
      {originalVideoIsProcessing && <VideoInWork />}
      {isLoading ? (
        <CoverLoader />
      ) : (
        <EditCoverButton
          dataSet={editCoverDataSet}
          isSuggested={isSuggested}
          label={t(`veskCreated.${isSuggested ? 'coverSuggestion' : 'editCover'}`)}
          onPress={onEditPress}
        />
      )}
    </CoverCard>
  );
}
