import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { Text } from '@/ui/text/Text';
import { useAnnounced } from '@/ui/toasts/useAnnounced';

interface Props {
  /** Whether the list is the answer to a search, and there. */
  isSearched: boolean;
  count: number;
}

/** What a search has left of the list, for those who don't see it. */
export function FoundStatus({ isSearched, count }: Props) {
  const { t } = useTranslation();
  const text = isSearched ? t('homeScreen.found', { number: count }) : '';
  useAnnounced(text);
  return (
    <Text accessibilityLiveRegion="polite" aria-live="polite" style={styles.unseen}>
      {text}
    </Text>
  );
}

const styles = StyleSheet.create({
  unseen: { position: 'absolute', width: 1, height: 1, overflow: 'hidden', opacity: 0 },
});
