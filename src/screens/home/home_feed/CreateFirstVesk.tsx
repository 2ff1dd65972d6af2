import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { togglePanel } from '@/core/home_state/homeScreenSlice';
import { startVeskCreationFlow } from '@/flows/starters/startFlows';
import { Touchable } from '@/ui/buttons/Touchable';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { createShadow } from '@/ui/shadow/createShadow';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, tones } from '@/ui/theme/theme';
import { CreateFirstVeskIcon } from './CreateFirstVeskIcon';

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
