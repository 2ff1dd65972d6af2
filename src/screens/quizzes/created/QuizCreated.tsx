import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { createPlaylistSelector } from '@/data/content/open_playlist/createPlaylistSelectors';
import { triggerCreatedQuizTransactionalCommunication } from '@/data/content/playlists/playlistActions';
import type { PlaylistRecord } from '@/data/content/records/playlistRecords';
import { openPreviewQuiz } from '@/flows/openers/openPreviews';
import { CoverPicture } from '@/shared/cards/card/CoverPicture';
import { WithoutCoverOverlay } from '@/shared/cards/card/WithoutCoverOverlay';
import { CreatedScreen } from '@/shared/creation/CreatedScreen';
import { NameField } from '@/shared/creation/NameField';
import { useRenaming } from '@/shared/creation/useRenaming';
import { useResetOnLeaving } from '@/shared/creation/useResetOnLeaving';
import { ShareSection } from '@/shared/share/share_section/ShareSection';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { CoverCard } from '@/ui/cover_card/CoverCard';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { fontSizes, tones, colors } from '@/ui/theme/theme';
import { LONGEST_NAME } from '../name_quiz/nameLimits';
import { isQuizHaveQuestions } from './isQuizHaveQuestions';

/** The end of a creation: the quiz can be renamed, looked at and shared. */
export function QuizCreated() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const { editedPlaylist, subject } = useSelector(createPlaylistSelector);
  const rename = useRenaming(undefined, 'rename_quiz');
  const quizId = editedPlaylist?.id;
  const hasQuestions = isQuizHaveQuestions(editedPlaylist);

  useEffect(() => {
    if (isFocused && quizId) dispatch(triggerCreatedQuizTransactionalCommunication({ quizId }));
  }, [dispatch, isFocused, quizId]);
  useResetOnLeaving();

  return (
    <CreatedScreen title={t('quizCreated.title')} backToFeed={{ tracked: { playlist_id: quizId } }}>
      <QuizCover hasQuestions={hasQuestions} />
      <NameField
        dataSet={renameQuizInputDataSet}
        label={t('createQuizStack.nameYourQuiz.headerTitle')}
        longest={LONGEST_NAME}
        onRename={rename}
        testID={renameQuizInputDataSet.cy}
        value={subject}
      />
      {quizId && (
        <ShareSection
          disabled={!hasQuestions}
          from="quiz_created"
          shareData={editedPlaylist as PlaylistRecord}
          subject={subject}
        />
      )}
      {!hasQuestions && (
        <Text style={styles.note}>{t('share.toShareAQuizItMustContainAtLeastOneQuestion')}</Text>
      )}
    </CreatedScreen>
  );
}

const renameQuizInputDataSet = { cy: 'rename-quiz-input' };

/** The cover of the quiz in work, with the way to its preview on the lower edge. */
function QuizCover({ hasQuestions }: { hasQuestions: boolean }) {
  const { t } = useTranslation();
  const { linkedCoverUrl, editedPlaylist } = useSelector(createPlaylistSelector);
  const quizId = editedPlaylist?.id;
  const logo = editedPlaylist?.organization_logo;
  return (
    <View style={styles.cover}>
      <CoverCard>
        {linkedCoverUrl || !logo ? (
          <CoverPicture uri={linkedCoverUrl} />
        ) : (
          <WithoutCoverOverlay workspaceLogoUrl={logo} />
        )}
      </CoverCard>
      <View style={styles.edge}>
        <GenericButton
          backgroundColor={colors.white}
          borderColor={hasQuestions ? colors.primaryBlue : tones.disabled}
          color={colors.primaryBlue}
          content={t('quizCreated.previewQuiz')}
          disabled={!hasQuestions}
          onPress={() => quizId && openPreviewQuiz({ quizId })}
          width={190}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  note: {
    maxWidth: 320,
    marginTop: calcHeight(6),
    color: tones.secondaryText,
    fontSize: fontSizes.s14,
    lineHeight: 1.4 * fontSizes.s14,
    textAlign: 'center',
  },
  cover: { alignItems: 'center', paddingBottom: 45 / 2 },
  edge: { position: 'absolute', bottom: 0, maxWidth: calcWidth(248) },
});
