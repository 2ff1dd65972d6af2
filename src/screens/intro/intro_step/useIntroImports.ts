import { useEffect, useRef } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import {
  setIsGoogleSlidesExplainerVisibleInitial,
  trackEvent,
} from '@/core/activity/appActivitySlice';
import { Routes } from '@/core/routes/Routes';
import { EFileType, type MediaRecord } from '@/data/content/records/veskRecords';
import { selectedVeskIdSelector } from '@/data/content/vesks/veskSelectors';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import type { YoutubeUploadModalHandle } from '@/shared/media/youtube_import/YoutubeUploadModal';
import { isWeb } from '@/platform/os';
import { EBottomPanelComponentName } from '@/ui/bottom_panel/bottomPanelMenus';
import { showBottomPanel } from '@/ui/bottom_panel/bottomPanelSlice';
import type { IntroStep } from './introStep';

/** The import menu, and where its entries lead. */
export function useIntroImports(
  { props, pick, dialogs, pausePlayer }: IntroStep,
  isFocused: boolean,
) {
  const { navigation, openImportMediaPanel, setIntroUpdated } = props;
  const { controls, currentIntro, hasMedia } = pick;
  const dispatch = useDispatch();
  const veskId = useSelector(selectedVeskIdSelector) ?? undefined;
  const youtubeModal = useRef<YoutubeUploadModalHandle>(null);

  const openYoutube = () => {
    dialogs.closeAll();
    youtubeModal.current?.open();
    const eventProps = { media_type: EFileType.YOUTUBE, from: 'VeskTellYourStory' };
    dispatch(trackEvent({ event: 'add_media', props: eventProps }));
  };
  const onYoutubePress = () => {
    pausePlayer();
    if (isWeb && hasMedia) {
      dialogs.closeAll();
      dialogs.show('replaceIntro');
    } else openYoutube();
  };
  const replaceByYoutube = () => {
    pick.clear();
    pausePlayer();
    openYoutube();
  };

  const setGoogleSlidesMedia = (slides: MediaRecord) => {
    dispatch(setIsGoogleSlidesExplainerVisibleInitial(false));
    setIntroUpdated(true);
    controls.setGoogleSlidesMedia(slides);
  };
  const onGoogleSlidesPress = () => {
    const shown = controls.mediaType === EFileType.GOOGLE_SLIDES ? controls.media : currentIntro;
    const initialMedia = shown?.file_type === EFileType.GOOGLE_SLIDES ? shown : undefined;
    const params = { veskId, initialMedia, setGoogleSlidesMedia };
    navigation.navigate(Routes.CreateVeskStack.VeskGoogleSlides, params);
  };

  const onPowerpointPress = () => {
    dialogs.closeAll();
    dialogs.show('powerpoint');
  };

  const openMenu = () => {
    dialogs.closeAll();
    dispatch(
      showBottomPanel({
        componentName: EBottomPanelComponentName.ImportMedia,
        componentProps: {
          withoutHandle: true,
          onYoutubePress,
          onGoogleSlidesPress,
          onPowerpointPress,
        },
      }),
    );
  };
  const openMenuOnReturn = useEffectEvent(() => {
    // Once: the next visit of the step is another matter.
    navigation.setParams({ openImportMediaPanel: false });
    openMenu();
  });
  useEffect(() => {
    if (isFocused && openImportMediaPanel && !hasMedia) openMenuOnReturn();
  }, [isFocused, openImportMediaPanel, hasMedia]);

  return {
    youtubeModal,
    openMenu,
    onYoutubePress,
    onGoogleSlidesPress,
    replaceByYoutube,
    onYoutubeLeft() {
      if (!hasMedia) openMenu();
    },
    onPowerpointLeft() {
      dialogs.hide('powerpoint');
      openMenu();
    },
  };
}
export type IntroImports = ReturnType<typeof useIntroImports>;
