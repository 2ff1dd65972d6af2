import Check from 'lucide-react-native/icons/check';
import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { log } from '@/core/activity/appActivitySlice';
import { introMediaProcessingStatusSelector } from '@/data/content/open_vesk/createVeskSelectors';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import { calcHeight } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontSizes } from '@/ui/theme/theme';
import { groupImproves, type EImproves } from './improves';

/** What the AI has done, and what it is still at. */
export function ImprovesList({ improves }: { improves: readonly EImproves[] }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const status = useSelector(introMediaProcessingStatusSelector);
  const { done, processing } = groupImproves(improves, status);
  const report = useEffectEvent(() =>
    dispatch(
      log({
        event: 'ImprovesList: render',
        data: { improves, doneList: done, processingList: processing },
      }),
    ),
  );
  useEffect(() => void report(), [status]);
  if (done.length + processing.length === 0) return null;
  return (
    <View role="list" style={styles.list}>
      {done.map(improve => (
        <View key={improve} role="listitem" style={styles.entry}>
          <View style={styles.done}>
            <Check size={14} strokeWidth={3} color={colors.white} />
          </View>
          <Text style={styles.text}>{t(`aiReady.improves.${improve}`)}</Text>
        </View>
      ))}
      {processing.map(improve => (
        <View key={improve} role="listitem" style={styles.entry}>
          <ActivityIndicator size={22} color={colors.primaryBlue} />
          <Text style={styles.text}>{t(`aiExpectations.improves.${improve}`)}</Text>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { alignSelf: 'center', gap: 14, marginTop: calcHeight(28) },
  entry: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  done: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 22,
    height: 22,
    borderRadius: 11,
    backgroundColor: colors.primaryBlue,
  },
  text: { flexShrink: 1, color: colors.text, fontSize: fontSizes.s16 },
});
