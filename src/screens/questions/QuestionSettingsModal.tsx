import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { useDispatch, useSelector } from 'react-redux';
import { veskQuestionSelector } from '@/data/content/question/veskQuestionSelectors';
import { setIsMultiChoice } from '@/data/content/question/veskQuestionSlice';
import { SettingsPopover } from '@/ui/settings_tooltip/SettingsPopover';
import { colors } from '@/ui/theme/theme';

interface Props {
  isVisible: boolean;
  onClose: () => void;
  left?: ReactNode;
}

/** Whether learners may choose several answers of a survey. */
export function QuestionSettingsModal(props: Props) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { isMultiChoice } = useSelector(veskQuestionSelector);
  return (
    <SettingsPopover<{ is_multi_choice: boolean }>
      {...props}
      rows={[
        {
          key: 'is_multi_choice',
          label: t('veskCreated.settings.multipleAllowed'),
          value: isMultiChoice,
          color: colors.primaryBlue,
        },
      ]}
      onSave={({ is_multi_choice = false }) => dispatch(setIsMultiChoice(is_multi_choice))}
    />
  );
}
