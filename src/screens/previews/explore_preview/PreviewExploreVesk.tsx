import WandSparkles from 'lucide-react-native/icons/wand-sparkles';
import { useEffect, useEffectEvent, useMemo, useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { isContentCreatorSelector } from '@/data/accounts/auth/authSelectors';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { useToken } from '@/core/http/vesksApi';
import type { VeskShare } from '@/data/content/records/playlistRecords';
import type { VeskRecord } from '@/data/content/records/veskRecords';
import { getVeskId, getVeskShareId } from '@/data/content/vesks/veskIds';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { calcWidth } from '@/ui/scaling/scaling';
import { colors } from '@/ui/theme/theme';
import { Tooltip, type TooltipMethods } from '@/ui/tooltip/Tooltip';
import { PreviewControlPanel } from '../control_panel/PreviewControlPanel';
import { makeItOwnDataSet } from '@/shared/share/previewDataSets';
import { usePageWidth } from '../control_panel/usePageWidth';
import { getPreviewAddress, withoutToken } from '../preview_stack/pageAddresses';
import { PreviewLayout } from '../preview_stack/PreviewLayout';
import { useFrontlinerEvents } from './useFrontlinerEvents';
import { useMakeItOwn } from './useMakeItOwn';

interface Params {
  /** An entry of the explore list, or a whole vesk. */
  vesk: VeskShare | VeskRecord;
}

/** A ready-made vesk to start from. */
export function PreviewExploreVesk({ route }: { route: { params: Params } }) {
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
