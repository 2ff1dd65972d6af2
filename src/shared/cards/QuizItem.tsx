import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { navigate } from '@/core/navigation/navigate';
import { Routes } from '@/core/routes/Routes';
import { setPlaylistToEdit } from '@/data/content/open_playlist/createPlaylistSlice';
import { playlistItemSelector } from '@/data/content/playlists/playlistSelectors';
import { EPlaylistSection, type PlaylistRecord } from '@/data/content/records/playlistRecords';
import { ESectionType } from '@/data/content/records/veskRecords';
import { useUserCanEdit } from '@/data/content/vesks/useUserCanEdit';
import { openPreviewQuiz } from '@/flows/openers/openPreviews';
import { calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes } from '@/ui/theme/theme';
import { CardFrame } from './card/CardFrame';
import { playlistCounters } from './card/counters';
import { CoverLoader } from './card/CoverLoader';
import { CoverPicture } from './card/CoverPicture';
import { OwnerMark } from './card/OwnerMark';
import { WithoutCoverOverlay } from './card/WithoutCoverOverlay';
import { useChosenCover } from './card/useChosenCover';
import { SectionMarks } from './vesk_card/SectionMarks';

const selectQuizItemDataSet = { cy: 'select-quiz-item' };

interface Props {
  quizId: number;
  onAddCover?: () => void;
  /** Position in its list, from 0. */
  index: number;
}

const introMark = [{ type: ESectionType.INTRO }];

/** The card of a quiz; nothing until its record is there. */
export const QuizItem = memo(function QuizItem({ quizId, ...props }: Props) {
  const quiz = useSelector(playlistItemSelector(quizId));
  return quiz ? <QuizCard quiz={quiz} {...props} /> : null;
});

function QuizCard({ quiz, onAddCover, index }: Omit<Props, 'quizId'> & { quiz: PlaylistRecord }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const canEdit = useUserCanEdit(quiz);
  const { isSaving: isSavingCover } = useChosenCover('playlist', quiz.id);

  const shareOf = (section: EPlaylistSection) =>
    quiz.vesk_shares?.find(({ playlist_section }) => playlist_section === section);
  const intro = shareOf(EPlaylistSection.INTRO);
  const cover = quiz.linked_cover_url || intro?.cover_url;
  const isWithoutCover = !cover && onAddCover !== undefined;
  // The logo's white ground leaves nothing of what the cover says.
  const isHidden = isWithoutCover && !!quiz.organization_logo;

  /** A quiz without questions has nothing to preview: who may goes on with making it. */
  function open() {
    if (shareOf(EPlaylistSection.BODY) || !canEdit) {
      openPreviewQuiz({ quizId: quiz.id });
      return;
    }
    dispatch(setPlaylistToEdit({ playlist: quiz }));
    dispatch(trackEvent({ event: 'edit', props: { quiz_id: quiz.id } }));
    const { StackName, EditQuiz } = Routes.EditQuizStack;
    navigate(StackName, { screen: EditQuiz });
  }

  return (
    <CardFrame
      name={quiz.subject}
      state={t('common.quiz')}
      counters={playlistCounters(t, quiz)}
      dataSet={selectQuizItemDataSet}
      index={index}
      onPress={open}
      cover={!isHidden && <CoverPicture uri={cover} />}
      over={
        <>
          {intro && !isHidden && <SectionMarks sections={introMark} onPicture={!isWithoutCover} />}
          {isWithoutCover && (
            <WithoutCoverOverlay
              workspaceLogoUrl={quiz.organization_logo}
              onAddCover={canEdit ? onAddCover : undefined}
            />
          )}
          <QuizLabel />
          <OwnerMark ownerId={quiz.creator} name={quiz.creator_name} />
          {isSavingCover && <CoverLoader />}
        </>
      }
    />
  );
}

function QuizLabel() {
  const { t } = useTranslation();
  return (
    <View style={styles.pill}>
      <Text style={styles.text}>{t('common.quiz')}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    position: 'absolute',
    top: calcWidth(8),
    start: calcWidth(8),
    paddingVertical: calcWidth(4),
    paddingHorizontal: calcWidth(8),
    borderRadius: 15,
    backgroundColor: colors.purpleChoose,
    pointerEvents: 'none',
  },
  text: {
    color: colors.white,
    fontFamily: fontFamilies.OpenSansHebrew,
    fontSize: fontSizes.s12,
    fontWeight: 'bold',
  },
});
