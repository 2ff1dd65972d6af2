import { StyleSheet, View } from 'react-native';
import { HeaderHandle } from '@/ui/bottom_sheet/HeaderHandle';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { fontFamilies, fontSizes, tones } from '@/ui/theme/theme';
import { NextStepsPicture } from './NextStepsPicture';

interface Props {
  title: string;
  /** One of the things inside. */
  subtitle: string;
  isOpen: boolean;
}

/** The strip that stays of the helpers' sheet while it is closed. */
export const VeskCreatedElementsPanelHeader = ({ title, subtitle, isOpen }: Props) => (
  <View style={styles.strip}>
    <View style={styles.handle}>
      <HeaderHandle isOpen={isOpen} />
    </View>
    <View style={styles.texts}>
      <Text numberOfLines={2} style={styles.title}>
        {title}
      </Text>
      <Text numberOfLines={1} style={styles.subtitle}>
        {isOpen ? '' : subtitle}
      </Text>
    </View>
    <View style={styles.picture}>
      <NextStepsPicture />
    </View>
  </View>
);

const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: calcWidth(12),
    width: '100%',
    maxWidth: 640,
    height: calcHeight(85),
    paddingHorizontal: calcWidth(20),
  },
  handle: { position: 'absolute', top: calcHeight(8), start: 0, end: 0, alignItems: 'center' },
  texts: { flex: 1, gap: 2, paddingTop: calcHeight(12) },
  title: { fontFamily: fontFamilies.GilroyBold, fontSize: fontSizes.s16 },
  subtitle: { color: tones.secondaryText, fontSize: fontSizes.s13 },
  // Looks out over the edge of the sheet.
  picture: { marginTop: -calcHeight(26) },
});
