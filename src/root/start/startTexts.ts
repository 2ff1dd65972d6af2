import { isSupportedLanguage, type Language } from '@/core/texts/languages';
import { i18n } from '@/core/texts/i18n';

interface StartTexts {
  title: string;
  description: string;
  tryAgain: string;
}

// Built in: these are shown when the translations can't be loaded.
const texts: Record<Language, StartTexts> = {
  en: {
    title: 'This is taking longer than usual',
    description: 'We can’t reach our server. We keep trying; please check your connection.',
    tryAgain: 'Try again',
  },
  es: {
    title: 'Está tardando más de lo normal',
    description: 'No podemos conectar con el servidor. Seguimos intentándolo; revisa tu conexión.',
    tryAgain: 'Reintentar',
  },
  he: {
    title: 'זה לוקח יותר זמן מהרגיל',
    description: 'אין לנו קשר עם השרת. אנחנו ממשיכים לנסות; כדאי לבדוק את החיבור לרשת.',
    tryAgain: 'ניסיון נוסף',
  },
  fr: {
    title: 'C’est plus long que d’habitude',
    description: 'Notre serveur ne répond pas. Nous réessayons ; vérifiez votre connexion.',
    tryAgain: 'Réessayer',
  },
  de: {
    title: 'Das dauert länger als sonst',
    description:
      'Unser Server ist nicht erreichbar. Wir versuchen es weiter; bitte prüfe deine Verbindung.',
    tryAgain: 'Erneut versuchen',
  },
  pt: {
    title: 'Está demorando mais que o normal',
    description:
      'Não conseguimos falar com o servidor. Continuamos tentando; verifique sua conexão.',
    tryAgain: 'Tentar de novo',
  },
};

const systemLanguage = () =>
  new Intl.Locale(Intl.DateTimeFormat().resolvedOptions().locale).language;

export function startTexts(): StartTexts {
  const language = i18n.language ?? systemLanguage();
  return texts[isSupportedLanguage(language) ? language : 'en'];
}
