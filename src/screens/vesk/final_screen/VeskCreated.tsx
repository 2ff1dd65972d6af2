import { StackActions, useIsFocused } from '@react-navigation/native';
import type { StackScreenProps } from '@react-navigation/stack';
import { useState, useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { veskCreatedHelpersConfigSelector } from '@/core/activity/appActivitySelectors';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { Routes } from '@/core/routes/Routes';
import { openPreviewVesk } from '@/flows/openers/openPreviews';
import { veskSettingsSelector } from '@/data/content/open_vesk/createVeskSelectors';
import {
  updateVeskData,
  triggerCreatedVeskTransactionalCommunication,
} from '@/data/content/vesks/veskActions';
import { getVeskId } from '@/data/content/vesks/veskIds';
import { selectedVeskSelector, selectedVeskIdSelector } from '@/data/content/vesks/veskSelectors';
import { CreatedScreen } from '@/shared/creation/CreatedScreen';
import { CreationFlows } from '@/ui/buttons/creationFlows';
import { HomeButton } from '@/ui/buttons/HomeButton';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { isIntroProcessingSelector } from '@/data/content/open_vesk/isIntroProcessing';
import { HelpersPanel } from '@/shared/helpers_panel/HelpersPanel';
import { useElementsPanelTitle } from '@/shared/helpers_panel/useElementsPanelTitle';
import { VeskSettingsModal } from '@/shared/creation/VeskSettingsModal';
import { openEditVesk } from '@/flows/openers/openVesk';
import { LostVideo } from '@/shared/creation/LostVideo';
import { Touchable } from '@/ui/buttons/Touchable';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, tones } from '@/ui/theme/theme';
import { HeaderHandle } from '@/ui/bottom_sheet/HeaderHandle';
import { activeOrganizationSelector } from '@/data/accounts/auth/authSelectors';
import { removeFromDrafts } from '@/data/content/drafts/draftsSlice';
import { loadNextPage } from '@/data/content/feed/feedSlice';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import { isOriginalProcessingSelector, isUploadingSelector } from '../cover_card/introStages';
import { isStoryBrokenSelector, shownPartsSelector } from '../section_tiles/veskParts';
import { NameSuggestionComponent } from '../cover_card/NameSuggestionComponent';
import { VeskCover } from '../cover_card/VeskCover';
import { IntroOnItsWay } from './IntroOnItsWay';
import { NothingCreated } from './NothingCreated';
import { ShareVesk } from './ShareVesk';
import { NextStepsPicture } from './NextStepsPicture';

const veskCreatedcontinueBtnDataSet = { cy: 'VeskCreated-continue-btn' };

type Props = Pick<StackScreenProps<Record<string, undefined>>, 'navigation'>;

const renderHomeButton = () => <HomeButton />;

/** The end of a creation: the vesk as it is, with its name, cover, settings and ways to learners. */
export function VeskCreated({ navigation }: Props) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const isLoading = useCreatedVesk();
  const vesk = useSelector(selectedVeskSelector);
  const settings = useSelector(veskSettingsSelector);
  const isProcessing = useSelector(isOriginalProcessingSelector);
  const parts = useSelector(shownPartsSelector);
  const isStoryBroken = useSelector(isStoryBrokenSelector);
  const isWaiting = useSelector(isIntroProcessingSelector);
  const isEmpty = parts.length === 0 && !isStoryBroken && !isWaiting;
  const [areSettingsShown, setAreSettingsShown] = useState(false);
  const closeSettings = () => setAreSettingsShown(false);

  if (isLoading) return <IntroOnItsWay headerLeft={renderHomeButton} />;

  const edit = () => {
    const veskId = getVeskId(vesk);
    const { StackName, EditMain } = Routes.EditVeskStack;
    dispatch(trackEvent({ event: 'edit', props: { is_draft: false, vesk_id: veskId } }));
    closeSettings();
    // The creation is over: no way leads back to it.
    const params = { screen: EditMain, params: { veskId } };
    navigation.getParent()?.dispatch(StackActions.replace(StackName, params));
  };
  const backToFeed = {
    tracked: { vesk_id: vesk?.id },
    dataSet: veskCreatedcontinueBtnDataSet,
    notice: isProcessing ? t('enhancements.notifyWhenVeskReady') : undefined,
  };

  if (!vesk?.id || isEmpty) return <NothingCreated backToFeed={backToFeed} />;
  return (
    <>
      <CreatedScreen
        title={t('veskCreated.title')}
        settings={{ onPress: () => setAreSettingsShown(true) }}
        edit={{ label: t('veskCreated.settings.edit'), onPress: edit }}
        backToFeed={backToFeed}
        sheet={<NextSteps />}
      >
        <NameSuggestionComponent />
        <View style={styles.cover}>
          <VeskCover withSuggestion />
        </View>
        <VeskParts />
        <ShareVesk
          disabled={isProcessing || parts.length === 0}
          from={CreationFlows.VeskCreation}
          onPreview={() => {
            dispatch(trackEvent({ event: 'preview_vesk', props: { vesk_id: vesk.id } }));
            openPreviewVesk({ veskId: vesk.id! });
          }}
        />
      </CreatedScreen>
      <VeskSettingsModal
        isVisible={areSettingsShown}
        onClose={closeSettings}
        onSave={changed => vesk?.id && dispatch(updateVeskData(vesk.id, changed))}
        settings={settings}
      />
    </>
  );
}

/** The sheet with help for what comes after the creation. */
function NextSteps() {
  const { t } = useTranslation();
  const config = useSelector(veskCreatedHelpersConfigSelector);
  const { title: subtitle } = useElementsPanelTitle({ config });
  return (
    <HelpersPanel
      config={config}
      renderCustomHeader={({ isOpen }) => (
        <VeskCreatedElementsPanelHeader
          title={config ? t(config.title) : ''}
          subtitle={subtitle}
          isOpen={isOpen}
        />
      )}
    />
  );
}

/** What a new vesk has for its learners. A video that they won't see is told, with the way to another. */
function VeskParts() {
  const { t } = useTranslation();
  const veskId = useSelector(selectedVeskIdSelector);
  const parts = useSelector(shownPartsSelector);
  const isBroken = useSelector(isStoryBrokenSelector);
  return (
    <View style={styles.parts}>
      <Text style={styles.text}>
        {parts.map(part => t(`editMain.sections.${part}`)).join(' · ')}
      </Text>
      <LostVideo />
      {veskId !== null && isBroken && (
        <Touchable onPress={() => openEditVesk({ veskId })} style={styles.way}>
          <Text role="alert" style={styles.trouble}>
            {t('mediaStatusOverlays.somethingWentWrong')}
          </Text>
          <Text style={styles.link}>{t('aiExpectations.failed.chooseAnother')}</Text>
        </Touchable>
      )}
    </View>
  );
}

interface VeskCreatedElementsPanelHeaderProps {
  title: string;
  /** One of the things inside. */
  subtitle: string;
  isOpen: boolean;
}

/** The strip that stays of the helpers' sheet while it is closed. */
const VeskCreatedElementsPanelHeader = ({
  title,
  subtitle,
  isOpen,
}: VeskCreatedElementsPanelHeaderProps) => (
  <View style={styles.strip}>
    <View style={styles.handle}>
      <HeaderHandle isOpen={isOpen} />
    </View>
    <View style={styles.texts}>
      <Text numberOfLines={2} style={styles.title}>
        {title}
      </Text>
      <Text numberOfLines={1} style={styles.subtitle}>
        {isOpen ? '' : subtitle}
      </Text>
    </View>
    <View style={styles.picture}>
      <NextStepsPicture />
    </View>
  </View>
);

const { FinalScreen } = Routes.CreateVeskStack;

/** What goes with the end of a creation. Answers whether its video is still being uploaded. */
function useCreatedVesk() {
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const veskId = useSelector(selectedVeskIdSelector);
  const organizationId = useSelector(activeOrganizationSelector).id;
  const isUploading = useSelector(isUploadingSelector);
  const [isLoading, setIsLoading] = useState(true);
  // A later upload doesn't take the screen away again.
  if (isLoading && !isUploading) setIsLoading(false);

  // Both page views are reported, however short the wait.
  const viewed = useEffectEvent((page_title: string) => {
    dispatch(trackEvent({ event: 'pageview', props: { page_title } }));
  });
  useEffect(() => viewed(`${FinalScreen}_loading`), []);
  useEffect(() => {
    if (!isLoading) viewed(FinalScreen);
  }, [isLoading]);

  useEffect(() => {
    if (!isFocused || isLoading || !veskId) return;
    dispatch(triggerCreatedVeskTransactionalCommunication({ veskId }));
  }, [dispatch, isFocused, isLoading, veskId]);

  useEffect(() => {
    if (veskId) dispatch(removeFromDrafts(veskId));
    return () => void dispatch(loadNextPage({ withBaseFiltersAndSorting: true }));
  }, [dispatch, organizationId, veskId]);

  return isLoading;
}

const styles = StyleSheet.create({
  cover: { marginBottom: calcHeight(22) },
  parts: { alignItems: 'center', marginBottom: calcHeight(14) },
  text: { color: tones.secondaryText, textAlign: 'center' },
  way: { alignItems: 'center', padding: 8 },
  trouble: { color: tones.danger, textAlign: 'center' },
  link: {
    color: colors.primaryBlue,
    fontFamily: fontFamilies.GilroyMedium,
  },
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: calcWidth(12),
    width: '100%',
    maxWidth: 640,
    height: calcHeight(85),
    paddingHorizontal: calcWidth(20),
  },
  handle: { position: 'absolute', top: calcHeight(8), start: 0, end: 0, alignItems: 'center' },
  texts: { flex: 1, gap: 2, paddingTop: calcHeight(12) },
  title: { fontFamily: fontFamilies.GilroyBold, fontSize: fontSizes.s16 },
  subtitle: { color: tones.secondaryText, fontSize: fontSizes.s13 },
  // Looks out over the edge of the sheet.
  picture: { marginTop: -calcHeight(26) },
});
