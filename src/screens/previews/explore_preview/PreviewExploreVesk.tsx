import { useIsFocused } from '@react-navigation/native';
import WandSparkles from 'lucide-react-native/icons/wand-sparkles';
import { useEffect, useMemo, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import type { ScreenRoute } from '@/core/routes/routeParams';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { PREVIEW_SITE_URL } from '@/core/environment/environment';
import { useToken } from '@/core/http/vesksApi';
import { isContentCreatorSelector } from '@/data/accounts/auth/authSelectors';
import { getVeskId, getVeskShareId } from '@/data/content/vesks/veskIds';
import { startVeskCreationFlowFromInspirationVesk } from '@/flows/starters/startFlows';
import { EDeepLinkSection } from '@/flows/starters/stepRoutes';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import { isWeb } from '@/platform/os';
import { PreviewControlPanel } from '@/screens/previews/control_panel/PreviewControlPanel';
import { usePageWidth } from '@/screens/previews/control_panel/usePageWidth';
import { PreviewLayout } from '@/screens/previews/preview_stack/PreviewLayout';
import { getPreviewAddress, withoutToken } from '@/screens/previews/preview_stack/pageAddresses';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { calcWidth } from '@/ui/scaling/scaling';
import { colors } from '@/ui/theme/theme';
import { Tooltip, type TooltipMethods } from '@/ui/tooltip/Tooltip';
import { readFrontlinerEvent } from './readFrontlinerEvent';

const makeItOwnDataSet = {
  'intercom-target': 'clone-inspiration-vesk',
  cy: 'clone-inspiration-vesk',
};

/** Begins a new vesk with a copy. Its flow takes the place of the preview. */
function useMakeItOwn(veskId: number | null) {
  const isFocused = useIsFocused();
  const [isLoading, setIsLoading] = useState(false);
  const makeItOwn = () => {
    if (!isFocused || isLoading || !veskId) return;
    setIsLoading(true);
    startVeskCreationFlowFromInspirationVesk({
      veskId,
      section: EDeepLinkSection.INTRO,
      onError: () => setIsLoading(false),
    });
  };
  return { isLoading, makeItOwn };
}

/** In the web app the page tells its frame what the user does there. */
function useFrontlinerEvents() {
  const dispatch = useDispatch();
  useEffect(() => {
    if (!isWeb) return;
    const origins = [new URL(PREVIEW_SITE_URL).origin, window.location.origin];
    const track = (message: MessageEvent<unknown>) => {
      const fields = readFrontlinerEvent(message, origins);
      if (!fields) return;
      const props = { ...fields, from: 'inspiration_vesk_preview' };
      dispatch(trackEvent({ event: 'frontliner_event', props }));
    };
    window.addEventListener('message', track);
    return () => window.removeEventListener('message', track);
  }, [dispatch]);
}

/** A ready-made vesk to start from. */
export function PreviewExploreVesk({ route }: { route: ScreenRoute<'PreviewExploreVesk'> }) {
  const { vesk } = route.params;
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { token } = useToken();
  const veskId = getVeskId(vesk);
  const shareId = getVeskShareId(vesk);
  const url = useMemo(() => getPreviewAddress('vesks', shareId, token), [shareId, token]);
  const { isLoading, makeItOwn } = useMakeItOwn(veskId);
  const isCreator = useSelector(isContentCreatorSelector);
  const hint = useRef<TooltipMethods>(null);
  const width = usePageWidth() + calcWidth(30);
  useFrontlinerEvents();

  const trackPage = useEffectEvent((address: string) => {
    const page = { external_target_url: withoutToken(address), vesk_id: veskId };
    const props = { ...page, trigger: 'card', inspiration_vesk: true };
    dispatch(trackEvent({ event: 'view', props }));
  });
  useEffect(() => trackPage(url), [url]);

  return (
    <PreviewLayout url={url} title={vesk.subject}>
      <PreviewControlPanel>
        <View style={[styles.page, { width }]}>
          <Tooltip methodsRef={hint} text={t('homeScreen.notCreator')} withGradient>
            <GenericButton
              content={t('controlPanel.makeItOwn')}
              renderedIcon={<WandSparkles size={calcWidth(18)} color={colors.white} />}
              isLoading={isLoading}
              dataSet={makeItOwnDataSet}
              onPress={isCreator ? makeItOwn : () => hint.current?.show()}
              style={[styles.button, !isCreator && styles.faded]}
            />
          </Tooltip>
        </View>
      </PreviewControlPanel>
    </PreviewLayout>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'flex-end', paddingVertical: 4 },
  button: { width: 'auto', minWidth: calcWidth(190), paddingHorizontal: 20 },
  faded: { opacity: 0.6 },
});
