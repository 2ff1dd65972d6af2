import MessagesSquare from 'lucide-react-native/icons/messages-square';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { log } from '@/core/activity/appActivitySlice';
import { SITE_URL } from '@/core/environment/environment';
import { useToken } from '@/core/http/vesksApi';
import { chosenLanguageQuery } from '@/core/texts/preferredLanguage';
import { getVeskShareId } from '@/data/content/vesks/veskIds';
import { getCommentsNum } from '@/data/stats/counters/analyticsOverviewSlice';
import { openVeskSelector } from '@/data/stats/lists/analyticsSelectors';
import { isWeb } from '@/platform/os';
import { calcHeight } from '@/ui/scaling/scaling';
import { colors } from '@/ui/theme/theme';
import { WebViewModal } from '@/ui/web_view/WebViewModal';
import { HeaderButton } from './HeaderButton';

/** Opens the discussion of the vesk, as learners have it. */
export function CommentsButton() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { token } = useToken();
  const shareId = getVeskShareId(useSelector(openVeskSelector));
  // Made once per opening: a new address would load the page anew, under a half-written comment.
  const [url, setUrl] = useState('');

  const open = () => {
    dispatch(log({ event: 'CommentsButton.handleShowComments' }));
    // What is written now shows in the next count: all other numbers follow it.
    dispatch(getCommentsNum());
    const query = new URLSearchParams({
      token,
      rnd: String(Date.now()),
      isPreview: '1',
      keepSection: 'true',
      hideHeader: 'true',
      showSectionTitleHeader: 'true',
    });
    setUrl(`${SITE_URL}/vesks/${shareId}/discussion?${query}${chosenLanguageQuery()}`);
  };
  const close = () => {
    if (!url) return;
    dispatch(log({ event: 'CommentsButton.handleCloseComments' }));
    dispatch(getCommentsNum());
    setUrl('');
  };

  const label = t('analytics.comments.open');
  return (
    <>
      <HeaderButton
        withLabel
        label={label}
        icon={MessagesSquare}
        onPress={open}
        testID="open-discussion"
      />
      <WebViewModal
        withCloseIcon
        bottomInsetColor={colors.gray29}
        controlsPanel={!isWeb && <View style={styles.bar} />}
        isVisible={Boolean(url)}
        onClose={close}
        onModalHide={close}
        title={label}
        topInsetColor={colors.lightGray3}
        url={url}
      />
    </>
  );
}

const styles = StyleSheet.create({
  bar: { height: calcHeight(24), backgroundColor: colors.gray29 },
});
