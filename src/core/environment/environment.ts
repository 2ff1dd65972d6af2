import { deviceInfo } from '@/platform/device/deviceInfo';
import { isWeb } from '@/platform/os';
import { cacheDirectory } from '@/platform/files/cacheDirectory';
import { localOrigin, localSites, settings } from './settings';

export const EEnvironment = { PROD: 'prod', QA: 'qa' } as const;
export type EEnvironment = (typeof EEnvironment)[keyof typeof EEnvironment];

const BUNDLE_ID = deviceInfo.applicationId;

/** Phones are told by their application id, the web app by what it was built with. */
const getEnvironment = (applicationId: string, buildEnvironment: string, web: boolean) => {
  const isQa = web ? buildEnvironment === 'staging' : applicationId.endsWith('qa');
  return isQa ? EEnvironment.QA : EEnvironment.PROD;
};

export const ENV = getEnvironment(BUNDLE_ID, settings.environment, isWeb);
export const IS_PROD = ENV === EEnvironment.PROD;

export const BASE_BACKEND_URL = settings.apiHost || localOrigin;
export const AWS_URL = settings.staticHost || localOrigin;
export const CLOUD_ASSETS_URL = settings.cloudAssetsHost || localOrigin;
export const CLOUD_ASSETS_BUCKET = IS_PROD ? 'cloud-assets-production' : 'cloud-assets-staging';
export const PREVIEW_SITE_URL = settings.previewSite || localSites;
export const SITE_URL = settings.shareSite || localSites;
export const DASHBOARD_URL = settings.dashboardSite || `${localSites}/dashboard`;
export const MARKETING_SITE_URL = settings.marketingSite || localSites;
export const APP_STORE_URL = settings.appStoreUrl || `${localSites}/stores/apple`;
export const PLAY_STORE_URL = settings.playStoreUrl || `${localSites}/stores/google`;
export const ANY_STORE_URL = settings.anyStoreUrl || `${localSites}/stores/`;
export const INITIAL_YOUTUBE_URL = settings.sampleYoutubeUrl;
export const YOUTUBE_SITE_URL = settings.youtubeSite;
export const YOUTUBE_PLAYER_URL = settings.youtubePlayerHost || `${localSites}/youtube`;
export const YOUTUBE_STILLS_URL = settings.youtubeStillsHost || `${localOrigin}/youtube`;

export const IMAGE_CACHE_DIR = isWeb ? '' : `${cacheDirectory}/images`;
export const VIDEO_EDITOR_CACHE_DIR = isWeb ? '' : `${cacheDirectory}/banuba`;

export const DEFAULT_MULTI_UPLOAD_PART_SIZE = 5 * 1024 * 1024;
export const DEFAULT_PARALLEL_UPLOADS = 10;

/** Device-storage key; holds "1" once the notification prompt has been shown. */
export const IS_NOTIFICATION_PERMISSIONS_MODAL_SHOWN = 'is-notification-permissions-modal-shown';

/** The product's own organization: hidden from lists. */
export const VESKS_ORGANIZATION_ID = 1;

/** Ids in an organization's feature list; the same in both environments. */
export const FEATURE_FLAG_IDS = { SmsDistribution: 1, OrgChart: 2 };

export const APP_VERSION = `${deviceInfo.versionName} ${deviceInfo.buildNumber}`;
