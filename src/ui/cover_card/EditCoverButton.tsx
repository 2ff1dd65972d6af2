import { StyleSheet } from 'react-native';
import { SparklesIcon } from '@/ui/ai_sign/SparklesIcon';
import { Touchable, type TouchableProps } from '@/ui/buttons/Touchable';
import { calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, radii, tones } from '@/ui/theme/theme';

interface Props extends Pick<TouchableProps, 'onPress' | 'dataSet'> {
  label: string;
  /** Leads to pictures that the AI would look for. */
  isSuggested?: boolean;
}

/** Lies at the top of a cover card. */
export const EditCoverButton = ({ label, isSuggested = false, ...props }: Props) => (
  <Touchable style={styles.button} {...props}>
    {isSuggested && (
      <SparklesIcon width={calcWidth(20)} height={calcWidth(18)} color={colors.white} />
    )}
    <Text numberOfLines={2} style={styles.label}>
      {label}
    </Text>
  </Touchable>
);

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    top: calcWidth(14),
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: calcWidth(8),
    minWidth: calcWidth(150),
    maxWidth: '92%',
    minHeight: calcWidth(30),
    paddingVertical: 4,
    paddingHorizontal: calcWidth(14),
    borderWidth: 1,
    borderColor: colors.lightGray35,
    borderRadius: radii.pill,
    backgroundColor: tones.stage,
  },
  label: {
    flexShrink: 1,
    color: colors.white,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s13,
    textAlign: 'center',
  },
});
