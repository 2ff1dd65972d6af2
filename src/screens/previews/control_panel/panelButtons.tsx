import Copy from 'lucide-react-native/icons/copy';
import Pencil from 'lucide-react-native/icons/pencil';
import Share from 'lucide-react-native/icons/share';
import Trash2 from 'lucide-react-native/icons/trash-2';
import { useTranslation } from 'react-i18next';
import type { TouchableProps } from '@/ui/buttons/Touchable';
import { calcWidth } from '@/ui/scaling/scaling';
import { colors, tones } from '@/ui/theme/theme';
import { PanelButton } from './PanelButton';

const shareDataSet = { 'intercom-target': 'share-button', cy: 'share-button' };

const deletePlaylistQuizButtonDataSet = { cy: 'delete-playlist-quiz-btn' };

type Props = Pick<TouchableProps, 'onPress' | 'disabled' | 'dataSet'>;

const size = calcWidth(20);

export function EditButton(props: Props) {
  const { t } = useTranslation();
  const icon = <Pencil size={size} color={colors.primaryBlue} />;
  return <PanelButton icon={icon} text={t('common.Edit')} {...props} />;
}

export function ShareButton(props: Props) {
  const { t } = useTranslation();
  const icon = <Share size={size} color={props.disabled ? tones.disabled : colors.primaryBlue} />;
  return <PanelButton icon={icon} text={t('common.Share')} dataSet={shareDataSet} {...props} />;
}

export function CopyButton(props: Props) {
  const { t } = useTranslation();
  const icon = <Copy size={size} color={colors.primaryBlue} />;
  return <PanelButton icon={icon} text={t('controlPanel.clone')} {...props} />;
}

export function PreviewDeleteButton(props: Props) {
  const { t } = useTranslation();
  return (
    <PanelButton
      icon={<Trash2 size={size} color={tones.danger} />}
      text={t('controlPanel.delete')}
      dataSet={deletePlaylistQuizButtonDataSet}
      {...props}
    />
  );
}
