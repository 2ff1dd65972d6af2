import { useIsFocused } from '@react-navigation/native';
import type { StackNavigationProp } from '@react-navigation/stack';
import Search from 'lucide-react-native/icons/search';
import { useCallback, useEffect, useLayoutEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { Routes } from '@/core/routes/Routes';
import { supportChat } from '@/core/tracking/supportChat';
import {
  createPlaylistSelector,
  selectedVesksSelector,
} from '@/data/content/open_playlist/createPlaylistSelectors';
import {
  selectVesk,
  updateSelectedVesks,
  type SelectedVeskEntry,
} from '@/data/content/open_playlist/createPlaylistSlice';
import type { VeskRecord } from '@/data/content/records/veskRecords';
import { searchStrSelector, isLoadingSelector } from '@/data/content/vesks_feed/vesksFeedSelectors';
import { loadNextPage, setSearchStr } from '@/data/content/vesks_feed/vesksFeedSlice';
import { FeedGridList } from '@/shared/cards/grid/FeedGridList';
import { VeskItem, type VeskPress } from '@/shared/cards/vesk_card/VeskItem';
import { SearchPanel } from '@/shared/media/SearchPanel';
import { ChipButton } from '@/ui/buttons/ChipButton';
import { RoundButton } from '@/ui/buttons/RoundButton';
import { LinkButton } from '@/ui/buttons/LinkButton';
import { calcWidth } from '@/ui/scaling/scaling';
import { colors, fontSizes } from '@/ui/theme/theme';
import type { RootState } from '@/root/store/rootReducer';
import { BottomController } from './BottomController';
import { useVeskList } from './useVeskList';
import { VeskCount } from './VeskCount';

const continueFromSelectVesksDataSet = { cy: 'continue-from-add-vesks' };

interface Props {
  navigation: StackNavigationProp<Record<string, object | undefined>>;
}

const page = { page_title: 'AddVesksToPlaylist' };
const keyOf = (veskId: number) => String(veskId);

/** Has a creator choose the vesks of a playlist. The order of choosing is its first order. */
export function AddVesks({ navigation }: Props) {
  const { t } = useTranslation();
  const store = useStore<RootState>();
  const isSearch = useSelector(searchStrSelector) !== '';
  const list = useVeskList();
  useSearchHeader(navigation);
  useEffect(() => {
    void supportChat.updateUser({ customAttributes: { app_visited_playlist_create: true } });
  }, []);

  const choose = useCallback(
    ({ vesk }: VeskPress) => {
      const playlist_id = createPlaylistSelector(store.getState()).editedPlaylist?.id;
      const props = { playlist_id, vesk_id: vesk.id };
      store.dispatch(trackEvent({ event: 'playlist_select_vesk', props }));
      store.dispatch(selectVesk(toSelectedVesk(vesk)));
    },
    [store],
  );
  const renderItem = useCallback(
    ({ item, index }: { item: number; index: number }) => (
      <VeskItem
        isSmall
        withVeskInPlaylistSelectedOverlay
        index={index}
        onPress={choose}
        veskId={item}
      />
    ),
    [choose],
  );

  return (
    <View style={styles.screen}>
      {/* Under the list, but reached before all of its cards. */}
      <Choice navigation={navigation} />
      <View style={styles.list}>
        <FeedGridList
          {...list}
          isSmall
          emptyListText={isSearch ? undefined : t('createPlaylistStack.addVesksToPlaylist.none')}
          keyExtractor={keyOf}
          renderItem={renderItem}
        />
      </View>
    </View>
  );
}

/** The title gives way to the search. */
function useSearchHeader(navigation: Props['navigation']) {
  const { t } = useTranslation();
  const isFocused = useIsFocused();
  // Words left from an earlier visit still filter the list: they have to be seen.
  const [isSearchOpen, setIsSearchOpen] = useState(Boolean(useSelector(searchStrSelector)));

  useLayoutEffect(() => {
    if (!isFocused) return;
    navigation.setOptions({
      headerTitle: isSearchOpen ? '' : t('createPlaylistStack.addVesksToPlaylist.headerTitle'),
      headerRight: () =>
        isSearchOpen ? (
          <VeskSearch onClose={() => setIsSearchOpen(false)} />
        ) : (
          <RoundButton label={t('common.Search')} onPress={() => setIsSearchOpen(true)}>
            <Search color={colors.primaryBlue} size={calcWidth(20)} />
          </RoundButton>
        ),
    });
  }, [navigation, isFocused, isSearchOpen, t]);
}

function Choice({ navigation }: Props) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { length: count } = useSelector(selectedVesksSelector);
  const isEditing = useSelector((state: RootState) => createPlaylistSelector(state).editMode);

  const goOn = () => {
    if (!navigation.isFocused()) return;
    const event = isEditing ? 'select_vesks_save' : 'select_vesks_continue';
    dispatch(trackEvent({ event, props: page }));
    const { OrganizePlaylist } = Routes.CreatePlaylistStack;
    // An empty playlist has come straight here.
    if (isEditing) navigation.popTo(OrganizePlaylist);
    else navigation.navigate(OrganizePlaylist);
  };
  const clear = () => {
    dispatch(trackEvent({ event: 'clear_all' }));
    dispatch(updateSelectedVesks([]));
  };

  return (
    <BottomController>
      <View style={styles.chosen}>
        <VeskCount count={count} />
        {count > 0 && (
          <LinkButton
            fontSize={fontSizes.s15}
            label={t('createPlaylistStack.addVesksToPlaylist.clear')}
            onPress={clear}
          />
        )}
      </View>
      <ChipButton
        content={t(isEditing ? 'common.Save' : 'common.Continue')}
        dataSet={continueFromSelectVesksDataSet}
        disabled={count === 0}
        onPress={goOn}
      />
    </BottomController>
  );
}

/** What a playlist in work keeps of a vesk. */
const toSelectedVesk = ({
  id,
  vesk_preview,
  cover_url,
  linked_cover_url,
  subject,
  watched,
  participants,
  comments,
  branding,
}: VeskRecord): SelectedVeskEntry => ({
  id,
  vesk_preview,
  cover_url,
  linked_cover_url,
  subject,
  watched,
  participants,
  comments,
  branding,
});

/** The open search in the header. */
function VeskSearch({ onClose }: { onClose: () => void }) {
  const dispatch = useDispatch();
  const text = useSelector(searchStrSelector);
  const isSearching = useSelector(isLoadingSelector);

  const search = (next: string) => {
    dispatch(setSearchStr(next));
    dispatch(loadNextPage({ reset: true, debounce: true }));
  };
  const cancel = () => {
    dispatch(setSearchStr(''));
    dispatch(loadNextPage({ reset: true }));
    onClose();
  };

  return (
    <SearchPanel
      autoFocus
      isSearchOpen
      isSearching={isSearching}
      onChangeText={search}
      onClosePanel={cancel}
      value={text}
    />
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, flexDirection: 'column-reverse', backgroundColor: colors.white },
  list: { flex: 1 },
  chosen: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: calcWidth(12) },
});
