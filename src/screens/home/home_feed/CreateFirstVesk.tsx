import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import Svg, { G, Path, Rect } from 'react-native-svg';
import { useDispatch } from 'react-redux';
import { togglePanel } from '@/core/home_state/homeScreenSlice';
import { startVeskCreationFlow } from '@/flows/starters/startFlows';
import { VesksEmblem } from '@/ui/brand/VesksEmblem';
import { Touchable } from '@/ui/buttons/Touchable';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { createShadow } from '@/ui/shadow/createShadow';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, tones } from '@/ui/theme/theme';

/** What a creator sees in place of an empty feed. */
export function CreateFirstVesk() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  return (
    <>
      <Touchable
        onPress={() => {
          startVeskCreationFlow();
          dispatch(togglePanel(null));
        }}
        style={styles.tile}
        testID="create-first-vesk"
      >
        <View style={styles.drawing}>
          <CreateFirstVeskIcon />
        </View>
        <Text style={styles.text}>{t('feedList.createFirst')}</Text>
      </Touchable>
      <Text style={styles.explanation}>{t('initialScreen.explanation')}</Text>
    </>
  );
}

const BUBBLE = 'M5 0h18a5 5 0 0 1 5 5v9a5 5 0 0 1-5 5H12l-6 5v-5H5a5 5 0 0 1-5-5V5a5 5 0 0 1 5-5Z';

/** The sign of the app, and what vesks are made of along the lower edge; 330 by 154. */
const CreateFirstVeskIcon = () => (
  <Svg width="100%" height="100%" viewBox="0 0 330 154" fill="none">
    <VesksEmblem transform="translate(26 36) rotate(-10 36 36) scale(.28)" />
    <G opacity={0.5}>
      <Path d={BUBBLE} fill="#1253FA" transform="translate(122 112) scale(.8)" />
      <Path d={BUBBLE} fill="#17C868" transform="translate(140 124) scale(.7)" />
      <G transform="translate(178 112)">
        <Path
          d="M2 26V14M11 26V4M20 26V10"
          stroke="#664FF9"
          strokeWidth={5}
          strokeLinecap="round"
        />
      </G>
      <G transform="translate(268 112)">
        <Path d={BUBBLE} fill="#FE00C1" />
        <Path
          d="M11 7a3 3 0 1 1 4 3c-1 .4-1 1-1 2M14 15v.1"
          stroke="#fff"
          strokeWidth={2}
          strokeLinecap="round"
        />
      </G>
    </G>
    <G transform="translate(216 108) rotate(10 13 16)">
      <Rect width={26} height={32} rx={5} fill="#e7eef5" stroke="#1253FA" strokeWidth={2} />
      <Rect x={8} y={-3} width={10} height={6} rx={3} fill="#1253FA" />
      <Path
        d="m7 17 5 5 8-10"
        stroke="#17C868"
        strokeWidth={3.5}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </G>
  </Svg>
);

const styles = StyleSheet.create({
  tile: {
    alignSelf: 'center',
    justifyContent: 'center',
    width: calcWidth(330),
    maxWidth: '92%',
    height: calcWidth(154),
    marginTop: calcHeight(53),
    borderRadius: 29,
    backgroundColor: colors.white,
    ...createShadow({ distance: 24, offset: [0, 7] }),
  },
  drawing: { ...StyleSheet.absoluteFill, overflow: 'hidden' },
  explanation: {
    alignSelf: 'center',
    maxWidth: 300,
    marginTop: calcHeight(28),
    color: tones.secondaryText,
    fontSize: fontSizes.s16,
    lineHeight: 1.45 * fontSizes.s16,
    textAlign: 'center',
  },
  text: {
    marginStart: calcWidth(116),
    marginEnd: calcWidth(16),
    marginBottom: calcWidth(14),
    color: colors.primaryBlue,
    fontFamily: fontFamilies.ArimoBold,
    fontSize: fontSizes.s18,
  },
});
