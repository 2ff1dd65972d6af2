import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { calcHeight } from '@/ui/scaling/scaling';
import { colors } from '@/ui/theme/theme';
import { JoinOrganization } from './JoinOrganization';

/** The form alone. The platform's own way back leads out of it. */
export function JoinOrganizationScreen() {
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.screen, { paddingTop: top + calcHeight(48) }]}>
      <JoinOrganization />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.white } });
