import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { openPreviewQuiz } from '@/flows/openers/openPreviews';
import { createPlaylistSelector } from '@/data/content/open_playlist/createPlaylistSelectors';
import { CoverPicture } from '@/shared/cards/card/CoverPicture';
import { WithoutCoverOverlay } from '@/shared/cards/card/WithoutCoverOverlay';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { CoverCard } from '@/ui/cover_card/CoverCard';
import { calcWidth } from '@/ui/scaling/scaling';
import { colors, tones } from '@/ui/theme/theme';

/** The cover of the quiz in work, with the way to its preview on the lower edge. */
export function QuizCover({ hasQuestions }: { hasQuestions: boolean }) {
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
  cover: { alignItems: 'center', paddingBottom: 45 / 2 },
  edge: { position: 'absolute', bottom: 0, maxWidth: calcWidth(248) },
});
