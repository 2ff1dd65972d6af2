import { StackActions, useNavigation, useRoute } from '@react-navigation/native';
import { useDispatch, useSelector } from 'react-redux';
import type { ScreenRoute } from '@/core/routes/routeParams';
import { activeOrganizationSelector } from '@/data/accounts/auth/authSelectors';
import { Routes } from '@/core/routes/Routes';
import { giveUpWork } from '@/core/unsaved_work/unsavedWork';
import { isWeb } from '@/platform/os';
import { webVideoExport } from '@/data/video_editor/videoEditorActions';
import { TellYourStory } from '../intro_step/TellYourStory';
import type { VeskScreenNavigation } from '@/ui/headers/stackScreenOptions';
import { useVeskIntro } from './useVeskIntro';
import { IS_PROD } from '@/core/environment/environment';
import { settings } from '@/core/environment/settings';

const { VeskVideoEditor, AIExpectationFirst } = Routes.CreateVeskStack;

/** The intro step of a vesk, in the creation and in the edit flow. */
export function VeskTellYourStory() {
  const dispatch = useDispatch();
  const navigation = useNavigation<VeskScreenNavigation>();
  const { key: ownKey, params = {} } = useRoute<ScreenRoute<'VeskTellYourStory'>>();
  const { isEditMode = false, isPrefilled } = params;
  const organizationId = useSelector(activeOrganizationSelector).id;
  const intro = useVeskIntro({ navigation, isEditMode, isPrefilled });

  const exportTimelineVideo = () => {
    dispatch(webVideoExport());
    if (!isEditMode) {
      navigation.navigate(AIExpectationFirst);
      return;
    }
    // Out of the editor and whatever led there.
    const { key, index, routes } = navigation.getState();
    const own = routes.findIndex(each => each.key === ownKey);
    const leave = StackActions.pop(index - own);
    navigation.dispatch({ ...leave, target: key, source: undefined });
    // And out of this step, which a link may have opened as the first one of its stack.
    giveUpWork(navigation.goBack);
  };
  const isTimelineEditorThere =
    hasTimelineEditor(organizationId) && navigation.getState().routeNames.includes(VeskVideoEditor);

  return (
    <TellYourStory
      {...intro}
      {...params}
      navigation={navigation}
      from={Routes.CreateVeskStack.VeskTellYourStory}
      onWebVideoEditorContinue={isTimelineEditorThere ? exportTimelineVideo : undefined}
    />
  );
}

const organizationIds = (settings.timelineEditorOrganizations ?? '').split(',').map(Number);

/** The web app's timeline editor is open to some organizations only; outside production to all. */
const hasTimelineEditor = (organizationId: number | undefined) =>
  isWeb && (!IS_PROD || organizationIds.includes(organizationId ?? NaN));
