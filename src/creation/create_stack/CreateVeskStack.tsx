import { createStackNavigator } from '@react-navigation/stack';
import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { isContentCreatorSelector } from '@/accounts/auth/authSelectors';
import { EAppFlow } from '@/app/core/activity/appActivityRecords';
import { userOrgPreferencesSelector } from '@/app/core/activity/appActivitySelectors';
import { getHomeScreen } from '@/app/core/navigation/currentRoutes';
import { resetTo } from '@/app/core/navigation/navigate';
import { Routes } from '@/app/core/routes/Routes';
import { CreateVeskInfoScreen } from '../overview/CreateVeskInfoScreen';
import { getScreenOptions } from '../vesk_stacks/stackScreenOptions';
import { useFlowInFront } from '../vesk_stacks/useFlowInFront';
import { usePageViews } from './usePageViews';

const Stack = createStackNavigator();
const screens = Routes.CreateVeskStack;

/** The steps in which a creator makes one new vesk. */
export function CreateVeskStack() {
  const isCreator = useSelector(isContentCreatorSelector);
  useEffect(() => {
    if (!isCreator) resetTo([getHomeScreen()]);
  }, [isCreator]);
  return isCreator ? <Steps /> : null;
}

function Steps() {
  const { skip_create_vesk_flow_overview_screen: skipsOverview } = useSelector(
    userOrgPreferencesSelector,
  );
  useFlowInFront(EAppFlow.VESK_CREATION);
  usePageViews(skipsOverview ? screens.VeskTellYourStory : screens.CreateVeskInfo);

  return (
    <Stack.Navigator screenOptions={getScreenOptions()}>
      {!skipsOverview && (
        <Stack.Screen component={CreateVeskInfoScreen} name={screens.CreateVeskInfo} />
      )}
    </Stack.Navigator>
  );
}
