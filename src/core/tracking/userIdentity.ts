import { analytics } from '@/platform/analytics/analytics';
import { crashReports } from '@/platform/crash_reports/crashReports';
import { sessionRecording } from '@/platform/session_recording/sessionRecording';
import { logError } from '@/core/activity/appActivitySlice';
import { coreHost } from '@/core/host/host';
import { supportChat } from './supportChat';

const report = (error: unknown) =>
  coreHost().dispatch(logError({ event: 'userIdentity: error', error }));

/** The only property that the support chat may know. */
const getIntercomUserProps = ({ language }: { language?: unknown }) =>
  language === undefined ? {} : { language };

/** Properties of the user in the analytics, session-recording and support-chat services. */
export function gtmSetUserProps(userId: number | undefined, properties: Record<string, unknown>) {
  analytics.setUserProperties(properties).catch(report);
  if (userId !== undefined) {
    try {
      sessionRecording.setUserIdentifier(String(userId), properties);
    } catch (error) {
      report(error);
    }
  }
  const customAttributes = getIntercomUserProps(properties);
  if (Object.keys(customAttributes).length > 0) void supportChat.updateUser({ customAttributes });
}

export function gtmSetUserId(userId: number) {
  analytics.setUserId(String(userId)).catch(report);
  crashReports.setUserId(String(userId)).catch(report);
  gtmSetUserProps(userId, { vesks_user_id: String(userId) });
}

let marketingClientId: string | undefined;
let appInstanceId: string | undefined;

/** Sent with sign-in and sign-up. */
export const getGaMarketingClientId = () => marketingClientId ?? appInstanceId;

const setMarketingProperty = (userId?: number) =>
  gtmSetUserProps(userId, { ga_marketing_client_id: getGaMarketingClientId() });

export function setGaMarketingClientId(userId: number, clientId?: string | null) {
  marketingClientId = clientId ?? undefined;
  setMarketingProperty(userId);
}

/** Asked once a start. */
export function readAppInstanceId() {
  analytics
    .getAppInstanceId()
    .then(id => {
      appInstanceId = id ?? undefined;
      setMarketingProperty();
    })
    .catch(report);
}
