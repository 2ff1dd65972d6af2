import { useMemo, type ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { veskIntroHelpersConfigSelector } from '@/core/activity/appActivitySelectors';
import { useIsVideoElsewhere, useLostVideo } from '@/data/intro_pipeline/uploads/lostUploads';
import { Touchable } from '@/ui/buttons/Touchable';
import { calcHeight } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { fontSizes, tones } from '@/ui/theme/theme';
import { HelpersPanel } from '@/shared/helpers_panel/HelpersPanel';
import { TellYourStoryElementsPanelHeader } from '@/shared/helpers_panel/TellYourStoryElementsPanelHeader';
import { introStepStyles } from './introStepStyles';

interface Props {
  isQuiz?: boolean;
  /** The cards. */
  sources: ReactNode;
  withTemplates: boolean;
  /** Without it there is nothing to skip to. */
  onSkip?: () => void;
}

/** The step without an intro: where shall it come from? */
export function SourceLayout({ isQuiz, sources, withTemplates, onSkip }: Props) {
  const { t } = useTranslation();
  const isUploadLost = useLostVideo() !== undefined;
  const isOnItsWay = useIsVideoElsewhere();
  const helpers = useSelector(veskIntroHelpersConfigSelector);
  const config = useMemo(() => {
    if (!helpers || withTemplates) return helpers;
    return { ...helpers, sections: helpers.sections.filter(({ id }) => id !== 'templates') };
  }, [helpers, withTemplates]);

  return (
    <View style={styles.screen}>
      <ScrollView bounces={false} contentContainerStyle={[introStepStyles.content, styles.content]}>
        <Text accessibilityRole="header" style={introStepStyles.title}>
          {t(isQuiz ? 'tellYourStory.quizTitle' : 'tellYourStory.title')}
        </Text>
        {isUploadLost && (
          <Text role="alert" style={styles.lost}>
            {t('tellYourStory.uploadLost')}
          </Text>
        )}
        {isOnItsWay && (
          <Text role="status" style={styles.onItsWay}>
            {t('createQuizStack.uploadingVideoInProgress')}
          </Text>
        )}
        {sources}
        {onSkip && (
          <Touchable onPress={onSkip} style={introStepStyles.link}>
            <Text style={styles.skipLabel}>{t('tellYourStory.skip')}</Text>
          </Touchable>
        )}
      </ScrollView>
      <HelpersPanel
        config={config}
        renderCustomHeader={({ isOpen }) => (
          <TellYourStoryElementsPanelHeader
            isOpen={isOpen}
            title={t('helpers.veskIntro.panelTitle')}
          />
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: {
    justifyContent: 'flex-start',
    // As in the steps after this one.
    paddingTop: calcHeight(40),
    paddingBottom: calcHeight(16),
  },
  onItsWay: { color: tones.secondaryText, fontSize: fontSizes.s15, textAlign: 'center' },
  lost: { color: tones.danger, fontSize: fontSizes.s15, textAlign: 'center' },
  skipLabel: { color: tones.secondaryText, fontSize: fontSizes.s15, textAlign: 'center' },
});
