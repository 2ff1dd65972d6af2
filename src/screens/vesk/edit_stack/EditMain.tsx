import type { StackScreenProps } from '@react-navigation/stack';
import { useEffect, useState, useLayoutEffect, useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { useIsFocused } from '@react-navigation/native';
import type { RouteParams } from '@/core/routes/routeParams';
import { useDeletionText } from '@/shared/creation/useDeletionText';
import { loadVeskHelperConfigs, trackEvent } from '@/core/activity/appActivitySlice';
import { navigate } from '@/core/navigation/navigate';
import { Routes } from '@/core/routes/Routes';
import { getUnsavedParts } from '@/core/unsaved_work/unsavedWork';
import { openPreviewVesk } from '@/flows/openers/openPreviews';
import { veskSettingsSelector } from '@/data/content/open_vesk/createVeskSelectors';
import { refreshCards } from '@/data/content/feed/feedSlice';
import {
  deleteVesk,
  updateVeskData,
  fetchVeskToEditRequest,
  prepareVeskEditScreen,
} from '@/data/content/vesks/veskActions';
import {
  selectedVeskSelector,
  isSelectedVeskSelector,
  isVeskLoadingSelector,
} from '@/data/content/vesks/veskSelectors';
import { LoadingFailed } from '@/shared/cards/grid/LoadingFailed';
import { HomeButton } from '@/ui/buttons/HomeButton';
import { BlueAndRedButtonsModal } from '@/ui/dialogs/BlueAndRedButtonsModal';
import { EditNameInput } from '@/ui/form/EditNameInput';
import { EditVeskNameInput } from '@/ui/form/EditVeskNameInput';
import { KeyboardAwareView } from '@/ui/form/KeyboardAwareView';
import { BackButton } from '@/ui/headers/BackButton';
import { currentRouteName } from '@/ui/headers/currentRouteName';
import { Header } from '@/ui/headers/Header';
import { FullScreenLoader } from '@/ui/loaders/FullScreenLoader';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { colors, fontSizes } from '@/ui/theme/theme';
import { Tooltip } from '@/ui/tooltip/Tooltip';
import { LinkButton } from '@/ui/buttons/LinkButton';
import { LostVideo } from '@/shared/creation/LostVideo';
import { VeskSettingsModal } from '@/shared/creation/VeskSettingsModal';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import type { RootState } from '@/root/store/rootReducer';
import { isOriginalProcessingSelector, isUploadingSelector } from '../cover_card/introStages';
import { useVeskName } from '../cover_card/useVeskName';
import { VeskCover } from '../cover_card/VeskCover';
import { IntroOnItsWay } from '../final_screen/IntroOnItsWay';
import { ShareVesk } from '../final_screen/ShareVesk';
import { shownPartsSelector } from '../section_tiles/veskParts';
import { SectionTiles } from './SectionTiles';

/** The hub of a saved vesk: every part of it is changed from here. */
export function EditMain({ navigation, route }: StackScreenProps<RouteParams, 'EditMain'>) {
  const { veskId, isAsked, isGoBack, isCloned } = route.params;
  const { t } = useTranslation();
  const { dispatch, getState } = useStore<RootState>();
  const { isLoading, isUploading, hasFailed, prepare } = useHubVesk(veskId, isAsked);
  const deletionText = useDeletionText(veskId);
  // Not followed: each save would draw the whole hub beneath its editor.
  const vesk = () => selectedVeskSelector(getState());
  const [dialog, setDialog] = useState<'settings' | 'delete' | 'empty'>();
  const closeDialog = () => setDialog(undefined);

  useEffect(() => {
    dispatch(loadVeskHelperConfigs());
    return () => void dispatch(refreshCards());
  }, [dispatch]);

  const openHome = () => navigate(Routes.HomeStack.StackName, { screen: Routes.HomeStack.Home });
  const goHome = () => {
    const page_title = currentRouteName(navigation);
    dispatch(trackEvent({ event: 'navigate_home', props: { page_title } }));
    openHome();
  };
  const remove = () => {
    closeDialog();
    dispatch(deleteVesk(veskId, vesk()?.subject));
    openHome();
  };

  const isThere = !isLoading && !hasFailed;
  const leave = () => {
    const isEmpty = vesk()?.no_sections && getUnsavedParts().length === 0;
    if (isThere && !isUploading && isEmpty) setDialog('empty');
    else goHome();
  };
  const renderLeave = () => (isGoBack ? <BackButton /> : <HomeButton onPress={leave} />);

  if (isUploading) return <IntroOnItsWay headerLeft={renderLeave} />;
  return (
    <View style={styles.screen}>
      <Header
        headerLeft={renderLeave}
        title={t('editMain.title')}
        headerRight={
          isThere ? () => <EditVeskNameInput onPress={() => setDialog('settings')} /> : undefined
        }
      />
      {isLoading ? (
        <FullScreenLoader />
      ) : hasFailed ? (
        <LoadingFailed onRetry={prepare} />
      ) : (
        <KeyboardAwareView contentContainerStyle={styles.content}>
          <Tooltip
            initialVisible={isCloned}
            text={t('editVesk.clonedTooltip')}
            fontSize={fontSizes.s14}
            withCloseIcon
            withGradient
            disableBackgroundClose
          >
            <VeskCover from="edit_cover_photo" />
          </Tooltip>
          <NameField />
          <LostVideo />
          <SectionTiles />
          <ShareHub />
        </KeyboardAwareView>
      )}
      <Settings
        isVisible={dialog === 'settings'}
        // On its way out it may be closed once more, when the next one is open.
        onClose={() => setDialog(now => (now === 'settings' ? undefined : now))}
        onDelete={() => setDialog('delete')}
      />
      <BlueAndRedButtonsModal
        isVisible={dialog === 'empty'}
        onClose={closeDialog}
        title={t('deleteEmptyVeskModal.title')}
        description={t('deleteEmptyVeskModal.description')}
        leftButtonLabel={t('deleteEmptyVeskModal.addLater')}
        onLeftButtonClick={() => {
          closeDialog();
          goHome();
        }}
        rightButtonLabel={t('deleteEmptyVeskModal.delete')}
        onRightButtonClick={remove}
      />
      <BlueAndRedButtonsModal
        isVisible={dialog === 'delete'}
        onClose={closeDialog}
        title={t('deleteVeskModal.title')}
        description={deletionText}
        leftButtonLabel={t('deleteVeskModal.cancel')}
        rightButtonLabel={t('deleteVeskModal.delete')}
        onRightButtonClick={remove}
      />
    </View>
  );
}

function NameField() {
  const { t } = useTranslation();
  return <EditNameInput placeholder={t('veskCreated.addName')} {...useVeskName('edit_main')} />;
}

function ShareHub() {
  const vesk = useSelector(selectedVeskSelector);
  const isProcessing = useSelector(isOriginalProcessingSelector);
  const isEmpty = useSelector(shownPartsSelector).length === 0;
  return (
    <ShareVesk
      disabled={isProcessing || isEmpty}
      isPreviewDisabled={isProcessing || vesk?.no_sections}
      from="edit_vesk"
      onPreview={() => vesk?.id && openPreviewVesk({ veskId: vesk.id })}
    />
  );
}

interface SettingsProps {
  isVisible: boolean;
  onClose: () => void;
  onDelete: () => void;
}

function Settings({ isVisible, onClose, onDelete }: SettingsProps) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const settings = useSelector(veskSettingsSelector);
  const vesk = useSelector(selectedVeskSelector);
  return (
    <VeskSettingsModal
      isEditor
      isVisible={isVisible}
      onClose={onClose}
      onSave={changed => vesk?.id && dispatch(updateVeskData(vesk.id, changed))}
      settings={settings}
      left={<LinkButton isDangerous label={t('veskCreated.settings.delete')} onPress={onDelete} />}
    />
  );
}

/**
 * Loads the vesk of the hub when that opens, unless whoever opened it has asked for it (`isAsked`), and again
 * when another one was opened in front of it.
 */
function useHubVesk(veskId: number, isAsked = false) {
  const { dispatch, getState } = useStore<RootState>();
  const isFocused = useIsFocused();
  const isPreparing = useSelector(isVeskLoadingSelector);
  const isSelected = useSelector(isSelectedVeskSelector(veskId));
  const isUploading = useSelector(isUploadingSelector);
  const prepare = () => void dispatch(prepareVeskEditScreen(veskId));

  // Until then the store speaks of the vesk before, or of none: that would look like a failure.
  const [begunId, setBegunId] = useState(isAsked ? veskId : undefined);
  const open = useEffectEvent(() => {
    if (begunId === veskId) return;
    prepare();
    setBegunId(veskId);
  });
  // Before anything of the vesk before it is painted.
  useLayoutEffect(() => open(), [veskId]);
  const reopen = useEffectEvent(() => {
    // Not as it was drawn: the effect above may have begun.
    const state = getState();
    if (!isVeskLoadingSelector(state) && !isSelectedVeskSelector(veskId)(state)) prepare();
  });
  // A load that failed before the hub was there begins anew, unseen.
  useLayoutEffect(() => {
    if (isFocused) reopen();
  }, [isFocused]);

  // The server knows the new intro once its upload has ended.
  const wasUploading = useRef(false);
  useEffect(() => {
    if (wasUploading.current && !isUploading) dispatch(fetchVeskToEditRequest(veskId));
    wasUploading.current = isUploading;
  }, [dispatch, veskId, isUploading]);

  const isLoading = isPreparing || begunId !== veskId;
  return { isLoading, isUploading, hasFailed: !isLoading && !isSelected, prepare };
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  content: {
    alignItems: 'center',
    paddingTop: calcHeight(16),
    paddingHorizontal: calcWidth(16),
    paddingBottom: calcHeight(32),
  },
});
