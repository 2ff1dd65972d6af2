import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes } from '@/ui/theme/theme';

interface Props {
  /** "soon", or for example a year. */
  comingOn: string | number;
  small: boolean;
}

export function ComingSoonBadge({ comingOn, small }: Props) {
  const { t } = useTranslation();
  return (
    <View style={[styles.badge, small ? styles.onTile : styles.aboveTitle]}>
      {comingOn === 'soon' ? (
        <Text style={styles.text}>COMING SOON</Text>
      ) : (
        <Text style={styles.text}>
          {t('common.comingOn')} <Text style={[styles.text, styles.value]}>{comingOn}</Text>
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    height: 16,
    justifyContent: 'center',
    paddingHorizontal: 5,
    borderRadius: 5,
    borderWidth: 1,
    borderColor: colors.greenChoose,
  },
  aboveTitle: { alignSelf: 'flex-start', marginBottom: 10, backgroundColor: colors.white },
  onTile: {
    position: 'absolute',
    bottom: -calcHeight(30),
    alignSelf: 'center',
    minWidth: calcWidth(90),
    backgroundColor: colors.white,
    transform: [{ rotate: '-2deg' }],
  },
  text: { fontSize: fontSizes.s10, lineHeight: calcHeight(13), textAlign: 'center' },
  value: { fontFamily: fontFamilies.GilroyBold },
});
