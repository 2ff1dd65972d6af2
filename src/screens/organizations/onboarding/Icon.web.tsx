import { StyleSheet, View } from 'react-native';
import { Picture } from '@/ui/picture/Picture';
import { calcWidth } from '@/ui/scaling/scaling';

/** The picture of an option. */
export const Icon = ({ uri }: { uri?: string }) =>
  uri ? (
    <View style={styles.icon}>
      <Picture uri={uri} fit="contain" />
    </View>
  ) : null;

const styles = StyleSheet.create({ icon: { width: calcWidth(36), height: calcWidth(36) } });
