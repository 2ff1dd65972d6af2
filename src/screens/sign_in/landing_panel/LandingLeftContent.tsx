import { StyleSheet, View } from 'react-native';
import { calcFontSize, calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes } from '@/ui/theme/theme';
import { CustomText } from '@/ui/widgets/CustomText';
import { LandingDrawings } from './LandingDrawings';

// The middle one of three pieces stands out.
const POINTS = [
  ['Learning that', 'people enjoy', ''],
  ['From idea to lesson', 'in minutes', ''],
  ['', 'No training', 'needed to start'],
  ['Share it', 'anywhere', 'with a link'],
  ['See', 'who learned what', 'at a glance'],
] as const;

/** The column beside the sign-in form. Its texts are the same in every language. */
export function LandingLeftContent() {
  return (
    <View style={styles.column}>
      <CustomText style={styles.headline}>Create your</CustomText>
      <CustomText style={styles.headline}>first vesk</CustomText>
      <View style={styles.points}>
        {POINTS.map(([before, highlight, after]) => (
          <Text key={highlight} style={styles.point}>
            {before} <Text style={[styles.point, styles.highlight]}>{highlight}</Text> {after}
          </Text>
        ))}
      </View>
      <LandingDrawings />
      <Text style={[styles.point, styles.big, styles.closing]}>
        <Text style={[styles.point, styles.highlight, styles.big]}>Ready?</Text> Start with one
        short video
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { zIndex: 2, alignItems: 'center' },
  headline: {
    width: calcWidth(240),
    color: colors.primaryBlue,
    fontFamily: fontFamilies.UniSans,
    fontSize: fontSizes.s32,
    letterSpacing: 0.8,
    textAlign: 'center',
  },
  points: { width: 340, maxWidth: '100%', marginTop: calcHeight(30), gap: calcHeight(12) },
  point: {
    color: colors.darkGray6,
    fontFamily: fontFamilies.UniSans,
    fontSize: calcFontSize(16),
    lineHeight: 22,
    textAlign: 'center',
  },
  highlight: { color: colors.primaryBlue, fontFamily: fontFamilies.GilroyBold },
  big: { fontSize: calcFontSize(20), lineHeight: 26 },
  closing: { marginTop: calcHeight(20) },
});
