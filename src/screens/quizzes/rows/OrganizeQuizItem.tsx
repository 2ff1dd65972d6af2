import { useNavigation, type NavigationProp } from '@react-navigation/native';
import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import Animated, { interpolateColor, useAnimatedStyle } from 'react-native-reanimated';
import { useItemContext } from 'react-native-sortables';
import { useDispatch, useSelector } from 'react-redux';
import type { RouteParams } from '@/core/routes/routeParams';
import { Routes } from '@/core/routes/Routes';
import { selectedVesksSelector } from '@/data/content/open_playlist/createPlaylistSelectors';
import {
  updatePlaylist,
  type SelectedVeskEntry,
} from '@/data/content/open_playlist/createPlaylistSlice';
import { getQuestions } from '@/data/content/open_playlist/quizEntries';
import { deleteVesk } from '@/data/content/vesks/veskActions';
import { showAlert } from '@/platform/alert/showAlert';
import type { RootState } from '@/root/store/rootReducer';
import { QuestionBubbleIcon } from '@/ui/brand/QuestionBubbleIcon';
import { calcWidth } from '@/ui/scaling/scaling';
import { type Steps, movable } from '@/ui/sorting/movable';
import { Text } from '@/ui/text/Text';
import { colors, tones, fontFamilies, fontSizes, radii } from '@/ui/theme/theme';
import { Divider } from '@/ui/widgets/Divider';
import { LONGEST_NAME } from '../name_quiz/nameLimits';
import { OptionsButton } from './OptionsButton';
import { rowStyles } from './rowStyles';
import { SwipeCard } from './SwipeCard';

interface Props {
  item: SelectedVeskEntry;
  isOwner: boolean;
  onMove: (veskId: number, steps: Steps) => void;
}

/** A question in its place in the quiz. */
export const OrganizeQuizItem = memo(function OrganizeQuizItem({ item, isOwner, onMove }: Props) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const navigation = useNavigation<NavigationProp<RouteParams>>();
  const { number, count } = useQuestionPlace(item.id);
  // Until the server has deleted it, it keeps its place.
  const isOnItsWayOut = useSelector(({ vesk }: RootState) => item.id in vesk.deletedVesks);
  const { activationAnimationProgress: lift } = useItemContext();
  const outline = useAnimatedStyle(() => ({
    borderColor: interpolateColor(lift.value, [0, 1], [tones.line, colors.primaryBlue]),
  }));
  const { subject = '' } = item;
  // A question's name is the beginning of its text.
  const name =
    subject.length < LONGEST_NAME ? subject || t('feedCards.untitled') : `${subject.trimEnd()}…`;

  const edit = () =>
    navigation.navigate(Routes.EditQuizStack.QuizEditQuestion, {
      isEditMode: true,
      veskId: item.id,
    });
  const askToRemove = (closeOptions?: () => void) => {
    const remove = () => {
      dispatch(deleteVesk(item.id, name));
      closeOptions?.();
      // A new order goes along.
      dispatch(updatePlaylist());
    };
    showAlert({
      title: t('common.areYouSure'),
      message: t('editQuiz.removes', { name }),
      buttons: [
        { text: t('common.cancel') },
        { text: t('common.yes'), isDangerous: true, onPress: remove },
      ],
    });
  };

  return (
    <View testID="quiz-question">
      <View
        accessibilityState={{ busy: isOnItsWayOut }}
        style={[styles.row, isOnItsWayOut && styles.onItsWayOut]}
      >
        <QuestionNumber
          number={number}
          count={count}
          name={name}
          onMove={steps => onMove(item.id, steps)}
        />
        <View style={styles.card}>
          <SwipeCard onDelete={() => askToRemove()}>
            <Animated.View style={[rowStyles.card, outline]}>
              <QuestionBubbleIcon width={calcWidth(27)} height={calcWidth(27)} />
              <Text numberOfLines={2} style={rowStyles.name}>
                {name}
              </Text>
              {isOwner && <OptionsButton name={name} onDelete={askToRemove} onEdit={edit} />}
            </Animated.View>
          </SwipeCard>
        </View>
      </View>
      {number < count && <Divider style={styles.line} />}
    </View>
  );
});

/** Read from the store: the list draws a row again only when its question has changed. */
function useQuestionPlace(veskId: number) {
  const index = useSelector((state: RootState) =>
    getQuestions(selectedVesksSelector(state)).findIndex(({ id }) => id === veskId),
  );
  const count = useSelector(
    (state: RootState) => getQuestions(selectedVesksSelector(state)).length,
  );
  return { number: index + 1, count };
}

interface QuestionNumberProps {
  /** From 1. */
  number: number;
  count: number;
  name: string;
  onMove: (steps: Steps) => void;
}

/** The place of a question. Who can't drag changes it here: by arrow keys or a screen reader. */
function QuestionNumber({ number, count, name, onMove }: QuestionNumberProps) {
  const { t } = useTranslation();
  const label = t('createPlaylistStack.organizePlaylist.move', { name });
  return (
    <View
      {...movable({ label: `${number}. ${label}`, name, index: number - 1, count, onMove })}
      style={styles.place}
      testID="question-number"
    >
      <Text style={styles.number}>{number}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: calcWidth(6) },
  onItsWayOut: { opacity: 0.4, pointerEvents: 'none' },
  card: { flex: 1 },
  line: { marginTop: 10, backgroundColor: colors.lightGray25 },
  place: {
    // As high as its card and as wide as the spaces beside it: it is dragged, too.
    width: calcWidth(40),
    height: calcWidth(55),
    marginStart: -8,
    marginEnd: -calcWidth(6),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radii.small,
  },
  number: {
    color: tones.secondaryText,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s16,
    fontVariant: ['tabular-nums'],
  },
});
