import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { EShareMode } from '@/data/content/records/shareMode';
import { Header } from '@/ui/headers/Header';
import { Modal } from '@/ui/modal/Modal';
import { useMenuPlace } from '@/ui/modal/useMenuPlace';
import { calcWidth } from '@/ui/scaling/scaling';
import { colors } from '@/ui/theme/theme';
import { ShareDialogs } from '../share_actions/ShareDialogs';
import { SharePanelFullScreenViewSettings } from '../share_modes/SharePanelFullScreenViewSettings';
import { SharePanelInfoModal } from '../share_modes/SharePanelInfoModal';
import { SharePanelViewSettings } from '../share_modes/SharePanelViewSettings';
import { SharePanelBaseShare } from './SharePanelBaseShare';
import { SharePanelHeader } from './SharePanelHeader';
import { SharePanelModal } from './SharePanelModal';
import { EShareItemType, ESharePanelViewMode } from '@/data/sharing/sharePanelRecords';
import { useSharePanel } from './useSharePanel';

/** The one panel by which vesks, playlists and quizzes are shared. `showSharePanel` opens it. */
export const SharePanel = memo(function SharePanel() {
  const { t } = useTranslation();
  const panel = useSharePanel();
  const { data, itemType, mayEdit, share, isListOpen, setIsListOpen } = panel;
  const container = { isVisible: panel.isVisible, onModalHide: panel.onModalHide };
  const info = <SharePanelInfoModal isVisible={panel.isInfoOpen} onClose={panel.closeInfo} />;

  const isPage = panel.viewMode === ESharePanelViewMode.FULLSCREEN;
  const menu = useMenuPlace(isPage && panel.isVisible, 440);

  if (isPage) {
    return (
      <>
        <Modal
          {...container}
          isFullScreen={!menu}
          accessibilityLabel={t('share.fullscreenTitle')}
          onBackdropPress={panel.hide}
          {...menu?.modal}
        >
          <View style={menu?.style ?? styles.page}>
            <Header
              title={t('share.fullscreenTitle')}
              onBackButtonPress={panel.hide}
              style={styles.header}
            />
            {data && <SharePanelFullScreenViewSettings {...panel.list} />}
          </View>
        </Modal>
        {info}
      </>
    );
  }

  return (
    <>
      <SharePanelModal
        {...container}
        label={`${t('common.share')}: ${data?.subject || t('feedCards.untitled')}`}
        onClose={panel.hide}
        onSwipeDown={() => (isListOpen ? setIsListOpen(false) : panel.hide())}
        onSwipeUp={() => mayEdit && setIsListOpen(true)}
      >
        {data && (
          <>
            <SharePanelHeader
              data={data}
              shareModeTitle={share.shareModeTitle}
              shareModeDescription={share.shareModeDescription}
              hasChangeBtn={mayEdit}
              isSettingsVisible={isListOpen}
              onChangeViewSettings={() => setIsListOpen(!isListOpen)}
            />
            <SharePanelBaseShare
              disabled={panel.sharingMode === EShareMode.NO_ONE}
              content={t(itemType === EShareItemType.VESK ? 'common.shareVesk' : 'common.Share')}
              shareLinkParams={share.shareLinkParams}
              onShare={share.handleShareItem}
              onTeamShare={share.hasTeamsShare ? share.handleOpenTeamsModal : undefined}
            />
            <SharePanelViewSettings isVisible={isListOpen} {...panel.list} />
          </>
        )}
      </SharePanelModal>
      {info}
      <ShareDialogs item={data} share={share} />
    </>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  header: { alignSelf: 'center', width: '100%', maxWidth: calcWidth(370) },
});
