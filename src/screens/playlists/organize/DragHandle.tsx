import Menu from 'lucide-react-native/icons/text-align-justify';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { inBrowser } from '@/platform/os';
import { calcWidth } from '@/ui/scaling/scaling';
import { movable } from '@/ui/sorting/movable';
import { useSortableRow } from '@/ui/sorting/sortableRow';
import { circle, colors } from '@/ui/theme/theme';

interface Props {
  /** Of the vesk that it moves. */
  name: string;
}

/** Dragging it, or the arrow keys on it, move its vesk. */
export function DragHandle({ name }: Props) {
  const { t } = useTranslation();
  const { index, count, isLifted, drag, move } = useSortableRow();
  const label = t('createPlaylistStack.organizePlaylist.move', { name });
  return (
    <View
      {...movable({ label, name, index, count, onMove: move })}
      {...drag}
      style={[styles.grip, isLifted && styles.dragged]}
      testID="drag-handle"
    >
      <Menu color={isLifted ? colors.white : colors.primaryBlue} size={calcWidth(18)} />
    </View>
  );
}

const grab = (inBrowser ? { cursor: 'grab', touchAction: 'none' } : undefined) as
  ViewStyle | undefined;

const styles = StyleSheet.create({
  grip: { ...circle(calcWidth(41)), backgroundColor: colors.lightGray25, ...grab },
  dragged: { backgroundColor: colors.primaryBlue },
});
