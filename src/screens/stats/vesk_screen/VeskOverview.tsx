import Lock from 'lucide-react-native/icons/lock';
import Play from 'lucide-react-native/icons/play';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import Svg from 'react-native-svg';
import { useDispatch, useSelector } from 'react-redux';
import { log } from '@/core/activity/appActivitySlice';
import { AWS_URL } from '@/core/environment/environment';
import { navigate } from '@/core/navigation/navigate';
import { Routes } from '@/core/routes/Routes';
import { EButtonSize } from '@/shared/share/EButtonSize';
import type { VeskRecord } from '@/data/content/records/veskRecords';
import { useUserCanEdit } from '@/data/content/vesks/useUserCanEdit';
import { veskItemSelector, vesksLoadingStateMapSelector } from '@/data/content/vesks/veskSelectors';
import { veskIdSelector } from '@/data/stats/lists/analyticsSelectors';
import { CoverPicture } from '@/shared/cards/card/CoverPicture';
import { useIsDraft } from '@/shared/cards/vesk_status/useIsDraft';
import { ShareSection } from '@/shared/share/share_section/ShareSection';
import { VesksEmblem } from '@/ui/brand/VesksEmblem';
import { ChevronRightIcon } from '@/ui/buttons/ChevronRightIcon';
import { CreationFlows } from '@/ui/buttons/creationFlows';
import { Touchable } from '@/ui/buttons/Touchable';
import { Button } from '@/ui/buttons/Button';
import { Picture } from '@/ui/picture/Picture';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { shadows } from '@/ui/shadow/createShadow';
import { Text } from '@/ui/text/Text';
import { circle, tones, colors, fontFamilies, fontSizes, radii } from '@/ui/theme/theme';
import { Divider } from '@/ui/widgets/Divider';
import { Skeleton } from '@/screens/stats/Skeleton';

const EditButtonDataSet = { 'intercom-target': 'edit-btn', cy: 'vesk-edition-btn' };

/** What the vesk is: a press shows it as learners see it; below it is shared and edited. */
export function VeskOverview({ isRefreshing }: { isRefreshing: boolean }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const veskId = Number(useSelector(veskIdSelector));
  const vesk = useSelector(veskItemSelector(veskId));
  const { isLoading } = useSelector(vesksLoadingStateMapSelector(veskId));
  const canEdit = useUserCanEdit(vesk);
  const is_draft = useIsDraft(veskId);
  const isWaiting = isLoading && !isRefreshing;

  const handlePreviewPress = () => {
    dispatch(log({ event: 'VeskOverview.handlePreviewPress', data: { veskId } }));
    navigate(Routes.AnalyticsStack.VeskPreview, { veskId });
  };
  const handlePressEditVesk = () => {
    const data = { veskId, isGoBack: true, is_draft };
    dispatch(log({ event: 'VeskOverview.handlePressEditVesk', data }));
    const { StackName, EditMain } = Routes.EditVeskStack;
    navigate(StackName, { screen: EditMain, params: { veskId, isGoBack: true } });
  };
  const renderEdit = (disabled: boolean) => (
    <Button
      isShadowed
      border={colors.primaryBlue}
      dataSet={EditButtonDataSet}
      disabled={disabled}
      onPress={handlePressEditVesk}
      style={styles.edit}
      text={t('analytics.overview.editVesk')}
    />
  );

  if (!vesk) return null;
  const name = vesk.subject || t('feedCards.untitled');
  return (
    <View style={styles.card}>
      <View accessibilityRole="header">
        <Touchable
          accessibilityLabel={`${t('common.Preview')}: ${name}`}
          onPress={handlePreviewPress}
          style={styles.line}
          testID="vesk-preview-line"
        >
          {isWaiting ? <Skeleton {...THUMBNAIL} /> : <VeskThumbnail vesk={vesk} />}
          <View style={styles.texts}>
            {isWaiting ? (
              <>
                <Skeleton width={calcWidth(210)} height={calcHeight(16)} />
                <Skeleton width={calcWidth(100)} height={calcHeight(16)} />
              </>
            ) : (
              <Text numberOfLines={3} style={styles.name}>
                {name}
              </Text>
            )}
            {vesk.is_private && !isWaiting && (
              <View style={styles.private}>
                <Lock color={tones.secondaryText} size={calcWidth(13)} />
                <Text style={styles.privateText}>{t('veskCreated.settings.isPrivate')}</Text>
              </View>
            )}
          </View>
          <ChevronRightIcon />
        </Touchable>
      </View>
      <Divider style={styles.divider} />
      <View style={styles.share}>
        <ShareSection
          buttonSize={EButtonSize.SMALL}
          disabled={isWaiting}
          from={CreationFlows.VeskCreation}
          leftButtonComponent={canEdit ? renderEdit : undefined}
          shareData={vesk}
          subject={vesk.subject}
        />
      </View>
    </View>
  );
}

const THUMBNAIL = { width: calcWidth(84), height: calcWidth(116), borderRadius: 12 };

/** The cover; else the organization's logo, or the app's, as a whole. A press plays it. */
function VeskThumbnail({ vesk }: { vesk?: VeskRecord | null }) {
  const logo = vesk?.branding?.logo_url;
  return (
    <View style={styles.frame}>
      {vesk?.linked_cover_url ? (
        <CoverPicture isCovered uri={vesk.linked_cover_url} />
      ) : logo ? (
        <Picture fit="contain" uri={`${AWS_URL}/${logo}`} />
      ) : (
        <Svg width="70%" height="70%" viewBox="0 0 240 240">
          <VesksEmblem />
        </Svg>
      )}
      <View style={styles.play}>
        <Play color={colors.white} fill={colors.white} size={calcWidth(14)} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: radii.card, backgroundColor: colors.white, ...shadows.raised },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: calcWidth(14),
    padding: calcWidth(16),
    borderRadius: radii.card,
  },
  texts: { flex: 1, gap: calcHeight(8) },
  name: {
    fontFamily: fontFamilies.GilroyBold,
    fontSize: fontSizes.s18,
    lineHeight: 1.3 * fontSizes.s18,
  },
  private: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  privateText: { flexShrink: 1, color: tones.secondaryText, fontSize: fontSizes.s13 },
  divider: { marginHorizontal: calcWidth(16), backgroundColor: colors.overviewDivider },
  share: { paddingVertical: calcHeight(18), paddingHorizontal: calcWidth(16) },
  // As high as the share button beside it.
  edit: { minWidth: calcWidth(103), height: calcHeight(38), paddingHorizontal: calcWidth(14) },
  play: {
    position: 'absolute',
    ...circle(calcWidth(34)),
    paddingStart: 2,
    backgroundColor: colors.transparentBlack2,
  },
  frame: {
    ...THUMBNAIL,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.textInput,
    overflow: 'hidden',
  },
});
