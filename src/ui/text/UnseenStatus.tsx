import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Text } from './Text';

/** For screen readers alone, which read it out whenever it changes. */
export const UnseenStatus = ({ children }: { children: ReactNode }) => (
  <Text role="status" style={styles.unseen}>
    {children}
  </Text>
);

const styles = StyleSheet.create({
  unseen: { position: 'absolute', width: 1, height: 1, overflow: 'hidden', opacity: 0 },
});
