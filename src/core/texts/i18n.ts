import { createInstance, type Resource } from 'i18next';
import { initReactI18next } from 'react-i18next';
import { layoutDirection } from '@/platform/layout_direction/layoutDirection';
import { isWeb } from '@/platform/os';

/** The app's one source of texts; filled when the translations have arrived. */
export const i18n = createInstance();

export async function applyTranslations(resources: Resource) {
  await i18n.use(initReactI18next).init({
    resources,
    fallbackLng: 'en',
    returnEmptyString: false,
    interpolation: { escapeValue: false },
  });
}

export const getIsRtl = () => (isWeb ? getIsWebRtl() : layoutDirection.isRtl());

/** Phones mirror the layout by themselves; some styles of the web app have to do it. */
const getIsWebRtl = () => isWeb && i18n.dir() === 'rtl';
