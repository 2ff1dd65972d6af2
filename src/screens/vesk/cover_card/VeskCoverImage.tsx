import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { AWS_URL } from '@/core/environment/environment';
import { coverKeywordSuggestionSelector } from '@/data/content/open_vesk/createVeskSelectors';
import type { VeskRecord } from '@/data/content/records/veskRecords';
import { CoverLoader } from '@/shared/cards/card/CoverLoader';
import { CoverPicture } from '@/shared/cards/card/CoverPicture';
import { WithoutCoverOverlay } from '@/shared/cards/card/WithoutCoverOverlay';
import { IntroProcessingAnimation } from '@/shared/cards/IntroProcessingAnimation';
import { CoverCard } from '@/ui/cover_card/CoverCard';
import { EditCoverButton } from '@/ui/cover_card/EditCoverButton';
import { calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, tones } from '@/ui/theme/theme';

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
      {(uri || !logo) && <CoverPicture uri={uri} />}
      {!uri && <WithoutCoverOverlay workspaceLogoUrl={logo ? `${AWS_URL}/${logo}` : undefined} />}
      {originalVideoIsProcessing && (
        <View style={styles.processing}>
          <IntroProcessingAnimation />
          <Text style={styles.processingText}>{t('enhancements.processingVeskCreation')}</Text>
        </View>
      )}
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

const styles = StyleSheet.create({
  processing: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: calcWidth(24),
    backgroundColor: tones.stage,
  },
  processingText: {
    color: colors.white,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s16,
    lineHeight: 1.4 * fontSizes.s16,
    textAlign: 'center',
  },
});
