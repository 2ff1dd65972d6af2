import Menu from 'lucide-react-native/icons/menu';
import { useEffect, useRef, type RefObject } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useSelector, useDispatch } from 'react-redux';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { homeTabsActiveTabSelector } from '@/core/home_state/homeScreenSlice';
import { inBrowser, isWeb } from '@/platform/os';
import { getGridInset } from '@/shared/cards/grid/gridLayout';
import { SearchIcon } from '@/shared/media/SearchIcon';
import { SearchPanel } from '@/shared/media/SearchPanel';
import { toggleSideMenu } from '@/shared/side_menu/sideMenu';
import { useHasColumn } from '@/shared/side_menu/useHasColumn';
import { RoundButton } from '@/ui/buttons/RoundButton';
import { Header } from '@/ui/headers/Header';
import { RefreshButton } from '@/ui/refresh/RefreshButton';
import { calcWidth } from '@/ui/scaling/scaling';
import { useContentWidth } from '@/ui/scaling/useContentWidth';
import { useIsWideWindow } from '@/ui/scaling/useIsWideWindow';
import { circle, colors } from '@/ui/theme/theme';
import { useReload } from '../useReload';
import { HomeTitle } from './HomeTitle';
import type { HomeSearch } from './useHomeSearch';

const renderMenuButton = () => <DrawerButton />;
const renderTitle = () => <HomeTitle />;

/** Side menu, title and search; the open search takes the title's place. */
export function HomeHeader({ search }: { search: HomeSearch }) {
  // On the web it ends where the cards do.
  const inset = getGridInset(useContentWidth());
  const button = useFocusAfter(search.isOpen);
  const reload = useReload(useSelector(homeTabsActiveTabSelector));
  const renderSearch = () => (
    <SearchPanel
      autoFocus
      isSearchOpen
      isSearching={search.isSearching}
      onChangeText={search.edit}
      onClosePanel={search.close}
      value={search.text}
    />
  );
  const renderTools = () => (
    <View style={styles.tools}>
      {isWeb && <RefreshButton onPress={reload} />}
      <SearchButton ref={button} text={search.text} onPress={search.open} />
    </View>
  );
  // A wide window has it where its button was. Elsewhere only the title's place gives way to long words.
  const isWide = useIsWideWindow();
  const [title, end] = !search.isOpen
    ? [renderTitle, renderTools]
    : isWide
      ? [undefined, renderSearch]
      : [renderSearch, undefined];
  return (
    <Header
      headerLeft={renderMenuButton}
      headerRight={end}
      style={isWeb && { paddingHorizontal: inset }}
      title={title}
    />
  );
}

/** The button that takes the place of the closed field also takes its focus. */
function useFocusAfter(isOpen: boolean) {
  const button = useRef<View>(null);
  const wasOpen = useRef(isOpen);
  useEffect(() => {
    const isClosed = wasOpen.current && !isOpen;
    wasOpen.current = isOpen;
    // Whoever closed it by pressing something else stays there.
    if (isClosed && inBrowser && document.activeElement === document.body) button.current?.focus();
  }, [isOpen]);
  return button;
}

interface ButtonProps {
  ref: RefObject<View | null>;
  text: string;
  onPress: () => void;
}

/** A text that is still searched for leaves a mark: the list would seem incomplete otherwise. */
function SearchButton({ ref, text, onPress }: ButtonProps) {
  const { t } = useTranslation();
  const label = text ? t('homeScreen.searchedFor', { text }) : t('common.Search');
  return (
    <RoundButton ref={ref} label={label} onPress={onPress}>
      <SearchIcon color={colors.primaryBlue} width={calcWidth(38)} height={calcWidth(38)} />
      {text !== '' && <View style={styles.mark} />}
    </RoundButton>
  );
}

/** Opens the side menu, unless that is always there. */
function DrawerButton() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const hasColumn = useHasColumn();

  const press = () => {
    if (!isWeb) dispatch(trackEvent({ event: 'opening_side_menu' }));
    toggleSideMenu();
  };

  if (hasColumn) return <View style={styles.space} />;
  return (
    <RoundButton label={t('homeScreen.menu')} onPress={press}>
      <Menu size={calcWidth(22)} color={colors.primaryBlue} />
    </RoundButton>
  );
}

const styles = StyleSheet.create({
  tools: { flexDirection: 'row', gap: 10 },
  mark: {
    position: 'absolute',
    top: 0,
    end: 0,
    ...circle(12),
    borderWidth: 2,
    borderColor: colors.white,
    backgroundColor: colors.orangeChoose,
  },
  space: { width: calcWidth(40), height: calcWidth(40) },
});
