import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { userIdSelector } from '@/data/accounts/auth/authSelectors';
import { calcWidth } from '@/ui/scaling/scaling';
import { OwnerInitials } from '../owner_mark/OwnerInitials';

interface Props {
  ownerId: number | null;
  name: string;
  /** Something else stands at the lower edge. */
  isAtTop?: boolean;
}

/** Whose it is, unless it is one's own. */
export function OwnerMark({ ownerId, name, isAtTop = false }: Props) {
  const userId = useSelector(userIdSelector);
  if (ownerId === userId || !name?.trim()) return null;
  return (
    <View style={[styles.corner, isAtTop ? styles.top : styles.bottom]}>
      <OwnerInitials name={name} />
    </View>
  );
}

const styles = StyleSheet.create({
  corner: { position: 'absolute', pointerEvents: 'none' },
  bottom: { bottom: calcWidth(10), end: 10 },
  // The other corner belongs to the button that adds a cover.
  top: { top: calcWidth(10), start: 10 },
});
