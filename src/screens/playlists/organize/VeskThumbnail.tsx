import Play from 'lucide-react-native/icons/play';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { AWS_URL } from '@/core/environment/environment';
import { openPreviewVesk } from '@/flows/openers/openPreviews';
import type { SelectedVeskEntry } from '@/data/content/open_playlist/createPlaylistSlice';
import { CoverPicture } from '@/shared/cards/card/CoverPicture';
import { WithoutCoverOverlay } from '@/shared/cards/card/WithoutCoverOverlay';
import { Touchable } from '@/ui/buttons/Touchable';
import { calcWidth } from '@/ui/scaling/scaling';
import { circle, colors, radii } from '@/ui/theme/theme';

/** The cover of a chosen vesk; a tap shows the vesk as learners see it. */
export function VeskThumbnail({ vesk }: { vesk: SelectedVeskEntry }) {
  const { t } = useTranslation();
  const { id, linked_cover_url: cover, branding } = vesk;
  const logo = branding?.logo_url;
  const preview = () =>
    openPreviewVesk({ veskId: id, withoutDelete: true, withoutEdit: true, withoutClone: true });

  return (
    <Touchable
      accessibilityLabel={`${t('common.Preview')}: ${vesk.subject || t('feedCards.untitled')}`}
      onPress={preview}
      style={styles.cover}
    >
      {cover ? (
        <CoverPicture isCovered uri={cover} />
      ) : (
        <WithoutCoverOverlay small workspaceLogoUrl={logo ? `${AWS_URL}/${logo}` : undefined} />
      )}
      <View style={styles.play}>
        <Play color={colors.white} fill={colors.white} size={calcWidth(10)} />
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  cover: {
    width: calcWidth(49),
    height: calcWidth(69),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radii.small,
    backgroundColor: colors.gray16,
    overflow: 'hidden',
  },
  play: { ...circle(calcWidth(22)), paddingStart: 1, backgroundColor: colors.transparentBlack2 },
});
