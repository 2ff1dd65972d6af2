import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { dayjs } from '@/core/texts/dates';
import type { AnswerChoice } from '@/data/content/records/veskRecords';
import {
  EAnsweredValue,
  type AnalyticsUserRow,
  type EAnalyticsScreenTabs,
} from '@/data/stats/statsRecords';
import { OwnerInitials } from '@/shared/cards/owner_mark/OwnerInitials';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, tones } from '@/ui/theme/theme';
import { Skeleton } from '../Skeleton';
import { ActivityMarks } from './ActivityMarks';
import { Answer } from './Answer';

interface Props {
  tab: EAnalyticsScreenTabs;
  row: AnalyticsUserRow;
  sortedChoices?: AnswerChoice[];
  /** The first of those who did nothing. */
  withDivider: boolean;
}

type Activity = NonNullable<AnalyticsUserRow['activity']>;
const dateOf: Record<EAnalyticsScreenTabs, (activity: Activity) => string | null> = {
  overview: () => null,
  views: activity => activity.view_intro_date,
  answers: activity => activity.answer_date,
  comments: activity => activity.comment_date,
};

const AVATAR = calcWidth(44);

/** One person: when, who, and what they did. */
export const UserRow = memo(function UserRow({ tab, row, sortedChoices, withDivider }: Props) {
  const { t } = useTranslation();
  const { user, activity } = row;
  const name = getName(user) || t('analytics.overview.nameless', { id: user.id });
  const date = activity && (dateOf[tab](activity) || activity.last_interaction_date);
  return (
    <View style={[styles.row, withDivider && styles.divided]} testID="stats-user">
      {/* The name follows. */}
      <View aria-hidden>
        <OwnerInitials
          isGrayed={!date}
          name={name}
          photo={httpAddress(user.profile_image)}
          size={AVATAR}
          style={styles.avatar}
        />
      </View>
      <View style={styles.texts}>
        <Text aria-hidden={!date} numberOfLines={1} style={styles.time}>
          {date ? getTime(date) : '---'}
          {/* Nobody knows the name that guests are given. */}
          {!!user.guest_id && ` · ${t('analytics.overview.guest')}`}
        </Text>
        <Text numberOfLines={2} style={[styles.name, !date && styles.idle]}>
          {name}
        </Text>
        {tab === 'answers' && activity?.answer === EAnsweredValue.NOT_ANSWERED && (
          <Text style={styles.time}>{t('analytics.filter.notAnswered')}</Text>
        )}
        {tab === 'answers' && activity && (
          <Answer answer={activity.answer_text} url={httpAddress(activity.answer_media_url)} />
        )}
      </View>
      <View style={styles.marks}>
        <ActivityMarks activity={activity} sortedChoices={sortedChoices} tab={tab} />
      </View>
    </View>
  );
});

/** The first people are on their way. */
export const UsersSkeleton = () => (
  <View testID="users-skeleton">
    {[150, 110, 170, 130, 90, 150].map((width, index) => (
      <View key={index} style={styles.row}>
        <Skeleton borderRadius={AVATAR / 2} height={AVATAR} width={AVATAR} />
        <View style={styles.bones}>
          <Skeleton height={12} width={70} />
          <Skeleton height={16} width={width} />
        </View>
      </View>
    ))}
  </View>
);

const getName = ({ guest_id, guest_alias, first_name, last_name }: AnalyticsUserRow['user']) =>
  guest_id ? (guest_alias ?? '') : [first_name, last_name].filter(Boolean).join(' ');

/** Addresses come from outside. */
const httpAddress = (address: string | null) =>
  address && /^(https?:\/)?\//.test(address) ? address : undefined;

function getTime(date: string) {
  const time = dayjs(date);
  return time.isToday() ? time.format('HH:mm') : time.fromNow();
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: calcWidth(12),
    paddingVertical: calcHeight(10),
    paddingHorizontal: calcWidth(16),
    borderTopWidth: 1,
    borderTopColor: colors.white,
  },
  divided: { borderTopColor: colors.overviewDivider },
  avatar: { borderRadius: AVATAR / 2 },
  texts: { flex: 1, gap: 2, alignItems: 'flex-start' },
  // Beside the name, also when a long answer follows.
  marks: { alignSelf: 'flex-start', height: AVATAR, justifyContent: 'center' },
  time: { color: tones.secondaryText, fontSize: fontSizes.s13 },
  name: { fontFamily: fontFamilies.GilroyMedium, fontSize: fontSizes.s16 },
  bones: { gap: 6 },
  idle: { color: tones.secondaryText },
});
