import { StackActions, useNavigation, useRoute } from '@react-navigation/native';
import { useCallback } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { ScreenRoute } from '@/core/routes/routeParams';
import { activeOrganizationSelector } from '@/data/accounts/auth/authSelectors';
import { Routes } from '@/core/routes/Routes';
import { giveUpWork } from '@/core/unsaved_work/unsavedWork';
import { MediaViewer } from '@/shared/media/players/MediaViewer';
import type { MediaViewerProps } from '@/shared/media/players/mediaViewerProps';
import { EExportType } from '@/data/uploads/video_editor_bridge/videoEditorRecords';
import { isWeb } from '@/platform/os';
import { webVideoExport } from '@/data/video_editor/videoEditorActions';
import { isIntroProcessingSelector } from '@/data/content/open_vesk/isIntroProcessing';
import { IntroInWork } from '../intro_step/IntroInWork';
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
  const { onVideoEditorResult, ...intro } = useVeskIntro({ navigation, isEditMode, isPrefilled });
  const { isIntroUpdated } = intro;

  const isProcessing = useSelector(isIntroProcessingSelector);
  const renderMediaViewer = useCallback(
    (viewer: MediaViewerProps) =>
      isProcessing && !isIntroUpdated && (isEditMode || !viewer.mediaURI) ? (
        <IntroInWork />
      ) : (
        <MediaViewer {...viewer} />
      ),
    [isProcessing, isIntroUpdated, isEditMode],
  );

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
  const { ASYNCHRONOUS, VIDEO_SYNCHRONOUS } = EExportType;

  return (
    <TellYourStory
      {...intro}
      {...params}
      navigation={navigation}
      from={Routes.CreateVeskStack.VeskTellYourStory}
      renderMediaViewer={renderMediaViewer}
      onVideoEditorResult={isEditMode || isWeb ? undefined : onVideoEditorResult}
      videoEditorExportType={isWeb ? undefined : isEditMode ? VIDEO_SYNCHRONOUS : ASYNCHRONOUS}
      onWebVideoEditorContinue={isTimelineEditorThere ? exportTimelineVideo : undefined}
    />
  );
}

const organizationIds = (settings.timelineEditorOrganizations ?? '').split(',').map(Number);

/** The web app's timeline editor is open to some organizations only; outside production to all. */
const hasTimelineEditor = (organizationId: number | undefined) =>
  isWeb && (!IS_PROD || organizationIds.includes(organizationId ?? NaN));
