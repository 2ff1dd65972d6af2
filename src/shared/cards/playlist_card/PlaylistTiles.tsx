import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { VeskShare } from '@/data/content/records/playlistRecords';
import { colors } from '@/ui/theme/theme';
import { PlaylistVesk } from './PlaylistVesk';

const PLACES = [0, 1, 2, 3];

/** The first four vesks, in two lines. */
export const PlaylistTiles = memo(function PlaylistTiles({ shares }: { shares?: VeskShare[] }) {
  return (
    <View style={styles.tiles}>
      {[PLACES.slice(0, 2), PLACES.slice(2)].map(line => (
        <View key={line[0]} style={styles.line}>
          {line.map(place => {
            const share = shares?.[place];
            if (share) return <PlaylistVesk key={share.id} isSmall veskShare={share} />;
            return <View key={`place ${place}`} style={styles.empty} />;
          })}
        </View>
      ))}
    </View>
  );
});

const styles = StyleSheet.create({
  tiles: { ...StyleSheet.absoluteFill, gap: 4, padding: 4 },
  line: { flex: 1, flexDirection: 'row', gap: 4 },
  empty: { flex: 1, borderRadius: 20, backgroundColor: colors.transparentWhite2, opacity: 0.6 },
});
