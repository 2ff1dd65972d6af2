import X from 'lucide-react-native/icons/x';
import { useEffect, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useDispatch, useStore } from 'react-redux';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { homeTabsActiveTabSelector, Tabs } from '@/core/home_state/homeScreenSlice';
import { isWeb } from '@/platform/os';
import { SparklesIcon } from '@/ui/ai_sign/SparklesIcon';
import { Touchable } from '@/ui/buttons/Touchable';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Input, type InputRef } from '@/ui/text/Input';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes } from '@/ui/theme/theme';
import { Transition } from '@/ui/widgets/Transition';
import type { RootState } from '@/root/store/rootReducer';

interface Props {
  isSearchOpen: boolean;
  value: string;
  onChangeText: (text: string) => void;
  isSearching: boolean;
  /** Called with true when the closed pill is pressed. */
  setIsSearchOpen?: (isOpen: boolean) => void;
  /** With it a cancel button follows the pill. */
  onClosePanel?: () => void;
  /** The open pill gives way where there is less room. */
  expandedPanelWidth?: number;
  hasAISuggestion?: boolean;
  autoFocus?: boolean;
}

/** The app's search field. The owner keeps the text and does the searching. */
export function SearchPanel({
  isSearchOpen,
  value,
  onChangeText,
  isSearching,
  setIsSearchOpen,
  onClosePanel,
  expandedPanelWidth = calcWidth(isWeb ? 263 : 240),
  hasAISuggestion = false,
  autoFocus = false,
}: Props) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const store = useStore<RootState>();
  const input = useRef<InputRef>(null);
  const [isEdited, setIsEdited] = useState(false);

  useEffect(() => {
    if (isSearchOpen && autoFocus) input.current?.focus();
  }, [isSearchOpen, autoFocus]);

  const edit = (text: string) => {
    setIsEdited(true);
    onChangeText(text);
  };
  const clear = () => {
    const isFeed = homeTabsActiveTabSelector(store.getState()) === Tabs.FEED;
    const props = { search_category: isFeed ? 'feed' : 'explore' };
    dispatch(trackEvent({ event: 'search_clear', props }));
    edit('');
    input.current?.focus();
  };

  return (
    <View accessibilityRole="search" style={styles.panel}>
      <Transition
        states={[{ width: COLLAPSED_WIDTH }, { width: expandedPanelWidth }]}
        state={isSearchOpen ? 1 : 0}
        style={styles.pill}
      >
        {isSearchOpen ? (
          <>
            {hasAISuggestion && !isEdited && <SparklesIcon />}
            <Input
              ref={input}
              accessibilityLabel={t('common.Search')}
              placeholder={t('common.Search')}
              placeholderTextColor={colors.lightGray8}
              value={value}
              onChangeText={edit}
              onKeyPress={({ nativeEvent }) => {
                if (nativeEvent.key === 'Escape') onClosePanel?.();
              }}
              autoCorrect={false}
              enterKeyHint="search"
              style={styles.input}
            />
            {value !== '' && (
              <Touchable
                accessibilityLabel={t('common.clearSearch')}
                disabled={isSearching}
                onPress={clear}
                style={styles.clear}
              >
                {isSearching ? (
                  <ActivityIndicator size="small" color={colors.primaryBlue} />
                ) : (
                  <X size={calcWidth(16)} color={colors.primaryBlue} />
                )}
              </Touchable>
            )}
          </>
        ) : (
          <Touchable
            accessibilityLabel={t('common.Search')}
            onPress={() => setIsSearchOpen?.(true)}
            style={StyleSheet.absoluteFill}
          />
        )}
      </Transition>
      {onClosePanel && (
        <Touchable hitSlop={10} onPress={onClosePanel}>
          <Text numberOfLines={1} style={styles.cancel}>
            {t('common.cancel')}
          </Text>
        </Touchable>
      )}
    </View>
  );
}

const COLLAPSED_WIDTH = calcWidth(isWeb ? 263 : 44);
const HEIGHT = isWeb ? 40 : calcHeight(50);

const styles = StyleSheet.create({
  panel: {
    flexDirection: 'row',
    alignItems: 'center',
    flexShrink: 1,
    gap: calcWidth(15),
    maxWidth: '100%',
  },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    flexShrink: 1,
    height: HEIGHT,
    paddingStart: calcWidth(14),
    borderWidth: 1,
    borderColor: colors.primaryBlue,
    borderRadius: HEIGHT / 2,
    backgroundColor: colors.white,
    overflow: 'hidden',
  },
  input: {
    flex: 1,
    minWidth: 0,
    height: '100%',
    paddingHorizontal: calcWidth(5),
    fontFamily: fontFamilies.Arimo,
    fontSize: fontSizes.s16,
  },
  clear: {
    width: calcWidth(40),
    height: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    outlineOffset: -4,
    borderRadius: HEIGHT / 2,
  },
  cancel: { color: colors.primaryBlue, fontSize: fontSizes.s16 },
});
