import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Path, Rect } from 'react-native-svg';
import { calcFontSize, calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes } from '@/ui/theme/theme';
import { CustomText } from '@/ui/widgets/CustomText';
import { VesksWordmark } from '@/ui/brand/VesksWordmark';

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

const { primaryBlue, lightPrimaryBlue, lightBlue, pinkChoose, yellowWarning, white } = colors;
const height = calcHeight(30);

/** From recording to result: phone, answer, name, comment, figures, learners. */
function LandingDrawings() {
  return (
    <View aria-hidden style={styles.strip}>
      <Svg width={calcWidth(40)} height={calcHeight(50)} viewBox="0 0 40 50">
        <Rect x={6} y={1} width={28} height={48} rx={7} fill={primaryBlue} />
        <Rect x={9} y={5} width={22} height={40} rx={4} fill={lightBlue} />
        <Path d="M16.5 18.5v13l10-6.5z" fill={primaryBlue} />
      </Svg>
      <Svg width={70} height={70} viewBox="0 0 70 70">
        <Circle cx={35} cy={35} r={32} fill={lightBlue} />
        <Circle cx={35} cy={35} r={22} fill={white} />
        <Path
          d="m25 36 7 7 14-15"
          fill="none"
          stroke={pinkChoose}
          strokeWidth={5}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      </Svg>
      <VesksWordmark width={calcWidth(60)} height={height} />
      <Svg width={calcWidth(40)} height={height} viewBox="0 0 40 30">
        <Path
          d="M8 1h24a7 7 0 0 1 7 7v8a7 7 0 0 1-7 7H18l-8 6v-6H8a7 7 0 0 1-7-7V8a7 7 0 0 1 7-7z"
          fill={yellowWarning}
        />
        <Path d="M11 9h18M11 15h11" stroke={white} strokeWidth={3} strokeLinecap="round" />
      </Svg>
      <Svg width={calcWidth(40)} height={height} viewBox="0 0 40 30">
        <Rect x={3} y={16} width={8} height={13} rx={3} fill={lightPrimaryBlue} />
        <Rect x={16} y={8} width={8} height={21} rx={3} fill={primaryBlue} />
        <Rect x={29} y={1} width={8} height={28} rx={3} fill={pinkChoose} />
      </Svg>
      <Svg width={calcWidth(45)} height={height} viewBox="0 0 45 30">
        <Circle cx={12} cy={9} r={6} fill={lightPrimaryBlue} />
        <Path d="M1 29a11 11 0 0 1 22 0z" fill={lightPrimaryBlue} />
        <Circle cx={31} cy={7} r={6} fill={primaryBlue} />
        <Path d="M18 29a13 13 0 0 1 26 0z" fill={primaryBlue} />
      </Svg>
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

    fontSize: calcFontSize(16),
    lineHeight: 22,
    textAlign: 'center',
  },
  highlight: { color: colors.primaryBlue, fontFamily: fontFamilies.GilroyBold },
  big: { fontSize: calcFontSize(20), lineHeight: 26 },
  closing: { marginTop: calcHeight(20) },
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    width: 340,
    maxWidth: '100%',
    marginTop: calcHeight(40),
  },
});
