import { useNavigation } from '@react-navigation/native';
import type { StackNavigationProp } from '@react-navigation/stack';
import { useTranslation } from 'react-i18next';
import { useDispatch } from 'react-redux';
import type { RouteParams } from '@/core/routes/routeParams';
import { trackEvent, updateUserOrgPreferences } from '@/core/activity/appActivitySlice';
import { Routes } from '@/core/routes/Routes';
import { FlowOverview } from '@/ui/flow_overview/FlowOverview';
import { ArrangeIcon, SelectVesksIcon, SharePlaylistIcon } from './stepIcons';

const { AddVesks } = Routes.CreatePlaylistStack;

/** How a playlist is made, for creators who are new to it. */
export function CreateVeskInfoScreen() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const navigation = useNavigation<StackNavigationProp<RouteParams>>();

  const start = () => {
    dispatch(trackEvent({ event: 'lets_get_started_playlist' }));
    navigation.navigate(AddVesks);
  };
  const startWithoutOverview = () => {
    dispatch(trackEvent({ event: 'continue_dont_show_again_playlist' }));
    dispatch(updateUserOrgPreferences({ skip_create_playlist_flow_overview_screen: true }));
    navigation.replace(AddVesks);
  };

  return (
    <FlowOverview
      title={t('CreatePlaylistInfo.createAPlaylist')}
      description={t('CreatePlaylistInfo.playlistDescription')}
      steps={[
        {
          title: t('CreatePlaylistInfo.selectVesks'),
          description: t('CreatePlaylistInfo.selectVeskDescription'),
          Icon: SelectVesksIcon,
        },
        {
          title: t('CreatePlaylistInfo.arrange'),
          description: t('CreatePlaylistInfo.arrangeDescription'),
          Icon: ArrangeIcon,
        },
        {
          title: t('CreatePlaylistInfo.share'),
          description: t('CreatePlaylistInfo.shareDescription'),
          Icon: SharePlaylistIcon,
        },
      ]}
      onStart={start}
      onStartWithoutOverview={startWithoutOverview}
    />
  );
}
