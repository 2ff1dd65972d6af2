import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { EAuthFormType } from '@/data/accounts/auth_form/authFormRecords';
import { currentFormSelector } from '@/data/accounts/auth_form/authFormSelectors';
import { Auth } from '@/screens/sign_in/auth_stack/Auth';
import { useAuthArea } from '@/screens/sign_in/auth_stack/useAuthArea';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import { colors } from '@/ui/theme/theme';
import { Navigation } from './lazyNavigation';
import { useNavigationShown } from './useNavigationShown';

/** The web app until somebody is signed in: one screen, so the navigators needn't be there yet. */
export function WebAuth() {
  useAuthArea();
  const onShown = useEffectEvent(useNavigationShown());
  useEffect(() => onShown(), []);

  const hasChosen = useSelector(currentFormSelector) !== EAuthFormType.INITIAL;
  useEffect(() => {
    // The home comes while the visitor fills in the form.
    if (hasChosen) Navigation.preload();
  }, [hasChosen]);

  return (
    <View style={styles.screen}>
      <Auth />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.white } });
