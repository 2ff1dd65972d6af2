import { useNavigation, type ParamListBase } from '@react-navigation/native';
import type { StackNavigationProp } from '@react-navigation/stack';
import { useTranslation } from 'react-i18next';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { trackEvent, updateUserOrgPreferences } from '@/app/core/activity/appActivitySlice';
import { Routes } from '@/app/core/routes/Routes';
import { PillButton } from '@/ui/buttons/PillButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { shadows } from '@/ui/shadow/softShadow';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, radii, tones } from '@/ui/theme/theme';
import { Mirrored } from '@/ui/widgets/Mirrored';
import { IntroSectionIcon } from '../drawings/IntroSectionIcon';
import { QuestionSectionIcon } from '../drawings/QuestionSectionIcon';
import { SummarySectionIcon } from '../drawings/SummarySectionIcon';
import { continueBtnDataSet } from './overviewDataSets';
import { ShareJourneyIllustration } from './ShareJourneyIllustration';

const steps = [
  { key: 'story', Icon: IntroSectionIcon },
  { key: 'question', Icon: QuestionSectionIcon },
  { key: 'summary', Icon: SummarySectionIcon },
];

/** What a vesk is made of, for creators who are new to it. */
export function CreateVeskInfoScreen() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const navigation = useNavigation<StackNavigationProp<ParamListBase>>();
  const introStep = Routes.CreateVeskStack.VeskTellYourStory;

  const start = () => {
    dispatch(trackEvent({ event: 'lets_get_started_vesk' }));
    navigation.navigate(introStep);
  };
  const startWithoutOverview = () => {
    dispatch(trackEvent({ event: 'continue_dont_show_again_vesk' }));
    dispatch(updateUserOrgPreferences({ skip_create_vesk_flow_overview_screen: true }));
    navigation.replace(introStep);
  };

  return (
    <ScrollView bounces={false} contentContainerStyle={styles.page}>
      <View style={styles.column}>
        <Text accessibilityRole="header" style={styles.title}>
          {t('createVeskInfo.createAVesk')}
        </Text>
        <View style={styles.card}>
          {steps.map(({ key, Icon }, index) => (
            <View key={key} style={styles.step}>
              <Text style={styles.number}>{index + 1}</Text>
              <Icon width={calcWidth(39)} height={calcWidth(39)} />
              <View style={styles.texts}>
                <Text style={styles.stepTitle}>{t(`createVeskInfo.${key}`)}</Text>
                <Text style={styles.description}>{t(`createVeskInfo.${key}Description`)}</Text>
              </View>
            </View>
          ))}
        </View>
        <View style={styles.sharing}>
          <Mirrored>
            <ShareJourneyIllustration width={calcWidth(221)} height={calcWidth(85)} />
          </Mirrored>
          <Text style={styles.shareInfo}>{t('createVeskInfo.shareInfo')}</Text>
        </View>
        <PillButton
          content={t('createVeskInfo.buttonText')}
          dataSet={continueBtnDataSet}
          onPress={start}
          style={styles.button}
        />
        <Touchable onPress={startWithoutOverview} style={styles.link}>
          <Text style={styles.linkText}>{t('createVeskInfo.continue')}</Text>
        </Touchable>
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: 'center', paddingBottom: calcHeight(32) },
  column: { width: calcWidth(327), maxWidth: '92%' },
  title: {
    marginBottom: calcHeight(20),
    fontFamily: fontFamilies.GilroyBold,
    fontSize: fontSizes.s26,
  },
  card: {
    gap: calcHeight(24),
    paddingVertical: calcHeight(26),
    paddingHorizontal: calcWidth(20),
    borderRadius: radii.sheet,
    backgroundColor: colors.white,
    ...shadows.raised,
  },
  step: { flexDirection: 'row', alignItems: 'center', gap: calcWidth(14) },
  number: {
    minWidth: calcWidth(18),
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s26,
    textAlign: 'center',
  },
  texts: { flex: 1, gap: 2 },
  stepTitle: { fontFamily: fontFamilies.GilroyBold, fontSize: fontSizes.s16 },
  description: {
    color: tones.secondaryText,
    fontSize: fontSizes.s13,
    lineHeight: 1.35 * fontSizes.s13,
  },
  sharing: { alignItems: 'center', marginVertical: calcHeight(20) },
  shareInfo: {
    maxWidth: calcWidth(220),
    marginTop: calcHeight(6),
    color: tones.secondaryText,
    fontSize: fontSizes.s13,
    lineHeight: 1.31 * fontSizes.s13,
    textAlign: 'center',
  },
  button: { alignSelf: 'stretch' },
  link: { alignSelf: 'center', marginTop: calcHeight(10), padding: 10, borderRadius: radii.small },
  linkText: { color: colors.primaryBlue, fontSize: fontSizes.s15, textAlign: 'center' },
});
