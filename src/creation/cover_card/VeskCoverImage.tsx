import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { AWS_URL } from '@/app/core/environment/environment';
import { coverKeywordSuggestionSelector } from '@/content/create_vesk/createVeskSelectors';
import type { VeskRecord } from '@/content/records/veskRecords';
import { CoverLoader } from '@/feeds/card/CoverLoader';
import { CoverPicture } from '@/feeds/card/CoverPicture';
import { WithoutCoverOverlay } from '@/feeds/card/WithoutCoverOverlay';
import { IntroProcessingAnimation } from '@/feeds/processing_animation/IntroProcessingAnimation';
import { SparklesIcon } from '@/ui/ai_sign/SparklesIcon';
import { Touchable } from '@/ui/buttons/Touchable';
import { calcWidth } from '@/ui/scaling/scaling';
import { shadows } from '@/ui/shadow/softShadow';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, radii, tones } from '@/ui/theme/theme';

export const editCoverDataSet = { cy: 'edit-cover-button' };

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
    <View style={styles.shadow}>
      <View style={styles.card}>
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
          <Touchable dataSet={editCoverDataSet} onPress={onEditPress} style={styles.edit}>
            {isSuggested && (
              <SparklesIcon width={calcWidth(20)} height={calcWidth(18)} color={colors.white} />
            )}
            <Text numberOfLines={1} style={styles.editLabel}>
              {t(`veskCreated.${isSuggested ? 'coverSuggestion' : 'editCover'}`)}
            </Text>
          </Touchable>
        )}
      </View>
    </View>
  );
}

const RADIUS = 25;

const styles = StyleSheet.create({
  shadow: {
    alignSelf: 'center',
    borderRadius: RADIUS,
    ...shadows.floating,
  },
  card: {
    width: calcWidth(248),
    height: calcWidth(361),
    borderRadius: RADIUS,
    backgroundColor: colors.lightBlue,
    overflow: 'hidden',
  },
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
  edit: {
    position: 'absolute',
    top: calcWidth(14),
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: calcWidth(8),
    minWidth: calcWidth(177),
    maxWidth: calcWidth(230),
    height: calcWidth(30),
    paddingHorizontal: calcWidth(14),
    borderWidth: 1,
    borderColor: colors.lightGray35,
    borderRadius: radii.pill,
    backgroundColor: colors.transparentBlack2,
  },
  editLabel: {
    flexShrink: 1,
    color: colors.white,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s13,
  },
});
