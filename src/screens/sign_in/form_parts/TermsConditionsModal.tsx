import { useTranslation } from 'react-i18next';
import { useDispatch, useSelector } from 'react-redux';
import { isTermsConditionsVisibleSelector } from '@/data/accounts/auth_form/authFormSelectors';
import { setTermsConditionsVisible } from '@/data/accounts/auth_form/authFormSlice';
import { isWeb } from '@/platform/os';
import { WebViewModal } from '@/ui/web_view/WebViewModal';
import { TERMS_CONDITIONS_NATIVE } from '@/core/environment/legalDocuments';

/** The terms of use over the whole screen; the web app opens them in a tab instead. */
export function TermsConditionsModal() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const isVisible = useSelector(isTermsConditionsVisibleSelector);
  if (isWeb) return null;
  return (
    <WebViewModal
      url={TERMS_CONDITIONS_NATIVE}
      title={t('authForm.terms')}
      isVisible={isVisible}
      withCloseIcon
      onClose={() => dispatch(setTermsConditionsVisible(false))}
    />
  );
}
