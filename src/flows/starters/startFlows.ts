import {
  startPlaylistCreation,
  startVeskCreation,
  trackEvent,
} from '@/core/activity/appActivitySlice';
import { coreHost } from '@/core/host/host';
import { navigate } from '@/core/navigation/navigate';
import { Routes } from '@/core/routes/Routes';
import { leaveWork } from '@/core/unsaved_work/unsavedWork';
import { EDeepLinkSection } from './stepRoutes';
import { fillCreateVeskFlow } from './veskFlowFillers';

const track = (event: string, props?: Record<string, unknown>) =>
  coreHost().dispatch(trackEvent({ event, props }));

export function startVeskCreationFlow() {
  track('new_vesk');
  leaveWork(() => coreHost().dispatch(startVeskCreation()));
}

/** Begins with a copy of a vesk that others made. */
export function startVeskCreationFlowFromInspirationVesk({
  veskId,
  section = EDeepLinkSection.INTRO,
  onError,
}: {
  veskId: number;
  section?: EDeepLinkSection;
  onError?: () => void;
}) {
  track('clone_inspiration_vesk');
  track('clone', { vesk_id: veskId, inspiration_vesk: true });
  fillCreateVeskFlow(veskId, section, onError);
}

export function startPlaylistCreationFlow() {
  track('new_playlist');
  leaveWork(() => coreHost().dispatch(startPlaylistCreation()));
}

export function startQuizCreationFlow() {
  track('new_quiz');
  leaveWork(() => navigate(Routes.CreateQuizStack.StackName));
}
