import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ScreenRoute } from '@/core/routes/routeParams';
import { log } from '@/core/activity/appActivitySlice';
import { navigate } from '@/core/navigation/navigate';
import { Routes } from '@/core/routes/Routes';
import type { VeskRecord } from '@/data/content/records/veskRecords';
import { useUserCanEdit } from '@/data/content/vesks/useUserCanEdit';
import { veskItemSelector } from '@/data/content/vesks/veskSelectors';
import { keptOfVesk, resetAnalytics } from '@/data/stats/lists/analyticsSlice';
import { useIsDraft } from '@/shared/cards/vesk_status/useIsDraft';
import { withoutToken } from '@/screens/previews/preview_stack/pageAddresses';
import { PreviewLayout } from '@/screens/previews/preview_stack/PreviewLayout';
import { Button } from '@/ui/buttons/Button';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { colors } from '@/ui/theme/theme';
import { useVeskPage } from './useVeskPage';

interface Props {
  route: ScreenRoute<'VeskPreview'>;
}

/** The vesk as learners see it. */
export function VeskPreview({ route }: Props) {
  // The stack closes with its vesk.
  const vesk = useSelector(veskItemSelector(route.params.veskId));
  return vesk ? <Preview vesk={vesk} /> : null;
}

function Preview({ vesk }: { vesk: VeskRecord }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const { bottom } = useSafeAreaInsets();
  const canEdit = useUserCanEdit(vesk);
  const isDraft = useIsDraft(vesk.id);
  const address = useVeskPage(vesk);
  useEffect(() => {
    const external_target_url = address && withoutToken(address);
    const data = { vesk_id: vesk.id, external_target_url };
    dispatch(log({ event: 'VeskPreview.view', data }));
  }, [dispatch, vesk.id, address]);

  // Members who learn here count: the statistics behind this screen have changed.
  useEffect(
    () => () => {
      if (!canEdit) dispatch(resetAnalytics({ excludeFields: [...keptOfVesk] }));
    },
    [canEdit, dispatch],
  );

  const handleEdit = () => {
    const data = { veskId: vesk.id, isDraft, isGoBack: true };
    dispatch(log({ event: 'VeskPreview.handleEdit', data }));
    const { StackName, EditMain } = Routes.EditVeskStack;
    navigate(StackName, { screen: EditMain, params: { veskId: vesk.id, isGoBack: true } });
  };
  const handleBack = () => {
    dispatch(log({ event: 'VeskPreview.handleBack' }));
    navigation.goBack();
  };
  const renderButton = (text: string, onPress: () => void) => (
    <Button
      isShadowed
      border={colors.primaryBlue}
      onPress={onPress}
      style={styles.button}
      text={text}
    />
  );

  return (
    <PreviewLayout title={vesk.subject} url={address}>
      <View style={[styles.bar, { paddingBottom: bottom + SPACE }]}>
        {canEdit ? renderButton(t('analytics.overview.editVesk'), handleEdit) : <View />}
        {renderButton(t('common.Close'), handleBack)}
      </View>
    </PreviewLayout>
  );
}

const SPACE = calcHeight(12);

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: calcWidth(12),
    paddingTop: SPACE,
    paddingHorizontal: calcWidth(16),
    backgroundColor: colors.white,
  },
  button: { width: calcWidth(150) },
});
