import { useNavigation } from '@react-navigation/native';
import type { StackNavigationProp } from '@react-navigation/stack';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import type { RouteParams } from '@/core/routes/routeParams';
import { trackEvent, updateUserOrgPreferences } from '@/core/activity/appActivitySlice';
import { Routes } from '@/core/routes/Routes';
import { FlowOverview } from '@/ui/flow_overview/FlowOverview';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { fontSizes, tones } from '@/ui/theme/theme';
import { Mirrored } from '@/ui/widgets/Mirrored';
import { IntroSectionIcon } from '@/screens/vesk/section_tiles/sectionIcons';
import { QuestionSectionIcon, SummarySectionIcon } from '@/screens/vesk/section_tiles/sectionIcons';
import { ShareJourneyIllustration } from './ShareJourneyIllustration';

const steps = [
  { key: 'story', Icon: IntroSectionIcon },
  { key: 'question', Icon: QuestionSectionIcon },
  { key: 'summary', Icon: SummarySectionIcon },
] as const;

/** What a vesk is made of, for creators who are new to it. */
export function CreateVeskInfoScreen() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const navigation = useNavigation<StackNavigationProp<RouteParams>>();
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
    <FlowOverview
      title={t('createVeskInfo.createAVesk')}
      steps={steps.map(({ key, Icon }) => ({
        title: t(`createVeskInfo.${key}`),
        description: t(`createVeskInfo.${key}Description`),
        Icon,
      }))}
      startDataSet={continueBtnDataSet}
      onStart={start}
      onStartWithoutOverview={startWithoutOverview}
    >
      <View style={styles.sharing}>
        <Mirrored>
          <ShareJourneyIllustration width={calcWidth(221)} height={calcWidth(85)} />
        </Mirrored>
        <Text style={styles.shareInfo}>{t('createVeskInfo.shareInfo')}</Text>
      </View>
    </FlowOverview>
  );
}

const continueBtnDataSet = { cy: 'CreateVeskInfo-continue-btn' };

const styles = StyleSheet.create({
  sharing: { alignItems: 'center', marginTop: calcHeight(20) },
  shareInfo: {
    maxWidth: calcWidth(220),
    marginTop: calcHeight(6),
    color: tones.secondaryText,
    fontSize: fontSizes.s13,
    lineHeight: 1.31 * fontSizes.s13,
    textAlign: 'center',
  },
});
