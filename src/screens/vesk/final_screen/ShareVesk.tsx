import { useCallback } from 'react';
import { useSelector, useStore } from 'react-redux';
import { veskNameSelector } from '@/data/content/open_vesk/createVeskSelectors';
import type { VeskRecord } from '@/data/content/records/veskRecords';
import { selectedVeskSelector } from '@/data/content/vesks/veskSelectors';
import type { RootState } from '@/root/store/rootReducer';
import { ShareSection } from '@/shared/share/share_section/ShareSection';
import { saveFirst } from './saveFirst';

interface Props {
  disabled: boolean;
  isPreviewDisabled?: boolean;
  /** The screen's name in tracked events. */
  from: string;
  onPreview: () => void;
}

/** Shares the open vesk, or shows it as learners will see it. */
export function ShareVesk(props: Props) {
  const vesk = useSelector(selectedVeskSelector);
  const subject = useSelector(veskNameSelector);
  const store = useStore<RootState>();
  const prepare = useCallback((goOn: () => void) => void saveFirst(store, goOn), [store]);
  if (!vesk?.id) return null;
  const shareData = vesk as VeskRecord;
  return <ShareSection {...props} subject={subject} shareData={shareData} prepare={prepare} />;
}
