import type { ExpoConfig } from 'expo/config';
import permissionTexts from './src/assets/permissionTexts.json';

// Every host and key is a setting of the build. Empty hosts mean the local backend, empty keys a
// service that is off.
const setting = (name: string, fallback = '') => process.env[`VESKS_${name}`] ?? fallback;

/** Without a service of its own the app has the local backend, which plays outside services, too. */
const isLocal = !setting('API_HOST');

/** Without these a real service would send people to pages that aren't there. */
export function requireServices() {
  const hosts = ['API_HOST', 'SHARE_SITE', 'PREVIEW_SITE', 'DASHBOARD_SITE'];
  const ids = ['GOOGLE_CLIENT_ID', 'MICROSOFT_CLIENT_ID', 'APPLE_CLIENT_ID'];
  const missing = [
    ...hosts.filter(name => !setting(name)),
    ...ids.filter(name => process.env[`VESKS_${name}`] === undefined),
  ];
  if (missing.length > 0)
    throw new Error(
      `These settings are missing, in the file ".env" or in the environment:\n\n` +
        missing.map(name => `  VESKS_${name}=\n`).join('') +
        '\nAn id that stays empty leaves its way to sign in out.',
    );
}

const isProd = setting('ENV', 'staging') !== 'staging';
/** Whether YouTube and Google Slides are those of the local backend, so that all can be tried without a network. */
const isPlayed = isLocal && !isProd;
const applicationId = isProd ? 'com.vesks.app' : 'com.vesks.app.qa';

export const settings = {
  environment: isProd ? 'prod' : 'staging',
  versionName: setting('VERSION_NAME', '1.0.0'),
  buildNumber: setting('BUILD_NUMBER', '1'),
  /** Where phones find the local backend. A browser has it from its page. */
  localBackend: setting('LOCAL_BACKEND', 'http://localhost:4000'),
  apiHost: setting('API_HOST'),
  staticHost: setting('STATIC_HOST'),
  previewSite: setting('PREVIEW_SITE'),
  shareSite: setting('SHARE_SITE'),
  dashboardSite: setting('DASHBOARD_SITE'),
  marketingSite: setting('MARKETING_SITE'),
  termsUrl: setting('TERMS_URL'),
  privacyUrl: setting('PRIVACY_URL'),
  /** Shows PDF files on Android. */
  documentViewer: setting('DOCUMENT_VIEWER'),
  /** Object storage with the buckets of the timeline editor's media. */
  cloudAssetsHost: setting('CLOUD_ASSETS_HOST'),
  identitySite: setting('IDENTITY_SITE'),
  ipInfoHost: setting('IP_INFO_HOST'),
  ipInfoKey: setting('IP_INFO_KEY'),
  stockPhotosHost: setting('STOCK_PHOTOS_HOST'),
  /** Whoever opens the web app can read it: use a key of its own, limited to what the app does. */
  stockPhotosKey: setting('STOCK_PHOTOS_KEY'),
  storeLookupUrl: setting('STORE_LOOKUP_URL'),
  appStoreId: setting('APP_STORE_ID', '1'),
  appStoreUrl: setting('APP_STORE_URL'),
  playStoreUrl: setting('PLAY_STORE_URL'),
  /** Leads each phone to its own store. */
  anyStoreUrl: setting('ANY_STORE_URL'),
  sampleYoutubeUrl: setting('SAMPLE_YOUTUBE_URL', 'https://www.youtube.com/watch?v=aqz-KE-bpKQ'),
  youtubeStillsHost: setting('YOUTUBE_STILLS_HOST', isPlayed ? '' : 'https://img.youtube.com'),
  youtubeSite: setting('YOUTUBE_SITE', 'https://www.youtube.com'),
  youtubePlayerHost: setting('YOUTUBE_PLAYER_HOST', isPlayed ? '' : 'https://www.youtube.com'),
  googleSlidesSite: setting(
    'GOOGLE_SLIDES_SITE',
    isPlayed ? '' : 'https://docs.google.com/presentation/',
  ),
  googleSlidesGuide: setting('GOOGLE_SLIDES_GUIDE'),
  /** Shows where the code of a presentation comes from. */
  googleSlidesVideoId: setting('GOOGLE_SLIDES_VIDEO_ID', 'help-google-slides'),
  /** Sent to people who want to go on at a computer. */
  webAppUrl: setting('WEB_APP_URL'),
  /** Shows how a presentation gets from PowerPoint to Google Slides. */
  powerpointVideoId: setting('POWERPOINT_VIDEO_ID', 'help-powerpoint'),
  /** Ids, with commas between them. */
  timelineEditorOrganizations: setting('TIMELINE_EDITOR_ORGANIZATIONS'),
  monitoringToken: setting('MONITORING_TOKEN'),
  monitoringApplicationId: setting('MONITORING_APPLICATION_ID'),
  recordingKey: setting('RECORDING_KEY'),
  googleClientId: setting('GOOGLE_CLIENT_ID', isLocal ? 'vesks-google' : ''),
  /** Of the kind "iOS"; the address of the sign-in's way back is made of it. */
  googleIosClientId: setting('GOOGLE_IOS_CLIENT_ID'),
  microsoftClientId: setting('MICROSOFT_CLIENT_ID', isLocal ? 'vesks-microsoft' : ''),
  appleClientId: setting('APPLE_CLIENT_ID', isLocal ? 'vesks-apple' : ''),
  /** People with an e-mail address there see the product's own organization in their lists. */
  staffEmailDomain: setting('STAFF_EMAIL_DOMAIN', 'vesks.test'),
};

/** Only builds for the team hold these: anybody can read the web app, and what is in an app of the stores. */
const secrets = {
  /** Takes notes for the support's team chat. */
  chatWebhookUrl: isProd ? '' : setting('CHAT_WEBHOOK_URL'),
};

export type BuildSettings = typeof settings & Partial<typeof secrets>;

/** Hosts whose links open the phone apps, with commas between them. Each has to name the apps, too. */
const linkHosts = setting('APP_LINK_HOSTS').split(',').filter(Boolean);

/** Those of the theme, each under the name of its file. */
const fonts = [
  'amatic-sc/400Regular/AmaticSC_400Regular',
  'frank-ruhl-libre/400Regular/FrankRuhlLibre_400Regular',
  'fredoka/400Regular/Fredoka_400Regular',
  'rubik/400Regular/Rubik_400Regular',
  'rubik/500Medium/Rubik_500Medium',
  'rubik/700Bold/Rubik_700Bold',
  'ubuntu/400Regular/Ubuntu_400Regular',
  'ubuntu/700Bold/Ubuntu_700Bold',
].map(file => `./node_modules/@expo-google-fonts/${file}.ttf`);

/** Google's project file for Android: without it there are no push messages there. */
const googleServicesFile = setting('GOOGLE_SERVICES_FILE') || undefined;

/** Google's way back to the app after a sign-in on an iPhone. */
const googleReturn = `com.googleusercontent.apps.${settings.googleIosClientId.split('.')[0]}`;

const BRAND_BLUE = '#1253fa';

const config: ExpoConfig = {
  name: 'Vesks',
  slug: 'vesks',
  scheme: 'vesks',
  version: settings.versionName,
  orientation: 'portrait',
  icon: './src/assets/app_icon/icon.png',
  userInterfaceStyle: 'light',
  // Of the system's questions for permissions; without a language of its own iOS shows them in English.
  locales: Object.fromEntries(
    Object.entries(permissionTexts).map(([language, ios]) => [language, { ios }]),
  ),
  ios: {
    bundleIdentifier: applicationId,
    buildNumber: settings.buildNumber,
    supportsTablet: false,
    // An empty list asks Apple for a right, too.
    ...(linkHosts.length > 0 && {
      associatedDomains: linkHosts.map((host: string) => `applinks:${host}`),
    }),
    // Nothing but https: stores ask for it.
    config: { usesNonExemptEncryption: false },
    infoPlist: {
      CFBundleLocalizations: Object.keys(permissionTexts),
      CFBundleAllowMixedLocalizations: true,
    },
  },
  android: {
    package: applicationId,
    versionCode: Number(settings.buildNumber),
    googleServicesFile,
    // Packages ask for them, and nothing here uses them.
    blockedPermissions: [
      'android.permission.SYSTEM_ALERT_WINDOW',
      'android.permission.RECEIVE_BOOT_COMPLETED',
    ],
    adaptiveIcon: {
      foregroundImage: './src/assets/app_icon/foreground.png',
      backgroundColor: BRAND_BLUE,
    },
    intentFilters: linkHosts.map((host: string) => ({
      action: 'VIEW',
      autoVerify: true,
      // The page that mails and invitations lead to, with an action in its query.
      data: [{ scheme: 'https', host, path: '/' }],
      category: ['BROWSABLE', 'DEFAULT'],
    })),
  },
  plugins: [
    './scripts/androidActivity.cjs',
    ['expo-font', { fonts }],
    [
      'expo-splash-screen',
      { image: './src/assets/app_icon/splash.png', imageWidth: 120, backgroundColor: '#ffffff' },
    ],
    [
      'expo-image-picker',
      {
        photosPermission: permissionTexts.en.NSPhotoLibraryUsageDescription,
        cameraPermission: permissionTexts.en.NSCameraUsageDescription,
        microphonePermission: permissionTexts.en.NSMicrophoneUsageDescription,
      },
    ],
    ['expo-notifications', { icon: './src/assets/app_icon/notification.png', color: BRAND_BLUE }],
    ...((settings.googleIosClientId
      ? [['@react-native-google-signin/google-signin', { iosUrlScheme: googleReturn }]]
      : []) as [string, object][]),
  ],
  // The web app has a build of its own: `scripts/web_bundle`.
  platforms: ['android', 'ios'],
  extra: { settings: { ...settings, ...secrets } },
};

export default () => {
  if (!isLocal) requireServices();
  return config;
};
