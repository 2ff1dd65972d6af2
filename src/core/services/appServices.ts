import type { Resource } from 'i18next';
import type {
  AppConfig,
  ContentLocale,
  HelpersConfig,
  UserIPInfo,
  UserOrgPreferences,
} from '@/core/activity/appActivityRecords';
import { AWS_URL, IS_PROD } from '@/core/environment/environment';
import { localOrigin, settings } from '@/core/environment/settings';
import { plainApi } from '@/core/http/plainApi';
import { VesksApi } from '@/core/http/vesksApi';
import { reportLane } from '@/core/tracking/reportLane';
import { takeEarlyFile } from '@/platform/page/earlyAnswers';

export const VESKS_UI_BUCKET = `${AWS_URL}/staticfiles/vesks-ui`;

/** A query that no cache has seen. */
const fresh = () => ({ params: { r: Date.now() } });

const getObject = async <Body extends object>(path: string, options = {}) => {
  const { data } = await plainApi.get<Body>(`${VESKS_UI_BUCKET}${path}`, options);
  // A network's sign-in page answers 200 as well.
  if (typeof data !== 'object' || data === null) throw new Error(`${path} is no JSON object`);
  return data;
};

/** What the web page has asked for already. */
async function takeEarly<Body>(name: 'config' | 'translations'): Promise<Body | undefined> {
  try {
    const response = await takeEarlyFile(name);
    if (!response?.ok) return undefined;
    const body: unknown = await response.json();
    return typeof body === 'object' && body !== null ? (body as Body) : undefined;
  } catch {
    return undefined;
  }
}

export const getConfig = async () =>
  (await takeEarly<AppConfig>('config')) ?? getObject<AppConfig>('/config.json', fresh());

export const loadTranslations = async () =>
  (await takeEarly<Resource>('translations')) ??
  (IS_PROD
    ? getObject<Resource>('/translations/prod.json')
    : getObject<Resource>('/translations/staging.json', fresh()));

export const getContentLocales = () =>
  getObject<{ locales: ContentLocale[] }>('/configs/content-locales.json');

export const getSpeedTest = (signal: AbortSignal) =>
  plainApi.get(`${VESKS_UI_BUCKET}/speed-test.jpg`, { ...fresh(), signal, responseType: 'blob' });

export const getVeskIntroHelpersConfig = () =>
  getObject<HelpersConfig>('/configs/vesk-intro-helpers.json', fresh());

export const getVeskCreatedHelpersConfig = () =>
  getObject<HelpersConfig>('/configs/vesk-created-helpers.json', fresh());

const PREFERENCES = '/accounts/user/preferences/';

export const getMyPreferences = async (organization: number) =>
  (await VesksApi.get<UserOrgPreferences>(PREFERENCES, { params: { organization } })).data;

export const patchUserOrgPreferences = async (
  organization: number,
  changed: Partial<UserOrgPreferences>,
) =>
  (await VesksApi.patch<UserOrgPreferences>(PREFERENCES, changed, { params: { organization } }))
    .data;

export const postEvent = (record: object) => VesksApi.post('/events/', record, reportLane);

export const getUserIPInfo = async () => {
  const { data } = await plainApi.get<{ data: UserIPInfo }>(
    `${settings.ipInfoHost || localOrigin}/v2/info`,
    { params: { apikey: settings.ipInfoKey } },
  );
  return data.data;
};
