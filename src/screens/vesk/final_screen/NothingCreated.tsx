import { useNavigation, type NavigationProp } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import type { RouteParams } from '@/core/routes/routeParams';
import { Routes } from '@/core/routes/Routes';
import { BackToFeed, type BackToFeedProps } from '@/shared/creation/BackToFeed';
import { LostVideo } from '@/shared/creation/LostVideo';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { MessagePage } from '@/ui/page/MessagePage';
import { ShareJourneyIllustration } from '../overview/ShareJourneyIllustration';

/** The end of a creation in which every step was skipped: there is no vesk. */
export function NothingCreated({ backToFeed }: { backToFeed: BackToFeedProps }) {
  const { t } = useTranslation();
  const navigation = useNavigation<NavigationProp<RouteParams>>();
  const startAgain = () =>
    navigation.reset({ index: 0, routes: [{ name: Routes.CreateVeskStack.VeskTellYourStory }] });
  return (
    <MessagePage
      picture={<ShareJourneyIllustration />}
      title={t('veskCreated.nothing.title')}
      text={t('veskCreated.nothing.description')}
    >
      <LostVideo />
      <GenericButton width={200} content={t('veskCreated.nothing.start')} onPress={startAgain} />
      <BackToFeed {...backToFeed} />
    </MessagePage>
  );
}
