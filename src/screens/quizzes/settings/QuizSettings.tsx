import ChevronRight from 'lucide-react-native/icons/chevron-right';
import Palette from 'lucide-react-native/icons/palette';
import isEqual from 'fast-deep-equal';
import { useIsFocused } from '@react-navigation/native';
import { useLayoutEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import type { TextIn } from '@/core/texts/textKey';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { giveUpWork } from '@/core/unsaved_work/unsavedWork';
import { useUnsavedPart, useUnsavedStep } from '@/core/unsaved_work/useUnsavedWork';
import { createPlaylistSelector } from '@/data/content/open_playlist/createPlaylistSelectors';
import {
  fetchQuizSettings,
  postQuizSettings,
  updateQuizBooleanSettings,
  type QuizBooleanSetting,
} from '@/data/content/playlists/playlistActions';
import {
  haveQuizSettingsFailedSelector,
  quizSettingsSelector,
} from '@/data/content/playlists/playlistSelectors';
import { LoadingFailed } from '@/shared/cards/grid/LoadingFailed';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { Switch } from '@/ui/form/Switch';
import type { VeskScreenNavigation } from '@/ui/headers/stackScreenOptions';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, radii, tones } from '@/ui/theme/theme';
import { Mirrored } from '@/ui/widgets/Mirrored';
import { ColorSettingsModal } from './ColorSettingsModal';
import { useQuizBackground } from './useQuizBackground';

const switches: { key: QuizBooleanSetting; text: TextIn<'createQuizStack.quizSettings'> }[] = [
  { key: 'correct_answer_indication', text: 'correctAnswer' },
  { key: 'show_report', text: 'showReport' },
];

/** How a quiz looks and what it tells its learners. Everything is sent together, by the button. */
export function QuizSettings({ navigation }: { navigation: VeskScreenNavigation }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const { editedPlaylist, subject, editMode, isPosting } = useSelector(createPlaylistSelector);
  const settings = useSelector(quizSettingsSelector);
  const hasFailed = useSelector(haveQuizSettingsFailedSelector);
  const background = useQuizBackground();
  const [isSheetOpen, setIsSheetOpen] = useState(false);
  const [loaded, setLoaded] = useState(settings);
  if (!loaded && settings) setLoaded(settings);
  const changes = {
    ...settings,
    background: (background.hasImage && Number(settings?.background)) || null,
  };
  useUnsavedPart('settings', settings !== null && !isEqual(changes, loaded));
  useUnsavedStep('settings');
  const quiz_id = editedPlaylist?.id;
  const text = (key: TextIn<'createQuizStack.quizSettings'>) =>
    t(`createQuizStack.quizSettings.${key}`);

  useLayoutEffect(() => {
    if (isFocused) navigation.setOptions({ headerTitle: t('createQuizStack.navTitles.settings') });
  }, [isFocused, navigation, t]);

  const openSheet = () => {
    dispatch(trackEvent({ event: 'change_quiz_background', props: { quiz_id } }));
    setIsSheetOpen(true);
  };
  const toggle = (toggle_type: QuizBooleanSetting) => (is_on: boolean) => {
    const props = { quiz_id, toggle_type, is_on };
    dispatch(trackEvent({ event: 'quiz_change_toggle', props }));
    dispatch(updateQuizBooleanSettings(toggle_type));
  };
  const save = () => {
    if (!navigation.isFocused() || !quiz_id || !settings) return;
    dispatch(postQuizSettings({ id: quiz_id, name: subject, changes, base: loaded ?? {} }));
    giveUpWork(navigation.goBack);
  };

  if (hasFailed && !settings) {
    return <LoadingFailed onRetry={() => quiz_id && dispatch(fetchQuizSettings(quiz_id))} />;
  }
  return (
    <ScrollView bounces={false} contentContainerStyle={styles.content}>
      <View style={styles.column}>
        <Touchable disabled={!settings} onPress={openSheet} style={[styles.card, styles.line]}>
          <Palette color={colors.primaryBlue} size={calcWidth(22)} />
          <Text style={styles.label}>{text('colorSettings')}</Text>
          <Mirrored>
            <ChevronRight color={colors.darkGray4} size={20} />
          </Mirrored>
        </Touchable>
        <View style={styles.card}>
          {switches.map(({ key, text: label }, index) => (
            <View key={key} style={[styles.line, index > 0 && styles.divided]}>
              <Text style={styles.label}>{text(label)}</Text>
              <Switch
                disabled={!settings}
                isOn={settings?.[key] ?? false}
                label={text(label)}
                onToggle={toggle(key)}
              />
            </View>
          ))}
        </View>
        <GenericButton
          content={t(editMode ? 'common.save' : 'common.done')}
          disabled={!settings}
          isLoading={isPosting || background.isUploading}
          onPress={save}
          style={styles.button}
          width={220}
        />
      </View>
      <ColorSettingsModal
        background={background}
        closeModal={() => setIsSheetOpen(false)}
        isVisible={isSheetOpen}
      />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, alignItems: 'center', backgroundColor: colors.gray26 },
  column: {
    gap: calcHeight(16),
    width: '100%',
    maxWidth: 560,
    paddingVertical: calcHeight(24),
    paddingHorizontal: calcWidth(16),
  },
  card: {
    paddingHorizontal: calcWidth(16),
    borderRadius: radii.card,
    backgroundColor: colors.white,
  },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: calcWidth(14),
    minHeight: calcHeight(64),
    paddingVertical: 12,
  },
  divided: { borderTopWidth: 1, borderTopColor: tones.line },
  label: {
    flex: 1,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s16,
    lineHeight: 1.35 * fontSizes.s16,
  },
  button: { alignSelf: 'center', marginTop: calcHeight(16) },
});
