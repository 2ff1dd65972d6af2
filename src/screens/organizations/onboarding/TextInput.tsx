import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { calcWidth } from '@/ui/scaling/scaling';
import { Input } from '@/ui/text/Input';
import { colors, fontSizes } from '@/ui/theme/theme';

interface Props {
  value: string;
  onChange: (text: string) => void;
  onEnterPress?: () => void;
}

/** For an answer that is not among the options. */
export function TextInput({ value, onChange, onEnterPress }: Props) {
  const { t } = useTranslation();
  return (
    <Input
      autoFocus
      accessibilityLabel={t('questionnaires.ownAnswer')}
      placeholder={t('questionnaires.ownAnswer')}
      placeholderTextColor={colors.gray9}
      value={value}
      onChangeText={onChange}
      onSubmitEditing={onEnterPress}
      style={styles.field}
    />
  );
}

const styles = StyleSheet.create({
  field: {
    width: calcWidth(300),
    maxWidth: '100%',
    height: calcWidth(60),
    paddingHorizontal: 24,
    borderWidth: 2,
    borderColor: colors.primaryBlue,
    borderRadius: 30,
    fontSize: fontSizes.s16,
  },
});
