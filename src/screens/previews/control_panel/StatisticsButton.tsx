import Eye from 'lucide-react-native/icons/eye';
import MessageCircleQuestion from 'lucide-react-native/icons/message-circle-question-mark';
import MessagesSquare from 'lucide-react-native/icons/messages-square';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '@/ui/buttons/Touchable';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, radii } from '@/ui/theme/theme';
import { usePageWidth } from './usePageWidth';

const statisticsDataSet = { 'intercom-target': 'in-app-stats', cy: 'in-app-stats' };

interface Props {
  onPress: () => void;
  /** The dashboard shows: another press leads back to the preview. */
  isDashboard: boolean;
  // A counter that is not given has no item.
  watched?: number;
  participants?: number | null;
  comments?: number;
}

/** What learners did so far; a press shows the whole of it. */
export function StatisticsButton({ onPress, isDashboard, watched, participants, comments }: Props) {
  const { t } = useTranslation();
  const width = (usePageWidth() - calcWidth(10)) / 2;
  const all = [
    { value: watched, name: 'feedCards.views', Icon: Eye, color: colors.primaryBlue },
    {
      value: participants === null ? 0 : participants,
      name: 'feedCards.answers',
      Icon: MessageCircleQuestion,
      color: colors.redChoose,
    },
    {
      value: comments,
      name: 'feedCards.comments',
      Icon: MessagesSquare,
      color: colors.purpleChoose,
    },
  ] as const;
  const counters = all.filter(({ value }) => value !== undefined);
  const numbers = counters.map(({ name, value }) => t(name, { value }));

  return (
    <Touchable
      accessibilityLabel={[t('controlPanel.statistics'), ...numbers].join(', ')}
      aria-pressed={isDashboard}
      dataSet={statisticsDataSet}
      onPress={onPress}
      style={[styles.button, { width }, isDashboard && styles.active]}
    >
      {counters.map(({ value = 0, Icon, color }, index) => (
        <View key={index} style={styles.item}>
          <Icon size={calcWidth(19)} color={value > 0 ? color : colors.gray19} strokeWidth={1.75} />
          <Text style={[styles.number, value > 0 && styles.bold]}>{value}</Text>
        </View>
      ))}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-evenly',
    height: calcHeight(53),
    borderWidth: 1,
    borderColor: colors.gray21,
    borderRadius: radii.small,
    backgroundColor: colors.white,
  },
  active: { borderColor: colors.gray22, backgroundColor: colors.lightGray37 },
  item: { alignItems: 'center', gap: 2 },
  number: { fontSize: fontSizes.s12 },
  bold: { fontFamily: fontFamilies.GilroyBold },
});
