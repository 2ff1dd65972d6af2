import { useMemo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import type { ScreenRoute } from '@/core/routes/routeParams';
import { useToken } from '@/core/http/vesksApi';
import { startVeskCreationFlow } from '@/flows/starters/startFlows';
import { isHasUserContentSelector } from '@/data/content/feed/feedSelectors';
import { Button } from '@/ui/buttons/Button';
import { calcWidth } from '@/ui/scaling/scaling';
import { colors } from '@/ui/theme/theme';
import { PreviewControlPanel } from './control_panel/PreviewControlPanel';
import { getDashboardAddress } from './preview_stack/pageAddresses';
import { PreviewLayout } from './preview_stack/PreviewLayout';
import { PreviewLoader } from './preview_stack/PreviewLoader';

/** A page of the web dashboard, named by its path there. */
export function Dashboard({ route }: { route: ScreenRoute<'Dashboard'> }) {
  const { t } = useTranslation();
  const { token } = useToken();
  const path = route.params.path;
  const hasContent = useSelector(isHasUserContentSelector);
  const url = useMemo(() => {
    void hasContent; // The first vesk changes the page.
    return getDashboardAddress(path, token);
  }, [path, token, hasContent]);

  if (!url) return <PreviewLoader failure="gone" />;
  return (
    <PreviewLayout url={url} title={t('controlPanel.dashboard')}>
      <PreviewControlPanel>
        {!hasContent && (
          <View style={styles.create}>
            <Button
              text={t('createVeskInfo.createFirstVesk')}
              textColor={colors.white}
              fill={colors.primaryBlue}
              height={50}
              onPress={startVeskCreationFlow}
            />
          </View>
        )}
      </PreviewControlPanel>
    </PreviewLayout>
  );
}

const styles = StyleSheet.create({ create: { paddingStart: calcWidth(40) } });
