import { StyleSheet, View } from 'react-native';
import Svg from 'react-native-svg';
import { VesksEmblem } from '@/ui/brand/VesksEmblem';
import { Looping } from '@/ui/looping/Looping';
import { SparklesIcon } from '@/ui/ai_sign/SparklesIcon';
import { HeaderHandle } from '@/ui/bottom_sheet/HeaderHandle';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes } from '@/ui/theme/theme';

interface Props {
  title: string;
  isOpen: boolean;
}

/** The sheet's header on the intro step: somebody is there to help. */
export const TellYourStoryElementsPanelHeader = ({ title, isOpen }: Props) => (
  <View style={styles.header}>
    <HeaderHandle isOpen={isOpen} />
    <View style={styles.line}>
      <BouncingLogo />
      <Text numberOfLines={1} style={styles.title}>
        {title}
      </Text>
      <TwinklingStars />
    </View>
  </View>
);

const BouncingLogo = () => (
  <Looping isReturning duration={900} y={-3}>
    <Svg width={calcWidth(27)} height={calcWidth(27)} viewBox="0 0 240 240">
      <VesksEmblem />
    </Svg>
  </Looping>
);

const stars = [
  { size: 22, duration: 1400, opacity: 0.2, top: 14 },
  { size: 15, duration: 1900, opacity: 1, top: 0 },
  { size: 18, duration: 1100, opacity: 0.35, top: 8 },
];

const TwinklingStars = () => (
  <View style={styles.stars}>
    {stars.map(({ size, duration, opacity, top }) => (
      <Looping
        key={size}
        isReturning
        duration={duration}
        opacity={opacity}
        y={-4}
        style={{ marginTop: top }}
      >
        <SparklesIcon
          width={calcWidth(size)}
          height={calcWidth(size)}
          color={colors.backgroundPurple}
        />
      </Looping>
    ))}
  </View>
);

const styles = StyleSheet.create({
  header: { alignSelf: 'stretch', alignItems: 'center', gap: calcHeight(10) },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'stretch',
    gap: calcWidth(12),
    paddingHorizontal: calcWidth(20),
  },
  title: {
    flex: 1,
    color: colors.primaryBlue,
    fontFamily: fontFamilies.ArimoBold,
    fontSize: fontSizes.s15,
  },
  stars: { flexDirection: 'row', gap: 4 },
});
