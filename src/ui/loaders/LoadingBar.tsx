import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { calcHeight } from '@/ui/scaling/scaling';
import { colors } from '@/ui/theme/theme';
import { LoadingBarFill } from './LoadingBarFill';
import type { LoadingBarProps } from './loadingBarProps';

/** How much of a long task is done. */
export const LoadingBar = memo(function LoadingBar({
  total,
  current,
  width = 106,
  duration = 500,
}: LoadingBarProps) {
  const { t } = useTranslation();
  const part = total > 0 ? Math.min(Math.max(current / total, 0), 1) : 0;
  return (
    <View
      role="progressbar"
      accessibilityLabel={t('buttons.loading')}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(part * 100)}
      style={[styles.track, { width }]}
    >
      {/* As wide as the track, and pushed out of it by what is missing. */}
      <LoadingBarFill missing={width * (1 - part)} duration={duration} style={styles.fill} />
    </View>
  );
});

const styles = StyleSheet.create({
  track: {
    height: calcHeight(4),
    maxWidth: '100%',
    borderRadius: 2,
    backgroundColor: colors.lightGray34,
    overflow: 'hidden',
  },
  fill: { width: '100%', height: '100%', borderRadius: 2, backgroundColor: colors.primaryBlue },
});
