import { useState } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { organizationCodeSelector } from '@/data/accounts/organizations/organizationSelectors';
import type { EShareMode } from '@/data/content/records/shareMode';
import { useUserCanEdit } from '@/data/content/vesks/useUserCanEdit';
import { useShare } from '../share_actions/useShare';
import { EShareItemType } from '@/data/sharing/sharePanelRecords';
import {
  changePlaylistShareMode,
  changeVeskShareMode,
  clearSharePanelState,
  hideSharePanel,
  shareDataSelector,
  shareItemTypeSelector,
  sharePanelCallbackTypeSelector,
  sharePanelFromSelector,
  sharePanelModeSelector,
  sharePanelSetIsHiding,
  sharePanelVisibleSelector,
  shareViewModeSelector,
} from '@/data/sharing/sharePanelSlice';
import type { RootState } from '@/root/store/rootReducer';

export function useSharePanel() {
  const dispatch = useDispatch();
  const store = useStore<RootState>();
  const isVisible = useSelector(sharePanelVisibleSelector);
  const data = useSelector(shareDataSelector);
  const itemType = useSelector(shareItemTypeSelector);
  const viewMode = useSelector(shareViewModeSelector);
  const callbackType = useSelector(sharePanelCallbackTypeSelector);
  const from = useSelector(sharePanelFromSelector);
  const sharingMode = useSelector(sharePanelModeSelector);
  const accessCode = useSelector(organizationCodeSelector)?.[0]?.code;
  const mayEdit = useUserCanEdit(data);
  const share = useShare({
    shareData: data,
    shareMode: sharingMode,
    from,
  });

  const [isListOpen, setIsListOpen] = useState(false);
  const [isFormOpen, setIsFormOpen] = useState(false);
  const [isInfoOpen, setIsInfoOpen] = useState(false);

  const onChangeOption = (mode: EShareMode) => {
    if (!data || mode === sharingMode) return;
    const change = itemType === EShareItemType.VESK ? changeVeskShareMode : changePlaylistShareMode;
    dispatch(change({ itemId: data.id, from, callbackType, body: { sharing_mode: mode } }));
  };

  /** Also called when a newer dialog covers the panel, which then comes back with its item. */
  const onModalHide = () => {
    if (sharePanelVisibleSelector(store.getState())) return;
    setIsListOpen(false);
    setIsFormOpen(false);
    if (!share.isAwaitingOpenTeams) dispatch(clearSharePanelState());
    dispatch(sharePanelSetIsHiding(false));
  };

  return {
    isVisible,
    data,
    itemType,
    viewMode,
    sharingMode,
    mayEdit,
    share,
    isListOpen,
    setIsListOpen,
    isInfoOpen,
    closeInfo: () => setIsInfoOpen(false),
    hide: () => dispatch(hideSharePanel()),
    onModalHide,
    list: {
      sharingMode,
      accessCode,
      onChangeOption,
      isFormOpen,
      onToggleForm: () => setIsFormOpen(!isFormOpen),
      onAskAboutCode: () => setIsInfoOpen(true),
    },
  };
}
