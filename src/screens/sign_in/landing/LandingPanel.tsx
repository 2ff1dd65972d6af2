import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { colors } from '@/ui/theme/theme';
import { LandingPicture } from './LandingPicture';

/** Fills the other half of wide windows beside every sign-in form. */
export const LandingPanel = () => (
  <LinearGradient colors={colors.questionnaireGradient} style={styles.panel}>
    <LandingPicture style={styles.picture} />
  </LinearGradient>
);

const styles = StyleSheet.create({
  panel: { flex: 1, padding: 40 },
  picture: {
    flex: 1,
    alignSelf: 'center',
    width: '100%',
    maxWidth: 620,
    maxHeight: 680,
    marginVertical: 'auto',
  },
});
