import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { configSelector } from '@/core/activity/appActivitySelectors';
import { log } from '@/core/activity/appActivitySlice';
import { supportChat } from '@/core/tracking/supportChat';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { Picture } from '@/ui/picture/Picture';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, tones } from '@/ui/theme/theme';
import type { ShareItem } from '@/data/sharing/sharePanelRecords';

interface Props {
  data: ShareItem;
  shareModeTitle: string;
  shareModeDescription: string;
  hasChangeBtn: boolean;
  isSettingsVisible: boolean;
  onChangeViewSettings: () => void;
}

/** What is shared, and who can view it. */
export function SharePanelHeader({
  data,
  shareModeTitle,
  shareModeDescription,
  hasChangeBtn,
  isSettingsVisible,
  onChangeViewSettings,
}: Props) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const article = useSelector(configSelector)?.intercom?.howToShareContent;
  const cover = data.cover_url || data.linked_cover_url;

  const showHelp = () => {
    dispatch(log({ event: 'SharePanelHeader.handleHowToButtonPress' }));
    if (article) void supportChat.displayArticle(article);
  };

  return (
    <View style={styles.header}>
      <View style={styles.title}>
        {!!cover && (
          <View style={styles.cover}>
            <Picture uri={cover} />
          </View>
        )}
        <Text accessibilityRole="header" numberOfLines={2} style={styles.subject}>
          {data.subject || t('feedCards.untitled')}
        </Text>
        <Touchable onPress={showHelp} style={styles.help}>
          <Text style={styles.helpText}>{t('share.howToShareContent')}</Text>
        </Touchable>
      </View>
      {/* The open list says all of it. */}
      {!isSettingsVisible && (
        <View style={styles.mode} dataSet={modeDataSet}>
          <View style={styles.texts}>
            <Text style={styles.description}>{t('share.viewSettings')}</Text>
            <Text style={styles.modeTitle}>{shareModeTitle}</Text>
            <Text style={styles.description}>{shareModeDescription}</Text>
          </View>
          {hasChangeBtn && (
            <GenericButton
              aria-expanded={false}
              content={t('share.change')}
              onPress={onChangeViewSettings}
              isSmall
              fontSize={14}
              look="outlined"
              style={styles.change}
            />
          )}
        </View>
      )}
    </View>
  );
}

const modeDataSet = { 'intercom-target': 'share-settings' };
const COVER = calcWidth(60);

const styles = StyleSheet.create({
  header: { gap: calcHeight(16) },
  title: { flexDirection: 'row', alignItems: 'center', gap: calcWidth(14) },
  cover: { width: COVER, height: COVER, overflow: 'hidden', borderRadius: COVER / 2 },
  subject: {
    flex: 1,
    fontFamily: fontFamilies.GilroyBold,
    fontSize: fontSizes.s18,
    lineHeight: 1.25 * fontSizes.s18,
  },
  help: { paddingVertical: 8 },
  helpText: { color: colors.primaryBlue, fontSize: fontSizes.s14 },
  mode: { flexDirection: 'row', alignItems: 'center', gap: calcWidth(12) },
  texts: { flex: 1, gap: 2 },
  modeTitle: {
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s15,
    lineHeight: 1.3 * fontSizes.s15,
  },
  description: {
    color: tones.secondaryText,
    fontSize: fontSizes.s13,
    lineHeight: 1.4 * fontSizes.s13,
  },
  change: { width: 'auto', minWidth: 84, height: 32, paddingHorizontal: 12 },
});
