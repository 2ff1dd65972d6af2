import KeyRound from 'lucide-react-native/icons/key-round';
import { memo, type ComponentProps } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View, ScrollView } from 'react-native';
import { EShareMode } from '@/data/content/records/shareMode';
import { EShareItemType, ESharePanelViewMode } from '@/data/sharing/sharePanelRecords';
import { DialogCard } from '@/ui/dialogs/DialogCard';
import { Header } from '@/ui/headers/Header';
import { Modal } from '@/ui/modal/Modal';
import { useMenuPlace } from '@/ui/modal/useMenuPlace';
import { calcWidth, calcHeight } from '@/ui/scaling/scaling';
import { useIsWideWindow } from '@/ui/scaling/useIsWideWindow';
import { Sheet } from '@/ui/sheet/Sheet';
import { colors, circle } from '@/ui/theme/theme';
import { ShareModeList, type ShareModeListProps } from '../share_modes/ShareModeList';
import { SharePanelViewSettings } from '../share_modes/SharePanelViewSettings';
import { SharePanelBaseShare } from './SharePanelBaseShare';
import { SharePanelHeader } from './SharePanelHeader';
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
      {share.dialogs}
    </>
  );
});

/** The share modes as cards on a page of their own. */
const SharePanelFullScreenViewSettings = (props: ShareModeListProps) => (
  <ScrollView contentContainerStyle={styles.modes}>
    <ShareModeList isCard {...props} />
  </ScrollView>
);

/** The sheet of the share panel; on a wide window a small one at the share button. */
function SharePanelModal({ children, ...sheet }: ComponentProps<typeof Sheet>) {
  const isMenu = useIsWideWindow();
  return (
    <Sheet menuWidth={440} {...sheet}>
      <ScrollView
        style={styles.scroll}
        contentContainerStyle={[styles.content, isMenu && styles.inMenu]}
      >
        {children}
      </ScrollView>
    </Sheet>
  );
}

/** Says what the access code does. The panel under it comes back when it closes. */
function SharePanelInfoModal(props: { isVisible: boolean; onClose: () => void }) {
  const { t } = useTranslation();
  return (
    <DialogCard
      {...props}
      onBackdropPress={props.onClose}
      topIcon={
        <View style={styles.badge}>
          <KeyRound size={calcWidth(28)} color={colors.primaryBlue} />
        </View>
      }
      title={t('share.requireAnAccessCode')}
      description={t('share.requireAnAccessCodeInfo')}
    >
      <View style={styles.foot} />
    </DialogCard>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  header: { alignSelf: 'center', width: '100%', maxWidth: calcWidth(370) },
  modes: {
    alignItems: 'center',
    paddingHorizontal: calcWidth(16),
    paddingVertical: calcHeight(24),
  },
  scroll: { flexGrow: 0, flexShrink: 1 },
  content: {
    alignSelf: 'center',
    width: '100%',
    maxWidth: calcWidth(600),
    gap: calcHeight(20),
    paddingHorizontal: calcWidth(20),
    paddingTop: calcHeight(8),
    paddingBottom: calcHeight(28),
  },
  // The closed list of share modes leaves its gap at the end.
  inMenu: { paddingTop: 20, paddingBottom: 4 },
  badge: { ...circle(calcWidth(64)), backgroundColor: colors.lightBlue },
  foot: { height: calcHeight(32) },
});
