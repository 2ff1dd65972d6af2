import CloudAlert from 'lucide-react-native/icons/cloud-alert';
import { useTranslation } from 'react-i18next';
import { useDispatch } from 'react-redux';
import { postPlaylist } from '@/data/content/open_playlist/createPlaylistSlice';
import { BackToFeed, type BackToFeedProps } from '@/shared/creation/BackToFeed';
import { WaitingAnimation } from '@/shared/creation/WaitingAnimation';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { MessagePage } from '@/ui/page/MessagePage';
import { calcWidth } from '@/ui/scaling/scaling';
import { colors } from '@/ui/theme/theme';

/** The playlist is on its way, also when the screen is left. */
export function Posting() {
  const { t } = useTranslation();
  return (
    <MessagePage picture={<WaitingAnimation />} title={t('playlistCreated.animationScreenText')} />
  );
}

/** The server has no playlist yet. What was chosen is still there. */
export function PostFailed({ backToFeed }: { backToFeed: BackToFeedProps }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  return (
    <MessagePage
      picture={
        <CloudAlert color={colors.lightPrimaryBlue} size={calcWidth(56)} strokeWidth={1.25} />
      }
      title={t('playlistCreated.failed.title')}
      text={t('playlistCreated.failed.description')}
    >
      <GenericButton
        content={t('feedList.tryAgain')}
        onPress={() => dispatch(postPlaylist())}
        width={200}
      />
      <BackToFeed {...backToFeed} />
    </MessagePage>
  );
}
