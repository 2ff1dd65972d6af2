import Ellipsis from 'lucide-react-native/icons/ellipsis';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { Touchable, type TouchableProps } from '@/ui/buttons/Touchable';
import { calcWidth } from '@/ui/scaling/scaling';
import { colors, radii } from '@/ui/theme/theme';

interface Props extends Pick<TouchableProps, 'onPress' | 'dataSet'> {
  /** Of what the options are for. */
  name: string;
}

export function OptionsButton({ name, ...props }: Props) {
  const { t } = useTranslation();
  return (
    <Touchable
      accessibilityLabel={t('editQuiz.options', { name })}
      style={styles.button}
      {...props}
    >
      <Ellipsis color={colors.darkGray4} size={calcWidth(24)} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    width: calcWidth(40),
    height: calcWidth(40),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radii.pill,
  },
});
