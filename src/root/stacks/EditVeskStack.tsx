import { useRoute } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { useState } from 'react';
import { useSelector } from 'react-redux';
import { EAppFlow } from '@/core/activity/appActivityRecords';
import type { RouteParams } from '@/core/routes/routeParams';
import { Routes } from '@/core/routes/Routes';
import { useUnsavedWork } from '@/core/unsaved_work/useUnsavedWork';
import { unsavedVeskPartsSelector } from '@/data/content/open_vesk/unsavedVeskParts';
import { useUserCanEdit } from '@/data/content/vesks/useUserCanEdit';
import { selectedVeskSelector } from '@/data/content/vesks/veskSelectors';
import { GoogleSlides } from '@/screens/intro/google_slides/GoogleSlides';
import { AddQuestion, CreateSummaryNotes, VeskEditQuestion } from './questionScreens';
import { lazyScreen } from '@/ui/lazy/lazyScreen';
import { VeskTellYourStory } from '@/screens/intro/intro_route/VeskTellYourStory';
import { getScreenOptions } from '@/ui/headers/stackScreenOptions';
import { useFlowInFront } from '@/screens/vesk/useFlowInFront';
import { afterVesk } from './afterVesk';
import { ExistingVideos, VideoEditor, videoDraftsOptions } from './videoEditorScreens';
import { EditMain } from '@/screens/vesk/edit_stack/EditMain';
import { NotYours } from '@/screens/vesk/edit_stack/NotYours';
import { guardedScreen } from './guardedScreen';

const Stack = createStackNavigator<RouteParams>();
const screens = Routes.EditVeskStack;
const withoutHeader = { headerShown: false };
const edit = { isEditMode: true };

const EditVeskIntroEnhancements = lazyScreen(async () => {
  return (await import('./EditVeskIntroEnhancements')).EditVeskIntroEnhancements;
});
const EditMedia = afterVesk(VeskTellYourStory);
const EditSummaryNotes = afterVesk(CreateSummaryNotes);
const ChooseQuestion = afterVesk(AddQuestion);
const EditQuestion = afterVesk(VeskEditQuestion);

/** Where a vesk is changed: the hub of all its parts, and the editor of each. */
export function EditVeskStack() {
  const { params } = useRoute() as { params?: { params?: { veskId?: number } } };
  // Later parameters only lead from screen to screen.
  const [veskId] = useState(params?.params?.veskId ?? null);
  useFlowInFront(EAppFlow.VESK_EDITION, veskId);
  useUnsavedWork(unsavedVeskPartsSelector);
  const vesk = useSelector(selectedVeskSelector);
  const mayEdit = useUserCanEdit(vesk);

  if (vesk?.owner && !mayEdit) return <NotYours vesk={vesk} />;
  return (
    <Stack.Navigator screenLayout={guardedScreen} screenOptions={getScreenOptions()}>
      <Stack.Screen
        component={EditMain}
        name={screens.EditMain}
        options={withoutHeader}
        initialParams={edit}
      />
      <Stack.Screen
        component={EditVeskIntroEnhancements}
        name={screens.EditEnhancements}
        options={withoutHeader}
        initialParams={edit}
      />
      <Stack.Screen component={EditMedia} name={screens.EditMedia} initialParams={edit} />
      <Stack.Screen
        component={EditSummaryNotes}
        name={screens.EditSummaryNotes}
        initialParams={edit}
      />
      <Stack.Screen component={ChooseQuestion} name={screens.AddQuestion} initialParams={edit} />
      <Stack.Screen component={EditQuestion} name={screens.VeskEditQuestion} initialParams={edit} />
      <Stack.Screen
        component={GoogleSlides}
        name={Routes.CreateVeskStack.VeskGoogleSlides}
        options={withoutHeader}
      />
      <Stack.Screen
        component={ExistingVideos}
        name={Routes.CreateVeskStack.ExistingVideos}
        options={videoDraftsOptions}
      />
      <Stack.Screen
        component={VideoEditor}
        name={Routes.CreateVeskStack.VeskVideoEditor}
        options={withoutHeader}
      />
    </Stack.Navigator>
  );
}
