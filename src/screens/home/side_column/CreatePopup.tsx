import { useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSelector } from 'react-redux';
import { getIsRtl } from '@/core/texts/i18n';
import { hasVesksSelector } from '@/data/content/vesks/veskSelectors';
import {
  startPlaylistCreationFlow,
  startQuizCreationFlow,
  startVeskCreationFlow,
} from '@/flows/starters/startFlows';
import { closeSideMenu } from '@/shared/side_menu/sideMenu';
import { Modal } from '@/ui/modal/Modal';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, tones } from '@/ui/theme/theme';
import { Tooltip, type TooltipMethods } from '@/ui/tooltip/Tooltip';
import { NewObjectButton } from '../panels/NewObjectButton';

const newVeskDataSet = { 'intercom-target': 'new-vesk', cy: 'drawer-content-create-vesk-btn' };
const dataSetNewPlaylist = {
  'intercom-target': 'new-playlist',
  cy: 'drawer-content-create-playlist-btn',
};
const newQuizDataSet = { 'intercom-target': 'new-quiz', cy: 'drawer-content-create-quiz-btn' };

/** The create button's place in the window. */
export interface Anchor {
  x: number;
  y: number;
  width: number;
}

interface Props {
  isVisible: boolean;
  anchor: Anchor;
  /** Tells those who are in the middle of something what becomes of it. */
  withHint: boolean;
  onClose: () => void;
}

/** What a creator can begin, beside the column's create button. */
export function CreatePopup({ isVisible, anchor, withHint, onClose }: Props) {
  const { t } = useTranslation();
  const window = useWindowDimensions();
  const hasVesks = useSelector(hasVesksSelector);
  const hint = useRef<TooltipMethods>(null);

  const start = (flow: () => void) => () => {
    // The second click of a double one finds the popup on its way out.
    if (!isVisible) return;
    flow();
    onClose();
    closeSideMenu();
  };
  const fromStart = getIsRtl() ? window.width - anchor.x - anchor.width : anchor.x;
  const place = {
    marginStart: Math.max(0, fromStart),
    marginTop: Math.max(0, Math.min(anchor.y - RISE, window.height - HEIGHT)),
  };

  return (
    <Modal
      isVisible={isVisible}
      accessibilityLabel={t('drawerNavigator.create')}
      animationIn="fadeIn"
      onBackdropPress={onClose}
      style={styles.screen}
    >
      <View pointerEvents="box-none" style={[styles.line, place]}>
        <View style={styles.panel}>
          <NewObjectButton
            color={colors.primaryBlue}
            dataSet={newVeskDataSet}
            onPress={start(startVeskCreationFlow)}
            text={t('homeScreen.newVesk')}
          />
          <Tooltip methodsRef={hint} text={t('homeScreen.noVesksForPlaylist')} withGradient>
            <NewObjectButton
              color={hasVesks ? colors.lightblue6 : tones.secondaryText}
              dataSet={dataSetNewPlaylist}
              isGreyed={!hasVesks}
              onPress={hasVesks ? start(startPlaylistCreationFlow) : () => hint.current?.show()}
              text={t('homeScreen.newPlaylist')}
            />
          </Tooltip>
          <NewObjectButton
            color={colors.purpleChoose}
            dataSet={newQuizDataSet}
            onPress={start(startQuizCreationFlow)}
            text={t('homeScreen.newQuiz')}
          />
        </View>
        {withHint && <Text style={styles.hint}>{t('drawerNavigator.createModalDescription')}</Text>}
      </View>
    </Modal>
  );
}

const RISE = 100;
/** Of the panel, with some air below it. */
const HEIGHT = 240;

const styles = StyleSheet.create({
  screen: { justifyContent: 'flex-start' },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 30 },
  panel: {
    gap: 16,
    width: 300,
    maxWidth: '100%',
    padding: 20,
    borderRadius: 16,
    backgroundColor: colors.white,
  },
  hint: {
    width: 240,
    color: colors.white,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s18,
    lineHeight: 1.4 * fontSizes.s18,
    textShadow: `0 1px 6px ${colors.transparentBlack2}`,
  } as object,
});
