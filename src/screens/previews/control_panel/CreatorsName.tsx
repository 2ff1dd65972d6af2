import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import type { TextKey } from '@/core/texts/textKey';
import { calcHeight } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes } from '@/ui/theme/theme';

interface Props {
  name: string;
  isVeskPreview?: boolean;
  isQuiz?: boolean;
}

/** "Quiz created by: Ana" */
export function CreatorsName({ name, isVeskPreview, isQuiz }: Props) {
  const { t } = useTranslation();
  const [item, by]: TextKey[] = isVeskPreview
    ? ['common.Vesk', 'common.createdBy']
    : [isQuiz ? 'common.quiz' : 'common.playlist', 'common.createdByPlaylistQuiz'];
  return (
    <Text numberOfLines={1} style={styles.line}>
      {`${t(item)} ${t(by)}:`}
      <Text style={styles.name}>{` ${name}`}</Text>
    </Text>
  );
}

const styles = StyleSheet.create({
  line: {
    paddingVertical: calcHeight(6),
    paddingHorizontal: 16,
    color: colors.gray19,
    fontSize: fontSizes.s12,
    textAlign: 'center',
  },
  name: { color: colors.gray19, fontFamily: fontFamilies.GilroyBold, fontSize: fontSizes.s12 },
});
