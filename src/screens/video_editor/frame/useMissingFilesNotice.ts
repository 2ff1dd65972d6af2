import { createSelector } from '@reduxjs/toolkit';
import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { useSelector } from 'react-redux';
import { usedItemsSelector } from '@/data/video_editor/edits/getItemsMapFromTimelineLayers';
import { isVideoLoadingSeletor } from '@/data/video_editor/videoEditorSelectors';
import { toast } from '@/ui/toasts/toast';
import type { RootState } from '@/root/store/rootReducer';

const missingFilesSelector = createSelector(
  [usedItemsSelector, ({ cloudAssets }: RootState) => cloudAssets.cloudAssetFaults],
  (items, faults) => {
    const ids = items.flatMap(({ cloudAssetId }) => cloudAssetId ?? []);
    return new Set(ids.filter(id => Object.hasOwn(faults, id))).size;
  },
);

/** A film opens with what there is. Once it is open, the creator hears of the rest. */
export function useMissingFilesNotice() {
  const { t } = useTranslation();
  const isLoading = useSelector(isVideoLoadingSeletor);
  const count = useSelector(missingFilesSelector);
  useEffect(() => {
    if (!isLoading && count > 0) toast(t('videoEditor.missingFiles', { count }));
  }, [isLoading, count, t]);
}
