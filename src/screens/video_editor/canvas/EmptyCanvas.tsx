import Clapperboard from 'lucide-react-native/icons/clapperboard';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/ui/text/Text';
import { colors } from '@/ui/theme/theme';
import { ShapeChoice } from './ShapeChoice';

/** Where a film without anything in it begins. */
export function EmptyCanvas() {
  const { t } = useTranslation();
  return (
    <View style={styles.whole}>
      <Clapperboard size={30} color={colors.lightGray9} strokeWidth={1.6} />
      <Text style={styles.text}>{t('videoEditor.emptyCanvas')}</Text>
      <ShapeChoice />
    </View>
  );
}

const styles = StyleSheet.create({
  whole: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 20,
    padding: 20,
    pointerEvents: 'none',
  },
  text: { color: colors.lightGray9, fontSize: 13, lineHeight: 19, textAlign: 'center' },
});
