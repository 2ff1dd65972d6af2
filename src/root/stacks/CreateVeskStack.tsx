import { getFocusedRouteNameFromRoute, useRoute } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { useTranslation } from 'react-i18next';
import { useSelector } from 'react-redux';
import { EAppFlow } from '@/core/activity/appActivityRecords';
import { userOrgPreferencesSelector } from '@/core/activity/appActivitySelectors';
import type { RouteParams } from '@/core/routes/routeParams';
import { Routes } from '@/core/routes/Routes';
import { useUnsavedWork } from '@/core/unsaved_work/useUnsavedWork';
import { unsavedVeskPartsSelector } from '@/data/content/open_vesk/unsavedVeskParts';
import { isVeskQuestionCreatedSelector } from '@/data/content/question/veskQuestionSelectors';
import { isVeskSummaryCreatedSelector } from '@/data/content/summary/veskSummarySelectors';
import { GoogleSlides } from '@/screens/intro/google_slides/GoogleSlides';
import { VeskTellYourStory } from '@/screens/intro/intro_route/VeskTellYourStory';
import { ExistingVideos, VideoEditor, videoDraftsOptions } from './videoEditorScreens';
import { VeskCreated } from '@/screens/vesk/final_screen/VeskCreated';
import { CreateVeskInfoScreen } from '@/screens/vesk/overview/CreateVeskInfoScreen';
import { useFlowInFront } from '@/screens/vesk/useFlowInFront';
import { getScreenOptions } from '@/ui/headers/stackScreenOptions';
import { usePageViews } from '@/ui/headers/usePageViews';
import { lazyScreen } from '@/ui/lazy/lazyScreen';
import { AddQuestion, CreateSummaryNotes, SummaryNotes, VeskEditQuestion } from './questionScreens';
import { creatorsOnly } from './creatorsOnly';
import { guardedScreen } from './guardedScreen';

const Stack = createStackNavigator<RouteParams>();
const screens = Routes.CreateVeskStack;
const withoutHeader = { headerShown: false };

const AIExpectationFirst = lazyScreen(async () => {
  return (await import('@/screens/enhancements/waiting_screens/AIExpectationScreens'))
    .AIExpectationFirst;
});
const AIExpectationSecond = lazyScreen(async () => {
  return (await import('@/screens/enhancements/waiting_screens/AIExpectationScreens'))
    .AIExpectationSecond;
});
const VesksMagic = lazyScreen(async () => {
  return (await import('@/screens/enhancements/enhancements_screen/VesksMagic')).VesksMagic;
});

/** The steps in which a creator makes one new vesk. */
export const CreateVeskStack = creatorsOnly(function Steps() {
  const { skip_create_vesk_flow_overview_screen: skipsOverview } = useSelector(
    userOrgPreferencesSelector,
  );
  const { t } = useTranslation();
  // What is done is skipped on the way back, but nothing goes from under its maker.
  const inFront = getFocusedRouteNameFromRoute(useRoute());
  const hasQuestion = useSelector(isVeskQuestionCreatedSelector) && inFront !== screens.AddQuestion;
  const hasSummary = useSelector(isVeskSummaryCreatedSelector) && inFront !== screens.SummaryNotes;
  useFlowInFront(EAppFlow.VESK_CREATION);
  useUnsavedWork(unsavedVeskPartsSelector, screens.FinalScreen);
  usePageViews({
    firstScreen: skipsOverview ? screens.VeskTellYourStory : screens.CreateVeskInfo,
    except: screens.FinalScreen,
  });

  return (
    <Stack.Navigator screenLayout={guardedScreen} screenOptions={getScreenOptions()}>
      {!skipsOverview && (
        <Stack.Screen component={CreateVeskInfoScreen} name={screens.CreateVeskInfo} />
      )}
      <Stack.Screen component={VeskTellYourStory} name={screens.VeskTellYourStory} />
      <Stack.Screen
        component={GoogleSlides}
        name={screens.VeskGoogleSlides}
        options={withoutHeader}
      />
      <Stack.Screen
        component={ExistingVideos}
        name={screens.ExistingVideos}
        options={videoDraftsOptions}
      />
      <Stack.Screen
        component={VideoEditor}
        name={screens.VeskVideoEditor}
        options={withoutHeader}
      />
      <Stack.Screen
        component={AIExpectationFirst}
        name={screens.AIExpectationFirst}
        options={withoutHeader}
      />
      {!hasQuestion && (
        <Stack.Screen
          component={AddQuestion}
          name={screens.AddQuestion}
          options={{ animationTypeForReplace: 'pop' }}
        />
      )}
      <Stack.Screen component={VeskEditQuestion} name={screens.VeskEditQuestion} />
      {!hasSummary && <Stack.Screen component={SummaryNotes} name={screens.SummaryNotes} />}
      <Stack.Screen
        component={CreateSummaryNotes}
        name={screens.CreateSummaryNotes}
        options={{ headerTitle: t('addSummaryNotes.summaryCards') }}
      />
      <Stack.Screen
        component={AIExpectationSecond}
        name={screens.AIExpectationSecond}
        options={withoutHeader}
      />
      <Stack.Screen component={VesksMagic} name={screens.VesksMagic} options={withoutHeader} />
      <Stack.Screen component={VeskCreated} name={screens.FinalScreen} options={withoutHeader} />
    </Stack.Navigator>
  );
});
