import { useTranslation } from 'react-i18next';
import { useSelector } from 'react-redux';
import { veskNameSelector } from '@/data/content/open_vesk/createVeskSelectors';
import type { VeskRecord } from '@/data/content/records/veskRecords';
import { selectedVeskSelector } from '@/data/content/vesks/veskSelectors';
import { ShareSection } from '@/shared/share/share_section/ShareSection';
import { Button } from '@/ui/icon_button/Button';
import { calcWidth } from '@/ui/scaling/scaling';
import { colors } from '@/ui/theme/theme';

interface Props {
  disabled: boolean;
  isPreviewDisabled?: boolean;
  /** The screen's name in tracked events. */
  from: string;
  onPreview: () => void;
}

/** Shares the open vesk, or shows it as learners will see it. */
export function ShareVesk({ disabled, isPreviewDisabled = disabled, from, onPreview }: Props) {
  const { t } = useTranslation();
  const vesk = useSelector(selectedVeskSelector);
  const subject = useSelector(veskNameSelector);
  if (!vesk?.id) return null;
  return (
    <ShareSection
      disabled={disabled}
      subject={subject}
      shareData={vesk as VeskRecord}
      from={from}
      leftButtonComponent={() => (
        <Button
          isShadowed
          text={t('common.Preview')}
          border={colors.primaryBlue}
          disabled={isPreviewDisabled}
          onPress={onPreview}
          dataSet={previewButtonDataSet}
          style={{ width: calcWidth(148) }}
        />
      )}
    />
  );
}

const previewButtonDataSet = { cy: 'preview-button' };
