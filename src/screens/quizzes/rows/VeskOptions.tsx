import type { TFunction } from 'i18next';
import { StyleSheet } from 'react-native';
import Animated, { interpolate, useAnimatedStyle, type SharedValue } from 'react-native-reanimated';
import { LinkButton } from '@/ui/buttons/LinkButton';
import { calcWidth } from '@/ui/scaling/scaling';
import { fontSizes } from '@/ui/theme/theme';

interface Props {
  t: TFunction;
  /** How far the card has moved, in points. */
  dragX: SharedValue<number>;
  onDelete?: () => void;
  /** A covered panel can't be reached by keyboard. */
  isCovered?: boolean;
}

export const OPTIONS_WIDTH = calcWidth(104);

/** What a swipe uncovers beside a question. */
export function VeskOptions({ t, dragX, onDelete, isCovered = false }: Props) {
  const revealed = useAnimatedStyle(() => ({
    opacity: interpolate(dragX.get(), [0, OPTIONS_WIDTH], [0, 1], 'clamp'),
  }));
  return (
    <Animated.View aria-hidden={isCovered} style={[styles.panel, revealed]}>
      {onDelete && (
        <LinkButton
          isDangerous
          disabled={isCovered}
          fontSize={fontSizes.s15}
          label={t('common.delete')}
          onPress={onDelete}
        />
      )}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  panel: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    start: 0,
    width: OPTIONS_WIDTH,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-evenly',
  },
});
