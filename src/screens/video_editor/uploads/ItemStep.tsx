import RotateCw from 'lucide-react-native/icons/rotate-cw';
import { useTranslation } from 'react-i18next';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { retryFunctions } from '@/data/video_editor/model/videoEditorData';
import {
  canvasItemsSeletor,
  processingTimelineItemSelector,
  processingTimelineItemsSelector,
} from '@/data/video_editor/videoEditorSelectors';
import { Touchable } from '@/ui/buttons/Touchable';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, tones } from '@/ui/theme/theme';
import type { TimelineVideoConfig } from '@/data/video_editor/timelineVideoRecords';
import { edgesOf } from '../canvas/drag/geometry';
import { findOnScreen } from '../canvas/selectedItems';

/** How a long step of an item stands, such as its upload; a failed one can be tried again from here. */
export function ItemStep({ id }: { id: string }) {
  const { t } = useTranslation();
  const step = useSelector(processingTimelineItemSelector(id));
  if (!step || step.isDone) return null;
  const { isProcessing, label, retryFunctionId } = step;
  return (
    <View
      // Only a failure is news: each percent of an upload would be read out.
      role={isProcessing ? undefined : 'alert'}
      testID={isProcessing ? 'step-running' : 'step-failed'}
      style={[styles.step, !isProcessing && styles.failed]}
    >
      {isProcessing && <ActivityIndicator color={colors.white} size={12} />}
      <Text numberOfLines={1} style={styles.text}>
        {label}
      </Text>
      {!isProcessing && retryFunctionId !== undefined && (
        <Touchable
          onPress={() => retryFunctions[retryFunctionId]?.()}
          style={styles.retry}
          testID="step-retry"
        >
          <RotateCw size={12} color={colors.failRed} strokeWidth={2.4} />
          <Text style={[styles.text, styles.retryText]}>{t('videoEditor.tryAgain')}</Text>
        </Touchable>
      )}
    </View>
  );
}

interface StepsProps {
  config: TimelineVideoConfig;
  scale: number;
}

/** Uploads and the like, each at the upper corner of its item. */
export function StepsOnCanvas({ config, scale }: StepsProps) {
  const steps = useSelector(processingTimelineItemsSelector);
  const canvasItems = useSelector(canvasItemsSeletor);
  if (steps.length === 0) return null;
  const ids = steps.map(({ timelineItemId }) => timelineItemId);
  return findOnScreen(ids, canvasItems, config).map(({ item, shown }) => {
    const { left, top } = edgesOf(shown);
    return (
      <div
        key={item.id}
        style={{
          position: 'absolute',
          left: Math.max(left * scale, 0) + 8,
          top: Math.max(top * scale, 0) + 8,
        }}
      >
        <ItemStep id={item.id} />
      </div>
    );
  });
}

const styles = StyleSheet.create({
  step: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 6,
    minHeight: 24,
    maxWidth: '100%',
    paddingHorizontal: 8,
    borderRadius: 7,
    backgroundColor: tones.stage,
  },
  failed: { backgroundColor: colors.failRed, paddingEnd: 3 },
  text: { flexShrink: 1, color: colors.white, fontFamily: fontFamilies.GilroyMedium, fontSize: 12 },
  retry: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    height: 18,
    paddingHorizontal: 6,
    borderRadius: 5,
    backgroundColor: colors.white,
  },
  retryText: { color: colors.failRed },
});
