import { isSupportedLanguage, type Language } from '@/core/texts/languages';
import { i18n } from '@/core/texts/i18n';

// Built in: these are shown when the translations can't be loaded.
const en = {
  title: 'This is taking longer than usual',
  description: 'We can’t reach our server. We’ll keep trying; please check your connection.',
  serverFailure: 'Our server has a problem; your connection is fine. We’ll keep trying.',
  tryAgain: 'Try again',
  logOut: 'Log out',
  failed: 'Something went wrong',
  failedDescription: 'The app has stopped. What you have saved is safe.',
  reload: 'Reload',
};
const texts: Record<Language, typeof en> = {
  en,
  es: {
    title: 'Está tardando más de lo normal',
    description: 'No podemos conectar con el servidor. Seguimos intentándolo; revisa tu conexión.',
    serverFailure:
      'Nuestro servidor tiene un problema; tu conexión funciona. Seguimos intentándolo.',
    tryAgain: 'Reintentar',
    logOut: 'Cerrar sesión',
    failed: 'Algo ha salido mal',
    failedDescription: 'La app se ha detenido. Lo que has guardado está a salvo.',
    reload: 'Recargar',
  },
  he: {
    title: 'זה לוקח יותר זמן מהרגיל',
    description: 'אין לנו קשר עם השרת. אנחנו ממשיכים לנסות; כדאי לבדוק את החיבור לרשת.',
    serverFailure: 'יש תקלה בשרת שלנו; החיבור שלכם תקין. אנחנו ממשיכים לנסות.',
    tryAgain: 'ניסיון נוסף',
    logOut: 'התנתקות',
    failed: 'משהו השתבש',
    failedDescription: 'האפליקציה נעצרה. מה ששמרתם נשאר שמור.',
    reload: 'טעינה מחדש',
  },
  fr: {
    title: 'C’est plus long que d’habitude',
    description: 'Notre serveur ne répond pas. Nous réessayons ; vérifiez votre connexion.',
    serverFailure: 'Notre serveur a un problème ; votre connexion fonctionne. Nous réessayons.',
    tryAgain: 'Réessayer',
    logOut: 'Se déconnecter',
    failed: 'Un problème est survenu',
    failedDescription: 'L’app s’est arrêtée. Ce que vous avez enregistré est en sécurité.',
    reload: 'Recharger',
  },
  de: {
    title: 'Das dauert länger als sonst',
    description:
      'Unser Server ist nicht erreichbar. Wir versuchen es weiter; bitte prüfe deine Verbindung.',
    serverFailure:
      'Unser Server hat ein Problem; deine Verbindung ist in Ordnung. Wir versuchen es weiter.',
    tryAgain: 'Erneut versuchen',
    logOut: 'Abmelden',
    failed: 'Etwas ist schiefgelaufen',
    failedDescription: 'Die App ist stehen geblieben. Was du gespeichert hast, ist sicher.',
    reload: 'Neu laden',
  },
  pt: {
    title: 'Está demorando mais que o normal',
    description:
      'Não conseguimos falar com o servidor. Continuamos tentando; verifique sua conexão.',
    serverFailure: 'Nosso servidor está com problemas; sua conexão está boa. Continuamos tentando.',
    tryAgain: 'Tentar de novo',
    logOut: 'Sair',
    failed: 'Algo deu errado',
    failedDescription: 'O app parou. O que você salvou está seguro.',
    reload: 'Recarregar',
  },
};

// The phones' engine has no Intl.Locale.
const systemLanguage = () => Intl.DateTimeFormat().resolvedOptions().locale.split('-')[0];

export function startTexts() {
  const language = i18n.language ?? systemLanguage();
  return texts[isSupportedLanguage(language) ? language : 'en'];
}
