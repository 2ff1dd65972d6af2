import { useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { isContentCreatorSelector } from '@/data/accounts/auth/authSelectors';
import { togglePanel } from '@/core/home_state/homeScreenSlice';
import {
  startPlaylistCreationFlow,
  startQuizCreationFlow,
  startVeskCreationFlow,
} from '@/flows/starters/startFlows';
import { hasVesksSelector } from '@/data/content/vesks/veskSelectors';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { colors } from '@/ui/theme/theme';
import { Tooltip, type TooltipMethods } from '@/ui/tooltip/Tooltip';
import { NewObjectButton } from './NewObjectButton';

/** What a creator can begin: a vesk, a playlist or a quiz. */
export function NewObjectPanel() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const isCreator = useSelector(isContentCreatorSelector) ?? false;
  const hasVesks = useSelector(hasVesksSelector);
  const hint = useRef<TooltipMethods>(null);
  const close = () => dispatch(togglePanel(null));

  const startVesk = () => {
    startVeskCreationFlow();
    close();
  };
  const startPlaylist = () => {
    if (!hasVesks) {
      hint.current?.show();
      return;
    }
    close();
    startPlaylistCreationFlow();
  };
  const startQuiz = () => {
    close();
    startQuizCreationFlow();
  };

  return (
    <View style={styles.panel}>
      <View style={styles.line}>
        <View style={styles.half}>
          <Tooltip methodsRef={hint} text={t('homeScreen.noVesksForPlaylist')} withGradient>
            <NewObjectButton
              color={hasVesks ? colors.lightblue6 : colors.gray19}
              disabled={!isCreator}
              isGreyed={!isCreator || !hasVesks}
              onPress={startPlaylist}
              text={t('homeScreen.newPlaylist')}
            />
          </Tooltip>
        </View>
        <View style={styles.half}>
          <NewObjectButton
            color={colors.purpleChoose}
            disabled={!isCreator}
            onPress={startQuiz}
            text={t('homeScreen.newQuiz')}
          />
        </View>
      </View>
      <NewObjectButton
        isLarge
        color={colors.primaryBlue}
        disabled={!isCreator}
        onPress={startVesk}
        text={t('homeScreen.newVesk')}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  panel: {
    flex: 1,
    justifyContent: 'center',
    gap: calcHeight(24),
    paddingHorizontal: calcWidth(35),
  },
  line: { flexDirection: 'row', gap: calcWidth(20) },
  half: { flex: 1 },
});
