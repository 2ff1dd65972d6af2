import { useNavigation, type NavigationProp } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import Svg, { Path, Rect } from 'react-native-svg';
import { useDispatch, useSelector } from 'react-redux';
import type { RouteParams } from '@/core/routes/routeParams';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { Routes } from '@/core/routes/Routes';
import {
  editedPlaylistSelector,
  selectedVesksSelector,
} from '@/data/content/open_playlist/createPlaylistSelectors';
import { Touchable } from '@/ui/buttons/Touchable';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { shadows } from '@/ui/shadow/createShadow';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, radii } from '@/ui/theme/theme';

export const EPlaylistSectionType = { EDIT: 'Edit' } as const;
export type EPlaylistSectionType = (typeof EPlaylistSectionType)[keyof typeof EPlaylistSectionType];

/** A part of a playlist on its edit screen. */
export function PlaylistSectionItem({ type }: { type: EPlaylistSectionType }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const navigation = useNavigation<NavigationProp<RouteParams>>();
  const playlistId = useSelector(editedPlaylistSelector)?.id;
  const isEmpty = useSelector(selectedVesksSelector).length === 0;

  const open = () => {
    const { AddVesks, OrganizePlaylist } = Routes.EditPlaylistStack;
    navigation.navigate(isEmpty ? AddVesks : OrganizePlaylist);
    dispatch(trackEvent({ event: 'edit_playlist_btn', props: { playlist_id: playlistId } }));
  };

  return (
    <Touchable onPress={open} style={styles.tile}>
      <PlaylistEditIcon />
      <Text numberOfLines={2} style={styles.name}>
        {t(`editPlaylist.buttons.${type}`)}
      </Text>
    </Touchable>
  );
}

const cards = [
  { x: 1, y: 9, height: 21 },
  { x: 27, y: 9, height: 21 },
  { x: 12, y: 5, height: 29 },
];

/** Three video cards side by side. */
const PlaylistEditIcon = () => (
  <Svg width={calcWidth(39)} height={calcWidth(39)} viewBox="0 0 39 39" fill="none">
    {cards.map(({ x, y, height }) => (
      <Rect
        key={x}
        x={x}
        y={y}
        width={x === 12 ? 15 : 11}
        height={height}
        rx={3.5}
        fill={colors.primaryBlue}
        stroke={colors.white}
        strokeWidth={1.5}
      />
    ))}
    <Path d="M17.5 15.5v8l6-4zM4.5 17v5l3.5-2.5zM31 17v5l3.5-2.5z" fill={colors.white} />
  </Svg>
);

const styles = StyleSheet.create({
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: calcWidth(120),
    minHeight: calcWidth(88),
    paddingVertical: calcHeight(8),
    paddingHorizontal: calcWidth(12),
    borderRadius: radii.card,
    backgroundColor: colors.white,
    ...shadows.raised,
  },
  name: {
    marginTop: calcHeight(6),
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s13,
    textAlign: 'center',
  },
});
