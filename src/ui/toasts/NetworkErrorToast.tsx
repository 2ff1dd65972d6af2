import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { useDispatch } from 'react-redux';
import { logError } from '@/core/activity/appActivitySlice';
import { NoticeBand } from './NoticeBand';
import { useAnnounced } from './useAnnounced';

/** The banner after a failed call. Each one shown leaves an error record. */
export function NetworkErrorToast() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const title = t('networkErrorToast.title');
  const description = t('networkErrorToast.description');
  useEffect(() => void dispatch(logError({ event: 'SomethingWentWrong: show' })), [dispatch]);
  useAnnounced(`${title}. ${description}`);
  return <NoticeBand title={title} description={description} />;
}
