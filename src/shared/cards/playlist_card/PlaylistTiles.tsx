import ListVideo from 'lucide-react-native/icons/list-video';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { VeskShare } from '@/data/content/records/playlistRecords';
import { calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes } from '@/ui/theme/theme';
import { PlaylistVesk } from './PlaylistVesk';

/** How many vesks stand in each line, by their number. */
const LINES = [[], [1], [1, 1], [1, 2], [2, 2]];

/** The first vesks of a playlist, up to four: together they fill its cover. */
export const PlaylistTiles = memo(function PlaylistTiles({
  shares = [],
}: {
  shares?: VeskShare[];
}) {
  const shown = shares.slice(0, 4);
  const lines = LINES[shown.length];
  if (lines.length === 0) {
    return (
      <View style={styles.empty}>
        <ListVideo color={colors.primaryBlue} size={calcWidth(36)} strokeWidth={1.5} />
        <Text style={styles.none}>0</Text>
      </View>
    );
  }
  return (
    <View style={styles.tiles}>
      {lines.map((count, index) => {
        const first = index * lines[0];
        return (
          <View key={first} style={styles.line}>
            {shown.slice(first, first + count).map(share => (
              <PlaylistVesk key={share.id} isSmall veskShare={share} />
            ))}
          </View>
        );
      })}
    </View>
  );
});

const styles = StyleSheet.create({
  tiles: { ...StyleSheet.absoluteFill, gap: 4 },
  line: { flex: 1, flexDirection: 'row', gap: 4 },
  empty: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    backgroundColor: colors.transparentWhite2,
  },
  none: {
    color: colors.primaryBlue,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s16,
  },
});
