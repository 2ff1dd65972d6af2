import { useRef } from 'react';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { Example } from '@/ui/gallery/Example';
import type { GallerySection } from '@/ui/gallery/gallerySection';
import { colors } from '@/ui/theme/theme';
import type { TooltipSettings } from './openTooltip';
import { Tooltip, type TooltipMethods } from './Tooltip';

interface Props extends TooltipSettings {
  name: string;
  showChildInTooltip?: boolean;
}

function Shown({ name, ...props }: Props) {
  const methods = useRef<TooltipMethods>(null);
  return (
    <Tooltip methodsRef={methods} {...props}>
      <GenericButton content={name} width={160} onPress={() => methods.current?.show()} />
    </Tooltip>
  );
}

function Examples() {
  return (
    <>
      <Example name="Press to see the bubble">
        <Shown name="Above" text="Only creators can make vesks" />
        <Shown name="Gradient" text="Only creators can make vesks" withGradient />
        <Shown name="Below" text="Code copied" placement="bottom" />
        <Shown
          name="Close mark"
          text="This is your own copy. The original stays as it was."
          withCloseIcon
          withGradient
          disableBackgroundClose
        />
        <Shown
          name="Dimmed"
          text="Filter the list by people, teams and dates"
          placement="bottom"
          backgroundColor={colors.transparentBlack2}
          showChildInTooltip
        />
      </Example>
      <Example name="At the edges" style={{ justifyContent: 'space-between', flexWrap: 'nowrap' }}>
        <Tooltip initialVisible text="Open from the start" disableBackgroundClose withCloseIcon>
          <GenericButton content="Start" width={70} />
        </Tooltip>
        <Shown name="End" text="A longer text that keeps clear of the edge of the screen" />
      </Example>
    </>
  );
}

export const tooltipGallery: GallerySection = { title: 'Tooltip', Examples };
