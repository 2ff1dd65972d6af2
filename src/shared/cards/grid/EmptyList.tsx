import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import Svg, { G, Path, type SvgProps } from 'react-native-svg';
import { VesksEmblem } from '@/ui/brand/VesksEmblem';
import { Button1 } from '@/ui/buttons/Button1';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes } from '@/ui/theme/theme';

interface Props {
  message?: string;
  /** A search without a match: always says so, and offers nothing else. */
  isSearch?: boolean;
  createMessage?: string;
  onCreate?: () => void;
}

/** Says why there is nothing to see, and may offer a way on. */
export function EmptyList({ message, isSearch = false, createMessage, onCreate }: Props) {
  const { t } = useTranslation();
  return (
    <View style={styles.box}>
      <EmptyListIcon color={colors.lightblue4} width={calcWidth(100)} height={calcWidth(100)} />
      <Text style={styles.message}>{isSearch ? t('homeScreen.emptySearchList') : message}</Text>
      {!isSearch && onCreate && (
        <Button1 onPress={onCreate} style={styles.button}>
          {createMessage}
        </Button1>
      )}
    </View>
  );
}

/** One quarter of a square, with its outer corner round. */
const TILE = 'M20 164A144 144 0 0 1 164 20H424V424H20Z';

const MIDDLE = 437;

const turns = [0, 90, 180, 270];

/** The four fingers of a hand that holds on from below. */
const HAND =
  'M40 874V716c0-44 60-46 64-4l6 60V640c0-46 66-46 66 0v110-84c0-44 64-44 64 0v96-52c0-42 60-42 60 0v92c0 46-18 54-18 72Z';

/** Four empty places, and somebody to fill them. */
const EmptyListIcon = ({ color = colors.lightblue4, ...props }: SvgProps) => (
  <Svg viewBox="0 0 874 874" fill="none" {...props}>
    {turns.map(turn => (
      <Path
        key={turn}
        d={TILE}
        fill={color}
        stroke={colors.primaryBlue}
        strokeWidth={12}
        transform={`rotate(${turn} ${MIDDLE} ${MIDDLE})`}
      />
    ))}
    <VesksEmblem transform="translate(293 270) scale(1.2)" />
    <G fill={colors.white} stroke={colors.primaryBlue} strokeLinejoin="round" strokeWidth={12}>
      <Path d={HAND} />
      <Path d={HAND} transform="translate(874 0) scale(-1 1)" />
    </G>
  </Svg>
);

const styles = StyleSheet.create({
  box: {
    height: '80%',
    alignItems: 'center',
    justifyContent: 'center',
    padding: calcWidth(24),
  },
  message: {
    maxWidth: 420,
    marginTop: calcHeight(30),
    color: colors.darkGray2,
    fontFamily: fontFamilies.GilroyBold,
    fontSize: fontSizes.s17,
    textAlign: 'center',
  },
  button: { marginTop: calcHeight(30) },
});
