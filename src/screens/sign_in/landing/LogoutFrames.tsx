import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { isDisplayLogoutFramesSelector } from '@/data/accounts/auth/authSelectors';
import { DASHBOARD_URL, SITE_URL } from '@/core/environment/environment';
import { WebPage } from '@/platform/web_view/WebPage';

/** After a sign-out these unseen pages end the sessions of the web sites as well. */
export function LogoutFrames() {
  const isDisplayed = useSelector(isDisplayLogoutFramesSelector);
  if (!isDisplayed) return null;
  return (
    <View aria-hidden pointerEvents="none" style={styles.frames}>
      <WebPage url={`${DASHBOARD_URL}/login?action=logout`} />
      <WebPage url={`${SITE_URL}/auth?action=logout`} />
    </View>
  );
}

const styles = StyleSheet.create({
  frames: { position: 'absolute', top: -100, start: -100, width: 1, height: 1, overflow: 'hidden' },
});
