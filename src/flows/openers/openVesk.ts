import { trackEvent } from '@/core/activity/appActivitySlice';
import { coreHost } from '@/core/host/host';
import { previewExploreVeskById } from '@/data/content/explore/exploreVesksSlice';
import { onAttributes } from '@/data/content/vesks/veskActions';
import type { EAnalyticsScreenTabs } from '@/data/stats/statsRecords';
import { EDeepLinkSection } from '@/flows/starters/stepRoutes';
import { deepLinkFlowHandlers } from '@/flows/starters/veskFlowFillers';
import { openVeskStats } from './openVeskStats';

export const openPreviewInspirationVesk = (veskId: number) =>
  coreHost().dispatch(previewExploreVeskById(veskId));

export function openEditVesk({
  veskId,
  section = EDeepLinkSection.INTRO,
  isDraft = false,
}: {
  veskId: number;
  section?: EDeepLinkSection;
  isDraft?: boolean;
}) {
  const props = { vesk_id: veskId, is_draft: isDraft };
  coreHost().dispatch(trackEvent({ event: 'edit', props }));
  deepLinkFlowHandlers.vesk.edit(veskId, section);
}

/** Opens the statistics of a vesk, in its own organization when the user is a member there. */
export function openFeedVesk({ veskId, tab }: { veskId: number; tab?: EAnalyticsScreenTabs }) {
  const callback = () => openVeskStats({ veskId, tab });
  coreHost().dispatch(onAttributes({ veskId, callback }));
}
