import { useSelector } from 'react-redux';
import { veskNameSelector } from '@/data/content/open_vesk/createVeskSelectors';
import type { VeskRecord } from '@/data/content/records/veskRecords';
import { selectedVeskSelector } from '@/data/content/vesks/veskSelectors';
import { ShareSection } from '@/shared/share/share_section/ShareSection';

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
  if (!vesk?.id) return null;
  return <ShareSection {...props} subject={subject} shareData={vesk as VeskRecord} />;
}
