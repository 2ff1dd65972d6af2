import { useFocusEffect, useRoute } from '@react-navigation/native';
import { memo, useCallback, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { EAppFlow } from '@/core/activity/appActivityRecords';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { useUnsavedWork } from '@/core/unsaved_work/useUnsavedWork';
import { clearVeskMedia } from '@/data/content/open_vesk/createVeskActions';
import { unsavedVeskPartsSelector } from '@/data/content/open_vesk/unsavedVeskParts';
import { useUserCanEdit } from '@/data/content/vesks/useUserCanEdit';
import { selectedVeskSelector } from '@/data/content/vesks/veskSelectors';
import { IntroEnhancements } from '@/screens/enhancements/enhancements_screen/IntroEnhancements';
import { VeskTellYourStory } from '@/screens/intro/intro_route/VeskTellYourStory';
import { VeskEditQuestion } from '@/screens/questions/question_editor/VeskEditQuestion';
import { CreateSummaryNotes } from '@/screens/questions/summary_editor/CreateSummaryNotes';
import { AddQuestion } from '@/screens/questions/type_chooser/AddQuestion';
import { EditMain } from '@/screens/vesk/edit_stack/EditMain';
import { NotYours } from '@/screens/vesk/edit_stack/NotYours';
import { useFlowInFront } from '@/screens/vesk/useFlowInFront';
import { getScreenOptions } from '@/ui/headers/stackScreenOptions';
import { afterVesk, type EditScreenProps } from './afterVesk';
import { mediaScreens } from './mediaScreens';
import { ScreenStack, type Screens, withoutHeader } from './ScreenStack';

/** What the AI made of a saved intro: looked at again, and chosen anew. */
function EditVeskIntroEnhancements({ navigation }: EditScreenProps) {
  const dispatch = useDispatch();
  useFocusEffect(
    useCallback(() => {
      // Ends the tracking of the intro, too: what is chosen here must not change under the hand.
      dispatch(clearVeskMedia());
      const props = { page_title: 'Enhancements', from: 'edit' };
      dispatch(trackEvent({ event: 'pageview', props }));
    }, [dispatch]),
  );
  return <IntroEnhancements isEdit useVimeo onSaved={navigation.goBack} />;
}

const screens = {
  EditMain: [EditMain, withoutHeader],
  EditEnhancements: [afterVesk(EditVeskIntroEnhancements), withoutHeader],
  EditMedia: afterVesk(VeskTellYourStory),
  EditSummaryNotes: afterVesk(CreateSummaryNotes),
  AddQuestion: afterVesk(AddQuestion),
  VeskEditQuestion: afterVesk(VeskEditQuestion),
  ...mediaScreens,
} satisfies Screens;

/** Not drawn again with each change of the vesk. */
const Editors = memo(() => (
  <ScreenStack<'EditVeskStack'>
    initialParams={{ isEditMode: true }}
    options={getScreenOptions()}
    screens={screens}
  />
));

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
  return <Editors />;
}
