import { AWS_URL } from './environment';
import { settings } from './settings';
import { IS_ANDROID } from '@/platform/os';

const PRIVACY_PDF = settings.privacyUrl || `${AWS_URL}/legal/privacy.pdf`;
const VIEWER = settings.documentViewer || `${AWS_URL}/viewer`;

export const TERMS_CONDITIONS_PDF = settings.termsUrl || `${AWS_URL}/legal/terms.pdf`;

// Android's web view shows no PDF. The viewer takes the address as it is, not encoded.
const inViewer = (pdf: string) => (IS_ANDROID ? `${VIEWER}?embedded=true&url=${pdf}` : pdf);

export const TERMS_CONDITIONS_NATIVE = inViewer(TERMS_CONDITIONS_PDF);
export const URL_PRIVACY = inViewer(PRIVACY_PDF);
