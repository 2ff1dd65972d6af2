import Plus from 'lucide-react-native/icons/plus';
import Settings from 'lucide-react-native/icons/settings';
import Type from 'lucide-react-native/icons/type';
import { useCallback } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedRef } from 'react-native-reanimated';
import Sortable from 'react-native-sortables';
import type { SelectedVeskEntry } from '@/data/content/open_playlist/createPlaylistSlice';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { Touchable } from '@/ui/buttons/Touchable';
import type { VeskScreenNavigation } from '@/ui/headers/stackScreenOptions';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { shadows } from '@/ui/shadow/createShadow';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, radii, tones } from '@/ui/theme/theme';
import { EditScreenButtons } from '../rows/EditScreenButtons';
import { OrganizeQuizItem } from '../rows/OrganizeQuizItem';
import { QuizIntroItem } from '../rows/QuizIntroItem';
import { EmptyQuiz } from './EmptyQuiz';
import { useEditQuiz } from './useEditQuiz';

const createQuestionButtonDataSet = { cy: 'create-question-button-quiz' };
const finishQuizButtonDataSet = { cy: 'finish-quiz-button' };

const keyOf = ({ id }: SelectedVeskEntry) => String(id);

/** Where the questions of a quiz are put together. */
export function EditQuiz({ navigation }: { navigation: VeskScreenNavigation }) {
  const { t } = useTranslation();
  const scroll = useAnimatedRef<Animated.ScrollView>();
  const quiz = useEditQuiz(navigation);
  const { questions, isOwner, mayAdd, move } = quiz;

  const renderItem = useCallback(
    ({ item }: { item: SelectedVeskEntry }) => (
      <OrganizeQuizItem item={item} isOwner={isOwner} onMove={move} />
    ),
    [isOwner, move],
  );

  return (
    <View style={styles.screen}>
      <View style={styles.column}>
        <Text accessibilityRole="header" numberOfLines={2} style={styles.name}>
          {quiz.subject}
        </Text>
        <QuizIntroItem vesk={quiz.intro} image={quiz.introImage} isOwner={isOwner} />
        <View style={styles.panel}>
          {questions.length === 0 ? (
            <EmptyQuiz quiz={quiz} />
          ) : (
            <Animated.ScrollView
              ref={scroll}
              bounces={false}
              contentContainerStyle={styles.list}
              showsVerticalScrollIndicator={false}
              style={styles.scroll}
            >
              <Sortable.Grid
                columns={1}
                activeItemScale={1.02}
                data={questions}
                dragActivationDelay={200}
                inactiveItemOpacity={1}
                keyExtractor={keyOf}
                onDragEnd={({ data, fromIndex, toIndex }) => {
                  if (fromIndex !== toIndex) quiz.reorder(data);
                }}
                overDrag="vertical"
                overflow="visible"
                renderItem={renderItem}
                rowGap={10}
                scrollableRef={scroll}
                sortEnabled={isOwner}
              />
            </Animated.ScrollView>
          )}
          <Touchable
            dataSet={createQuestionButtonDataSet}
            disabled={!mayAdd}
            onPress={quiz.addQuestion}
            style={styles.add}
          >
            <Plus color={mayAdd ? colors.primaryBlue : tones.disabled} size={calcWidth(22)} />
            <Text style={[styles.addText, !mayAdd && styles.disabled]}>
              {t('editQuiz.addQuestion')}
            </Text>
          </Touchable>
        </View>
        <GenericButton
          content={t('editQuiz.buttons.finish')}
          dataSet={finishQuizButtonDataSet}
          disabled={!quiz.canFinish}
          onPress={quiz.finish}
          style={styles.finish}
          width={220}
        />
        {isOwner && (
          <EditScreenButtons
            buttons={[
              { icon: Type, title: t('editQuiz.buttons.rename'), onPress: quiz.rename },
              { icon: Settings, title: t('editQuiz.buttons.settings'), onPress: quiz.openSettings },
            ]}
          />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', backgroundColor: colors.gray26 },
  column: {
    flex: 1,
    gap: calcHeight(14),
    width: '100%',
    maxWidth: 640,
    paddingTop: calcHeight(16),
    paddingHorizontal: calcWidth(16),
    paddingBottom: calcHeight(24),
  },
  name: {
    fontFamily: fontFamilies.GilroyBold,
    fontSize: fontSizes.s20,
    lineHeight: 1.3 * fontSizes.s20,
    textAlign: 'center',
  },
  // As high as its rows, until these have to scroll.
  panel: {
    flexShrink: 1,
    borderRadius: radii.sheet,
    backgroundColor: colors.white,
    ...shadows.raised,
  },
  scroll: { flexGrow: 0 },
  list: { paddingTop: 16, paddingStart: 8, paddingEnd: 16 },
  add: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minHeight: 56,
  },
  addText: {
    color: colors.primaryBlue,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s16,
  },
  disabled: { color: tones.disabled },
  finish: { alignSelf: 'center' },
});
