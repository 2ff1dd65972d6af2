import { useCallback, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useDispatch } from 'react-redux';
import { EAction, type HelperItem, type HelpersConfig } from '@/core/activity/appActivityRecords';
import { log } from '@/core/activity/appActivitySlice';
import { EDeepLinkSection } from '@/flows/starters/stepRoutes';
import { fillCreateVeskFlow } from '@/flows/starters/veskFlowFillers';
import { VideoModal } from '@/shared/media/video_modal/VideoModal';
import { ElementsPanel, type ElementsPanelProps } from './ElementsPanel';

interface Props extends Pick<ElementsPanelProps, 'renderCustomHeader'> {
  config?: HelpersConfig | null;
}

/** Help videos and templates, in a sheet at the lower edge of a step. */
export function HelpersPanel({ config, renderCustomHeader }: Props) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  // It stays while the dialog fades out.
  const [item, setItem] = useState<HelperItem>();
  const [isVideoShown, setIsVideoShown] = useState(false);

  const showVideo = useCallback<ElementsPanelProps['onItemPress']>(
    (pressed, section) => {
      const data = {
        sectionIndex: config?.sections.findIndex(({ id }) => id === section.id),
        sectionTitle: section.title,
        itemIndex: section.items.findIndex(({ label }) => label === pressed.label),
        item: pressed,
      };
      dispatch(log({ event: 'HelpersPanel: handleItemPress', data }));
      dispatch(log({ event: 'HelpersPanel: handleOpenVideoModal', data: { item: pressed } }));
      setItem(pressed);
      setIsVideoShown(true);
    },
    [config, dispatch],
  );
  const close = () => {
    dispatch(log({ event: 'HelpersPanel: handleCloseVideoModal' }));
    setIsVideoShown(false);
  };
  const startFromTemplate = () => {
    const veskId = item?.data?.veskId;
    if (veskId) {
      const section = EDeepLinkSection.INTRO;
      dispatch(log({ event: 'HelpersPanel: handleUseTemplatePress', data: { veskId, section } }));
      fillCreateVeskFlow(veskId, section);
    }
    close();
  };

  if (!config?.isActive) return null;
  const closeLabel = t('helpers.videoModal.close');
  const buttons =
    item?.data?.action === EAction.template
      ? ({
          btnLeftLabel: closeLabel,
          btnLeftStyle: 'secondary',
          onBtnLeftClick: close,
          btnRightLabel: t('helpers.videoModal.template'),
          btnRightStyle: 'primary',
          onBtnRightClick: startFromTemplate,
        } as const)
      : ({
          btnRightLabel: closeLabel,
          btnRightStyle: 'secondary',
          onBtnRightClick: close,
        } as const);
  return (
    <>
      <ElementsPanel
        data={config}
        onItemPress={showVideo}
        renderCustomHeader={renderCustomHeader}
      />
      <VideoModal isVisible={isVideoShown} videoUrl={item?.data?.videoUrl} {...buttons} />
    </>
  );
}
