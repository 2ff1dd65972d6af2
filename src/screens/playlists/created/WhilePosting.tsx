import CloudAlert from 'lucide-react-native/icons/cloud-alert';
import { useTranslation } from 'react-i18next';
import { PostAgain } from '@/shared/creation/PostAgain';
import { BackToFeed, type BackToFeedProps } from '@/shared/creation/BackToFeed';
import { WaitingAnimation } from '@/shared/creation/WaitingAnimation';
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
  return (
    <MessagePage
      picture={
        <CloudAlert color={colors.lightPrimaryBlue} size={calcWidth(56)} strokeWidth={1.25} />
      }
      title={t('playlistCreated.failed.title')}
      text={t('playlistCreated.failed.description')}
    >
      <PostAgain />
      <BackToFeed {...backToFeed} />
    </MessagePage>
  );
}
