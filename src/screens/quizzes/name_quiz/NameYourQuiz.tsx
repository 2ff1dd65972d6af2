import { useIsFocused, useRoute } from '@react-navigation/native';
import { useLayoutEffect, useState, type ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View, type TextInputProps } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { loadVeskHelperConfigs, trackEvent } from '@/core/activity/appActivitySlice';
import type { ScreenRoute } from '@/core/routes/routeParams';
import { Routes } from '@/core/routes/Routes';
import { playlistSubjectSelector } from '@/data/content/open_playlist/createPlaylistSelectors';
import {
  resetCreatePlaylistState,
  resetPlaylistAsQuiz,
  setPlaylistSubject,
} from '@/data/content/open_playlist/createPlaylistSlice';
import { cleanEditAndCreateVeskState } from '@/data/content/vesks/veskActions';
import { openQuiz } from '@/flows/openers/openQuiz';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { fieldLook } from '@/ui/form/fieldLook';
import { KeyboardAwareView } from '@/ui/form/KeyboardAwareView';
import type { VeskScreenNavigation } from '@/ui/headers/stackScreenOptions';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Input } from '@/ui/text/Input';
import { Text } from '@/ui/text/Text';
import { fontFamilies, fontSizes, tones, colors, radii } from '@/ui/theme/theme';
import { LONGEST_NAME, SHORTEST_NAME } from './nameLimits';

const nameYourQuizContinuebuttonDataSet = { cy: 'name-your-quiz-continue-button' };

/** Begins a quiz, or renames the one in work. The server gets the new name with the quiz's next save. */
export function NameYourQuiz({ navigation }: { navigation: VeskScreenNavigation }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const { isEditMode = false, subject } = useRoute<ScreenRoute<'NameYourQuiz'>>().params ?? {};
  const stored = useSelector(playlistSubjectSelector);
  // Until "Done": who goes back keeps the name as it was.
  const [changed, setChanged] = useState<string>();
  const name = changed ?? stored;
  const isTooShort = name.length < SHORTEST_NAME;

  const begin = useEffectEvent(() => {
    if (!isEditMode) {
      dispatch(resetCreatePlaylistState());
      dispatch(resetPlaylistAsQuiz());
      if (subject) dispatch(setPlaylistSubject(subject));
      // Its intro: who comes back here from that step goes on with the same one.
      dispatch(cleanEditAndCreateVeskState());
    }
    dispatch(loadVeskHelperConfigs());
  });
  // Before anybody can type: it empties the name.
  useLayoutEffect(() => begin(), []);

  useLayoutEffect(() => {
    if (isFocused) {
      navigation.setOptions({ headerTitle: t('createQuizStack.nameYourQuiz.headerTitle') });
    }
  }, [isFocused, navigation, t]);

  const goOn = () => {
    if (isTooShort || !navigation.isFocused()) return;
    if (isEditMode) {
      dispatch(setPlaylistSubject(name));
      openQuiz(navigation);
      return;
    }
    dispatch(trackEvent({ event: 'save_quiz_name' }));
    navigation.navigate(Routes.CreateQuizStack.QuizTellYourStory);
  };

  return (
    <KeyboardAwareView>
      <MainContentWrapper>
        <View style={styles.column}>
          <Text accessibilityRole="header" style={styles.title}>
            {t('createQuizStack.nameYourQuiz.titleText')}
          </Text>
          <TextInputBlueFrame
            accessibilityLabel={t('createQuizStack.nameYourQuiz.headerTitle')}
            autoFocus
            enterKeyHint="next"
            maxLength={LONGEST_NAME}
            onChangeText={text => {
              if (isEditMode) setChanged(text);
              else dispatch(setPlaylistSubject(text));
            }}
            onSubmitEditing={goOn}
            placeholder={t('createQuizStack.navTitles.placeholder')}
            value={name}
          />
          <View style={styles.under}>
            <Text style={styles.counter}>
              {name !== '' && isTooShort && t('common.atLeastLetters', { least: SHORTEST_NAME })}
            </Text>
            <Text style={styles.counter}>
              {name.length} / {LONGEST_NAME}
            </Text>
          </View>
          <GenericButton
            content={t(isEditMode ? 'common.done' : 'common.Continue')}
            dataSet={nameYourQuizContinuebuttonDataSet}
            disabled={isTooShort}
            onPress={goOn}
            width={220}
          />
        </View>
      </MainContentWrapper>
    </KeyboardAwareView>
  );
}

/** The centred column of a screen that asks for one thing. */
const MainContentWrapper = ({ children }: { children?: ReactNode }) => (
  <View style={styles.page}>{children}</View>
);

const nameYourQuizDataSet = { cy: 'name-your-quiz-input' };

/** The one field of a screen. */
function TextInputBlueFrame(props: TextInputProps) {
  const [isFocused, setIsFocused] = useState(false);
  return (
    <View style={[styles.frame, isFocused && fieldLook.focused]}>
      <Input
        placeholderTextColor={tones.secondaryText}
        {...props}
        dataSet={nameYourQuizDataSet}
        testID={nameYourQuizDataSet.cy}
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
        style={[styles.input, !props.value && styles.empty]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  column: {
    alignItems: 'center',
    width: '100%',
    maxWidth: 460,
    paddingTop: calcHeight(64),
    paddingBottom: calcHeight(32),
  },
  title: {
    marginBottom: calcHeight(32),
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s26,
    lineHeight: 1.25 * fontSizes.s26,
    textAlign: 'center',
  },
  under: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    justifyContent: 'space-between',
    marginTop: 8,
    marginBottom: calcHeight(32),
  },
  counter: {
    color: tones.secondaryText,
    fontSize: fontSizes.s13,
    fontVariant: ['tabular-nums'],
  },
  page: { alignItems: 'center', paddingHorizontal: calcWidth(30) },
  frame: {
    alignSelf: 'stretch',
    borderWidth: 1,
    borderColor: colors.primaryBlue,
    borderRadius: radii.card,
    backgroundColor: colors.white,
  },
  input: {
    height: calcHeight(60),
    paddingVertical: 0,
    paddingHorizontal: calcWidth(18),
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s20,
  },
  // An example must not look like a name.
  empty: { fontFamily: fontFamilies.SFProRegular, fontSize: fontSizes.s16 },
});
