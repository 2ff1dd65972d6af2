import {
  openResetPasswordForm,
  openSignInForm,
  openSignUpForm,
} from '@/flows/openers/openAuthForms';
import { joinOrganization } from '@/data/accounts/organizations/joinOrganization';
import type { ExternalAction } from '@/core/activity/appActivityRecords';
import { failureOf } from '@/core/errors/failureOf';
import { getIdentity } from '@/core/host/host';
import { navigate } from '@/core/navigation/navigate';
import { Routes } from '@/core/routes/Routes';
import { EAnalyticsScreenTabs } from '@/data/stats/statsRecords';
import {
  openPreviewPlaylist,
  openPreviewPlaylistDashboard,
  openPreviewQuiz,
  openPreviewQuizDashboard,
  openSharePlaylist,
  openShareQuiz,
  openShareVesk,
} from '@/flows/openers/openPreviews';
import { openEditVesk, openFeedVesk, openPreviewInspirationVesk } from '@/flows/openers/openVesk';
import {
  startPlaylistCreationFlow,
  startQuizCreationFlow,
  startVeskCreationFlow,
  startVeskCreationFlowFromInspirationVesk,
} from '@/flows/starters/startFlows';
import { EToastTypes } from '@/ui/toasts/EToastTypes';
import { showToast } from '@/ui/toasts/showToast';
import { returnToSharedPage } from './sharedPage';
import { toSection } from '@/flows/starters/stepRoutes';

type Handler = (action: ExternalAction) => void;

/** Ids go into paths and records: only whole numbers are ids. Anything else ends the action. */
function id(value: unknown): number {
  if (typeof value === 'number' && Number.isSafeInteger(value) && value > 0) return value;
  if (typeof value === 'string' && /^[1-9]\d{0,14}$/.test(value)) return Number(value);
  throw new Error('An id is missing or is no whole number');
}

function text(value: unknown): string {
  if (typeof value === 'string' && value) return value;
  throw new Error('A value is missing');
}

/** A mistyped or expired code: the form has it in its field, with the reason. */
const joinOrAskAgain = (code: string) =>
  joinOrganization(code).catch(error =>
    navigate(Routes.MainStack.JoinOrganization, { refused: { code, failure: failureOf(error) } }),
  );

const tabOf = (value: unknown) =>
  Object.values(EAnalyticsScreenTabs).find(tab => tab === value) ?? EAnalyticsScreenTabs.OVERVIEW;

const DASHBOARD_PAGES = ['overview', 'answer-analysis', 'discussion', 'participants'];
const pageOf = (value: unknown) => DASHBOARD_PAGES.find(page => page === value) ?? 'overview';

/** The others would see an empty screen come and go. */
const forCreators = (start: () => void) => () => {
  if (getIdentity().organization.is_creator) start();
  else showToast(EToastTypes.networkError, { failure: 'refused' });
};

export const actionHandlers: Record<string, Handler> = {
  joinOrganization: ({ code }) => void joinOrAskAgain(text(code)),
  createVesk: forCreators(startVeskCreationFlow),
  createPlaylist: forCreators(startPlaylistCreationFlow),
  createQuiz: forCreators(startQuizCreationFlow),
  previewVesk: ({ vesk_id }) => openFeedVesk({ veskId: id(vesk_id) }),
  previewPlaylist: ({ playlist_id }) => openPreviewPlaylist({ playlistId: id(playlist_id) }),
  previewQuiz: ({ quiz_id }) => openPreviewQuiz({ quizId: id(quiz_id) }),
  editVesk: ({ vesk_id, section }) =>
    openEditVesk({ veskId: id(vesk_id), section: toSection(section) }),
  shareVesk: ({ vesk_id }) => openShareVesk(id(vesk_id)),
  sharePlaylist: ({ playlist_id }) => openSharePlaylist(id(playlist_id)),
  shareQuiz: ({ quiz_id }) => openShareQuiz(id(quiz_id)),
  veskDashboard: ({ vesk_id, tab }) => openFeedVesk({ veskId: id(vesk_id), tab: tabOf(tab) }),
  playlistDashboard: ({ playlist_id, section }) =>
    openPreviewPlaylistDashboard(id(playlist_id), pageOf(section)),
  quizDashboard: ({ quiz_id, section }) => openPreviewQuizDashboard(id(quiz_id), pageOf(section)),
  // Its workflow tells of a wrong id.
  previewInspirationVesk: ({ vesk_id }) => openPreviewInspirationVesk(Number(vesk_id) || NaN),
  cloneInspirationVesk: ({ vesk_id, section }) =>
    startVeskCreationFlowFromInspirationVesk({ veskId: id(vesk_id), section: toSection(section) }),
  createNewPassword: ({ recovery_token }) => openResetPasswordForm(text(recovery_token)),
  signin({ shared }) {
    returnToSharedPage(shared);
    openSignInForm();
  },
  signup({ shared }) {
    returnToSharedPage(shared);
    openSignUpForm();
  },
};

const stats =
  (tab: EAnalyticsScreenTabs): Handler =>
  ({ vesks_content_id }) =>
    openFeedVesk({ veskId: id(vesks_content_id), tab });

const dashboards: Record<string, Handler> = {
  playlist: ({ vesks_content_id }) => openPreviewPlaylistDashboard(id(vesks_content_id)),
  quiz: ({ vesks_content_id }) => openPreviewQuizDashboard(id(vesks_content_id)),
};

/** Kind of push message, then kind of content. */
export const messageHandlers: Record<string, Record<string, Handler>> = {
  view: { vesk: stats(EAnalyticsScreenTabs.VIEWS) },
  answer: { vesk: stats(EAnalyticsScreenTabs.ANSWERS) },
  comment: { vesk: stats(EAnalyticsScreenTabs.COMMENTS) },
  started: dashboards,
  completed: dashboards,
  inspiration: {
    vesk: ({ vesks_content_id }) => openPreviewInspirationVesk(id(vesks_content_id)),
  },
};
