import { memo } from 'react';
import { useSelector } from 'react-redux';
import { StyleSheet, View } from 'react-native';
import { selectedVesksSelector } from '@/data/content/open_playlist/createPlaylistSelectors';
import type { CreatePlaylistState } from '@/data/content/open_playlist/createPlaylistSlice';
import type { VeskRecord } from '@/data/content/records/veskRecords';
import { calcWidth } from '@/ui/scaling/scaling';
import { colors } from '@/ui/theme/theme';
import { SelectedCheckIcon } from './SelectedCheckIcon';

/** Dims the cover of a vesk that is chosen for the playlist being built. */
export const VeskInPlaylistSelectedOverlay = memo(function VeskInPlaylistSelectedOverlay({
  vesk: { id },
}: {
  vesk: Pick<VeskRecord, 'id'>;
}) {
  const isSelected = useSelector((state: { createPlaylist: CreatePlaylistState }) =>
    selectedVesksSelector(state).some(vesk => vesk.id === id),
  );
  if (!isSelected) return null;
  return (
    <View style={styles.veil} testID="vesk-selected">
      <SelectedCheckIcon width={calcWidth(35)} height={calcWidth(27)} />
    </View>
  );
});

const styles = StyleSheet.create({
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.transparentBlack2,
    pointerEvents: 'none',
  },
});
