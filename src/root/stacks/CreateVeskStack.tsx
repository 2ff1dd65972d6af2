import { getFocusedRouteNameFromRoute, useRoute } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { useSelector } from 'react-redux';
import { EAppFlow } from '@/core/activity/appActivityRecords';
import { userOrgPreferencesSelector } from '@/core/activity/appActivitySelectors';
import { Routes } from '@/core/routes/Routes';
import { useUnsavedWork } from '@/core/unsaved_work/useUnsavedWork';
import { unsavedVeskPartsSelector } from '@/data/content/open_vesk/unsavedVeskParts';
import { isVeskQuestionCreatedSelector } from '@/data/content/question/veskQuestionSelectors';
import { isVeskSummaryCreatedSelector } from '@/data/content/summary/veskSummarySelectors';
import { VesksMagic } from '@/screens/enhancements/enhancements_screen/VesksMagic';
import {
  AIExpectationFirst,
  AIExpectationSecond,
} from '@/screens/enhancements/waiting_screens/AIExpectationScreens';
import { VeskTellYourStory } from '@/screens/intro/intro_route/VeskTellYourStory';
import { VeskEditQuestion } from '@/screens/questions/question_editor/VeskEditQuestion';
import { CreateSummaryNotes } from '@/screens/questions/summary_editor/CreateSummaryNotes';
import { SummaryNotes } from '@/screens/questions/summary_step/SummaryNotes';
import { AddQuestion } from '@/screens/questions/type_chooser/AddQuestion';
import { VeskCreated } from '@/screens/vesk/final_screen/VeskCreated';
import { CreateVeskInfoScreen } from '@/screens/vesk/overview/CreateVeskInfoScreen';
import { useFlowInFront } from '@/screens/vesk/useFlowInFront';
import { getScreenOptions } from '@/ui/headers/stackScreenOptions';
import { usePageViews } from '@/ui/headers/usePageViews';
import { creatorsOnly } from './creatorsOnly';
import { mediaScreens } from './mediaScreens';
import { ScreenStack, withoutHeader } from './ScreenStack';

const screens = Routes.CreateVeskStack;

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
    <ScreenStack<'CreateVeskStack'>
      options={getScreenOptions()}
      screens={{
        CreateVeskInfo: !skipsOverview && CreateVeskInfoScreen,
        VeskTellYourStory,
        ...mediaScreens,
        AIExpectationFirst: [AIExpectationFirst, withoutHeader],
        AddQuestion: !hasQuestion && [AddQuestion, { animationTypeForReplace: 'pop' }],
        VeskEditQuestion,
        SummaryNotes: !hasSummary && SummaryNotes,
        CreateSummaryNotes: [
          CreateSummaryNotes,
          { headerTitle: t('addSummaryNotes.summaryCards') },
        ],
        AIExpectationSecond: [AIExpectationSecond, withoutHeader],
        VesksMagic: [VesksMagic, withoutHeader],
        FinalScreen: [VeskCreated, withoutHeader],
      }}
    />
  );
});
