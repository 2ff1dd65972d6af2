/*
 * Shows the user's first name and the active organization's name, with a button that dispatches
 * the sign-out.
 */
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { activeOrganizationSelector, userSelector } from '@/accounts/auth/authSelectors';
import { logout } from '@/accounts/auth/authSlice';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { Text } from '@/ui/text/Text';

export function Home() {
  const dispatch = useDispatch();
  // The user may be missing and then leaves the text empty; the organization is read without a
  // check, so its selector must give an object.
  const user = useSelector(userSelector);
  const organization = useSelector(activeOrganizationSelector);
  return (
    <View style={styles.screen}>
      <Text>{user?.first_name}</Text>
      <Text>{organization.name}</Text>
      <GenericButton content="Log out" onPress={() => dispatch(logout())} />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, gap: 12, padding: 24 } });
