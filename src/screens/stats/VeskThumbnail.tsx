import { StyleSheet, View } from 'react-native';
import Svg from 'react-native-svg';
import { AWS_URL } from '@/core/environment/environment';
import type { VeskRecord } from '@/data/content/records/veskRecords';
import { CoverPicture } from '@/shared/cards/card/CoverPicture';
import { VesksEmblem } from '@/ui/brand/VesksEmblem';
import { Picture } from '@/ui/picture/Picture';
import { calcWidth } from '@/ui/scaling/scaling';
import { colors } from '@/ui/theme/theme';

export const THUMBNAIL = { width: calcWidth(47), height: calcWidth(66), borderRadius: 7 };

/** The cover; else the organization's logo, or the app's, as a whole. */
export function VeskThumbnail({ vesk }: { vesk?: VeskRecord | null }) {
  const logo = vesk?.branding?.logo_url;
  return (
    <View style={styles.frame}>
      {vesk?.linked_cover_url ? (
        <CoverPicture uri={vesk.linked_cover_url} />
      ) : logo ? (
        <Picture fit="contain" uri={`${AWS_URL}/${logo}`} />
      ) : (
        <Svg width="70%" height="70%" viewBox="0 0 240 240">
          <VesksEmblem />
        </Svg>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {
    ...THUMBNAIL,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.textInput,
    overflow: 'hidden',
  },
});
