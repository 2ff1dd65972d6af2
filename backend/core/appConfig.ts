import type { AppConfig } from '@/core/activity/appActivityRecords';
import { EXPLORE_PLAYLIST } from '../scenarios/demoIds';
import { filmAddress } from '../media/films';

/** The remote configuration of the local app. */
export const appConfig: AppConfig = {
  featureFlags: {
    joinDeeplink: true,
    multiPartUpload: true,
    uploadBanubaFiles: false,
    aiButton: false,
    aiWithAudio: true,
    hideAllowedDataOnlyBanner: false,
  },
  slowConnectionThreshold: 3000,
  recaptchaSiteKeys: { ios: '', android: '' },
  recaptchaSiteKeysStaging: { ios: '', android: '' },
  intercom: {
    eventsWhitelist: ['new_vesk', 'new_playlist', 'new_quiz', 'clone'],
    howToShareContent: 'how-to-share',
    lockedCommunicationHubArticleId: 'communication-hub',
    restrictedDataArticleId: 'restricted-data',
  },
  exploreVesks: { playlistId: EXPLORE_PLAYLIST },
  video: { exploreVesks: filmAddress('explore') },
  introVideo: { mediaURI: filmAddress('vesk') },
  introVideoDesktop: { mediaURI: filmAddress('vesk') },
  mobileStatsIntroVideo: filmAddress('statistics'),
  s3MultiPartUpload: { partSize: 5 * 1024 * 1024, parallelUploads: 10 },
};
