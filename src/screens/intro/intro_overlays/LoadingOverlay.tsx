import { StyleSheet, View } from 'react-native';
import { colors } from '@/ui/theme/theme';
import { Preloader } from '@/ui/loaders/Preloader';

/** Covers its parent while the video editor is being opened. */
export function LoadingOverlay({ isVisible }: { isVisible: boolean }) {
  if (!isVisible) return null;
  return (
    <View style={styles.cover}>
      <Preloader />
    </View>
  );
}

const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    zIndex: 10,
    justifyContent: 'center',
    backgroundColor: colors.white,
  },
});
