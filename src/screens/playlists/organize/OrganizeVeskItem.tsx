import Menu from 'lucide-react-native/icons/text-align-justify';
import { memo, type ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { selectedVeskIdsToRemoveMapSelector } from '@/data/content/open_playlist/createPlaylistSelectors';
import {
  toggleSelectedToRemoveVesk,
  type SelectedVeskEntry,
} from '@/data/content/open_playlist/createPlaylistSlice';
import { veskItemSelector } from '@/data/content/vesks/veskSelectors';
import { inBrowser } from '@/platform/os';
import type { RootState } from '@/root/store/rootReducer';
import { videoFailures } from '@/shared/cards/status_overlays/getStatusOverlay';
import { useStatusOverlay } from '@/shared/cards/status_overlays/useStatusOverlay';
import { Touchable } from '@/ui/buttons/Touchable';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { shadows } from '@/ui/shadow/createShadow';
import { movable } from '@/ui/sorting/movable';
import { useSortableRow } from '@/ui/sorting/sortableRow';
import { Text } from '@/ui/text/Text';
import { circle, colors, fontFamilies, fontSizes, radii, tones } from '@/ui/theme/theme';
import { VeskThumbnail } from './VeskThumbnail';

/** Room for the cover and two lines. */
export const ROW_HEIGHT = Math.max(calcHeight(94), calcWidth(69) + calcHeight(20));

interface Props {
  item: SelectedVeskEntry;
  /** Marks vesks to take out, in place of moving them. */
  isDeleteVeskMode: boolean;
}

/** A vesk of the playlist in its place. */
export const OrganizeVeskItem = memo(function OrganizeVeskItem({ item, isDeleteVeskMode }: Props) {
  const { t } = useTranslation();
  const { isLifted } = useSortableRow();
  const name = item.subject || t('feedCards.untitled');
  const { overlay } = useStatusOverlay(useSelector(veskItemSelector(item.id)));
  const failure = overlay && videoFailures[overlay];
  const title = (
    <View style={styles.texts}>
      <Text numberOfLines={2} style={styles.title}>
        {name}
      </Text>
      {failure && (
        <Text numberOfLines={2} style={styles.failure}>
          {t(failure)}
        </Text>
      )}
    </View>
  );

  return (
    <View
      style={[styles.card, isDeleteVeskMode && styles.removable, isLifted && styles.lifted]}
      testID="organize-vesk"
    >
      <VeskThumbnail vesk={item} />
      {isDeleteVeskMode ? (
        <RemovalMark veskId={item.id} name={name}>
          {title}
        </RemovalMark>
      ) : (
        <>
          {title}
          <DragHandle name={name} />
        </>
      )}
    </View>
  );
});

interface MarkProps {
  veskId: number;
  name: string;
  children: ReactNode;
}

/** All of the card beside the picture marks the vesk. */
function RemovalMark({ veskId, name, children }: MarkProps) {
  const dispatch = useDispatch();
  const isMarked = useSelector(
    (state: RootState) => selectedVeskIdsToRemoveMapSelector(state)[veskId] === true,
  );
  return (
    <Touchable
      accessibilityRole="checkbox"
      accessibilityLabel={name}
      aria-checked={isMarked}
      onPress={() => dispatch(toggleSelectedToRemoveVesk(veskId))}
      style={styles.markable}
    >
      {children}
      <View style={styles.ring}>{isMarked && <View style={styles.dot} />}</View>
    </Touchable>
  );
}

/** Dragging it, or the arrow keys on it, move its vesk. */
function DragHandle({ name }: { name: string }) {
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
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: calcWidth(14),
    height: ROW_HEIGHT,
    paddingHorizontal: calcWidth(14),
    borderRadius: radii.card,
    backgroundColor: colors.white,
    ...shadows.raised,
  },
  lifted: { start: calcWidth(20), backgroundColor: colors.blueSticky },
  removable: { backgroundColor: tones.dangerGround },
  // One long word breaks; else it would push the handle off the card.
  texts: { flex: 1, minWidth: 0, gap: 2 },
  failure: { color: tones.danger, fontSize: fontSizes.s12 },
  title: {
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s16,
    lineHeight: 1.3 * fontSizes.s16,
  },
  markable: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: calcWidth(14),
    alignSelf: 'stretch',
    borderRadius: radii.small,
  },
  ring: {
    ...circle(calcWidth(26)),
    marginHorizontal: calcWidth(7),
    borderWidth: 1.5,
    borderColor: colors.darkGray11,
    backgroundColor: colors.white,
  },
  dot: { ...circle(calcWidth(14)), backgroundColor: tones.danger },
  grip: { ...circle(calcWidth(41)), backgroundColor: colors.lightGray25, ...grab },
  dragged: { backgroundColor: colors.primaryBlue },
});
