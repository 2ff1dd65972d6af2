import Lock from 'lucide-react-native/icons/lock';
import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { useDispatch } from 'react-redux';
import { cleanEditAndCreateVeskState } from '@/data/content/vesks/veskActions';
import type { SelectedVesk } from '@/data/content/vesks/veskSlice';
import { MessagePage } from '@/ui/page/MessagePage';
import { calcWidth } from '@/ui/scaling/scaling';
import { colors } from '@/ui/theme/theme';

/** In place of the editors, for those whom a link has led to a vesk that they may not change. */
export function NotYours({ vesk }: { vesk: SelectedVesk }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  // The next vesk opens without this one in its way.
  useEffect(() => () => void dispatch(cleanEditAndCreateVeskState()), [dispatch]);
  return (
    <MessagePage
      picture={<Lock color={colors.lightPrimaryBlue} size={calcWidth(56)} strokeWidth={1.25} />}
      title={t('editMain.notYours.title')}
      text={t('editMain.notYours.text', { name: vesk.owner_name })}
    />
  );
}
