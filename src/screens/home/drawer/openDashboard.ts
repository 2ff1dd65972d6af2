import { DASHBOARD_URL } from '@/core/environment/environment';
import { tokenRef } from '@/core/http/vesksApi';
import { navigate } from '@/core/navigation/navigate';
import { Routes } from '@/core/routes/Routes';
import { openWindow } from '@/platform/links/openWindow';
import { isWeb } from '@/platform/os';

const { StackName, Dashboard } = Routes.PreviewStack;

/** The statistics site: its own window in the web app, a screen on phones. */
export function openDashboard() {
  if (isWeb) {
    openWindow(`${DASHBOARD_URL}/?token=${encodeURIComponent(tokenRef.current ?? '')}`);
  } else {
    navigate(StackName, { screen: Dashboard, params: { path: '/' } });
  }
}
