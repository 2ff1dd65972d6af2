import Ellipsis from 'lucide-react-native/icons/ellipsis';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { Touchable, type TouchableProps } from '@/ui/buttons/Touchable';
import { calcWidth } from '@/ui/scaling/scaling';
import { circle, colors } from '@/ui/theme/theme';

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
  button: circle(calcWidth(40)),
});
