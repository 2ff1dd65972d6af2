import Menu from 'lucide-react-native/icons/text-align-justify';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import Sortable, { useItemContext } from 'react-native-sortables';
import { inBrowser } from '@/platform/os';
import { calcWidth } from '@/ui/scaling/scaling';
import { movable, type Steps } from '@/ui/sorting/movable';
import { colors, radii } from '@/ui/theme/theme';

interface Props {
  /** Of the vesk that it moves. */
  name: string;
  onMove: (steps: Steps) => void;
}

/** Dragging it, or the arrow keys on it, move its vesk. */
export function DragHandle({ name, onMove }: Props) {
  const { t } = useTranslation();
  const { activationAnimationProgress: lift } = useItemContext();
  const whileDragged = useAnimatedStyle(() => ({ opacity: lift.value }));

  return (
    <Sortable.Handle>
      <View
        {...movable(t('createPlaylistStack.organizePlaylist.move', { name }), onMove)}
        style={styles.grip}
        testID="drag-handle"
      >
        <Menu color={colors.primaryBlue} size={calcWidth(18)} />
        <Animated.View style={[styles.dragged, whileDragged]}>
          <Menu color={colors.white} size={calcWidth(18)} />
        </Animated.View>
      </View>
    </Sortable.Handle>
  );
}

const grab = (inBrowser ? { cursor: 'grab' } : undefined) as ViewStyle | undefined;

const styles = StyleSheet.create({
  grip: {
    width: calcWidth(41),
    height: calcWidth(41),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radii.pill,
    backgroundColor: colors.lightGray25,
    ...grab,
  },
  dragged: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radii.pill,
    backgroundColor: colors.primaryBlue,
    pointerEvents: 'none',
  },
});
