import type { ReactElement } from 'react';
import { useTranslation } from 'react-i18next';
import { VideoStage } from '@/shared/creation/VideoStage';
import { WaitingAnimation } from '@/shared/creation/WaitingAnimation';
import { MessagePage } from '@/ui/page/MessagePage';

interface Props {
  /** The way out: the upload goes on without the screen. */
  headerLeft: () => ReactElement;
}

/** Covers a screen of the vesk while its intro video is being uploaded. */
export function IntroOnItsWay({ headerLeft }: Props) {
  const { t } = useTranslation();
  return (
    <MessagePage
      headerLeft={headerLeft}
      picture={<WaitingAnimation />}
      title={t('veskCreated.animationScreenText')}
      text={t('aiExpectations.loadingInfo')}
    >
      <VideoStage />
    </MessagePage>
  );
}
