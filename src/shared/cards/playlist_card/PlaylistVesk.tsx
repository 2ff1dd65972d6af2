import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { AWS_URL } from '@/core/environment/environment';
import type { VeskShare } from '@/data/content/records/playlistRecords';
import { Picture } from '@/ui/picture/Picture';
import { calcWidth } from '@/ui/scaling/scaling';
import { colors } from '@/ui/theme/theme';
import { VesksWordmark } from '@/ui/brand/VesksWordmark';
import { CoverPicture } from '../card/CoverPicture';

interface Props {
  veskShare: Pick<VeskShare, 'linked_cover_url' | 'branding'>;
  /** Takes the room that its parent gives, as in the covers of playlists. */
  isSmall?: boolean;
}

/** A vesk as part of a playlist: its cover, else the logo of its organization, else the product's. */
export const PlaylistVesk = memo(function PlaylistVesk({ veskShare, isSmall = false }: Props) {
  const { linked_cover_url: cover, branding } = veskShare;
  return (
    <View style={[styles.tile, isSmall ? styles.small : styles.normal]} testID="playlist-vesk">
      {cover ? (
        <CoverPicture uri={cover} />
      ) : (
        <View style={styles.logo}>
          {branding?.logo_url ? (
            <Picture fit="contain" uri={`${AWS_URL}/${branding.logo_url}`} />
          ) : (
            <VesksWordmark width="100%" height="100%" />
          )}
        </View>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: colors.black,
    borderRadius: 20,
    backgroundColor: colors.gray16,
    overflow: 'hidden',
  },
  // Parts of one picture.
  small: { flex: 1, borderWidth: 0, borderRadius: 0 },
  normal: { width: calcWidth(122), height: calcWidth(172), marginTop: calcWidth(5) },
  logo: { width: '76%', maxWidth: calcWidth(80), height: calcWidth(40) },
});
