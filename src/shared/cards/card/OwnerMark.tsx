import { useSelector } from 'react-redux';
import { StyleSheet, View } from 'react-native';
import { userIdSelector } from '@/data/accounts/auth/authSelectors';
import { calcWidth } from '@/ui/scaling/scaling';
import { OwnerInitials } from '../owner_mark/OwnerInitials';

/** Whose it is, unless it is one's own. */
export function OwnerMark({ ownerId, name }: { ownerId: number | null; name: string }) {
  const userId = useSelector(userIdSelector);
  if (ownerId === userId || !name?.trim()) return null;
  return (
    <View style={styles.corner}>
      <OwnerInitials name={name} />
    </View>
  );
}

const styles = StyleSheet.create({
  corner: { position: 'absolute', bottom: calcWidth(10), end: 10, pointerEvents: 'none' },
});
