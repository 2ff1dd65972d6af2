import { ScrollView, StyleSheet } from 'react-native';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { ShareModeList, type ShareModeListProps } from './ShareModeList';

/** The share modes as cards on a page of their own. */
export const SharePanelFullScreenViewSettings = (props: ShareModeListProps) => (
  <ScrollView contentContainerStyle={styles.page}>
    <ShareModeList isCard {...props} />
  </ScrollView>
);

const styles = StyleSheet.create({
  page: { alignItems: 'center', paddingHorizontal: calcWidth(16), paddingVertical: calcHeight(24) },
});
