import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { openVeskSelector } from '@/data/stats/lists/analyticsSelectors';
import { ESharePanelCallbackType, EShareItemType } from '@/data/sharing/sharePanelRecords';
import { showSharePanel } from '@/data/sharing/sharePanelSlice';
import { PillButton } from '@/ui/buttons/PillButton';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { fontSizes, tones } from '@/ui/theme/theme';

/** The statistics of a vesk that nobody has opened: they begin with sharing it. */
export function NobodyYet() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const vesk = useSelector(openVeskSelector);
  const share = () => {
    if (!vesk) return;
    const callbackType = ESharePanelCallbackType.VESK_IN_LIST;
    dispatch(showSharePanel({ data: vesk, itemType: EShareItemType.VESK, callbackType }));
  };
  return (
    <View style={styles.notice}>
      <Text style={styles.text}>{t('analytics.error.nobodyYet')}</Text>
      <PillButton content={t('common.Share')} onPress={share} style={styles.button} />
    </View>
  );
}

const styles = StyleSheet.create({
  notice: {
    alignItems: 'center',
    gap: calcHeight(20),
    paddingVertical: calcHeight(48),
    paddingHorizontal: calcWidth(24),
  },
  text: {
    maxWidth: calcWidth(340),
    color: tones.secondaryText,
    fontSize: fontSizes.s16,
    lineHeight: 1.45 * fontSizes.s16,
    textAlign: 'center',
  },
  button: { width: calcWidth(200) },
});
