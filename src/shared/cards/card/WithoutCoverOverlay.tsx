import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '@/ui/buttons/Touchable';
import { Picture } from '@/ui/picture/Picture';
import { calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes } from '@/ui/theme/theme';
import { COVER_RADIUS } from './cardSizes';

interface Props {
  /** The whole address. Without one the layer lets everything below be seen, and pressed. */
  workspaceLogoUrl?: string;
  /** Who may not add a cover gets no button. */
  onAddCover?: () => void;
  small?: boolean;
  /** Under the logo: how far the vesk is. */
  note?: string;
}

/** Stands in for a missing cover. */
export function WithoutCoverOverlay({ workspaceLogoUrl, onAddCover, small = false, note }: Props) {
  const { t } = useTranslation();
  return (
    <View style={[styles.layer, !!workspaceLogoUrl && styles.white]}>
      {!!workspaceLogoUrl && (
        <View style={[styles.logo, small && styles.smallLogo]}>
          <Picture fit="contain" uri={workspaceLogoUrl} />
        </View>
      )}
      {!!note && <Text style={styles.note}>{note}</Text>}
      {onAddCover && (
        <Touchable hitSlop={10} onPress={onAddCover} style={styles.button}>
          <Text numberOfLines={1} style={styles.label}>
            {t('homeScreen.addCover')}
          </Text>
        </Touchable>
      )}
    </View>
  );
}

const CORNER = 16;

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    pointerEvents: 'box-none',
  },
  white: {
    borderWidth: 1,
    borderColor: colors.lightGray7,
    borderRadius: COVER_RADIUS,
    backgroundColor: colors.white,
  },
  logo: { width: calcWidth(100), height: calcWidth(50), pointerEvents: 'none' },
  smallLogo: { width: calcWidth(30), height: calcWidth(15) },
  note: {
    maxWidth: '90%',
    marginTop: calcWidth(12),
    paddingVertical: calcWidth(3),
    paddingHorizontal: calcWidth(10),
    borderRadius: 12,
    backgroundColor: colors.lightGray7,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s12,
    textAlign: 'center',
    pointerEvents: 'none',
  },
  button: {
    position: 'absolute',
    top: 0,
    end: 0,
    maxWidth: '100%',
    paddingVertical: calcWidth(6),
    paddingHorizontal: calcWidth(13),
    borderStartWidth: 1,
    borderBottomWidth: 1,
    borderColor: colors.lightGray35,
    borderTopEndRadius: CORNER,
    borderBottomStartRadius: CORNER,
    backgroundColor: colors.white,
  },
  label: {
    color: colors.primaryBlue,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s11,
  },
});
