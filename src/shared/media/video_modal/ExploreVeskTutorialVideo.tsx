import { useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { useSelector } from 'react-redux';
import { configSelector } from '@/core/activity/appActivitySelectors';
import type { PlayerMethods } from '../players/mediaViewerProps';
import { VideoModal } from './VideoModal';

interface Props {
  isVisible: boolean;
  onClose: () => void;
}

/** Shows what the explore tab is for. */
export function ExploreVeskTutorialVideo({ isVisible, onClose }: Props) {
  const { t } = useTranslation();
  const videoUrl = useSelector(configSelector)?.video?.exploreVesks;
  const player = useRef<PlayerMethods>(null);
  const leave = () => {
    player.current?.pause();
    onClose();
  };
  return (
    <VideoModal
      isVisible={isVisible}
      videoUrl={videoUrl}
      isAutoPlay
      isMutedInitial={false}
      btnRightLabel={t('common.Skip')}
      btnRightStyle="transparent"
      onBtnRightClick={leave}
      onEnd={leave}
      onMethods={methods => {
        player.current = methods;
      }}
    />
  );
}
