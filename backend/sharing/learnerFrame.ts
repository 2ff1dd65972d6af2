import { isRtlByLang, type Language } from '@/core/texts/languages';
import { escapeHtml } from '../sites/sitePage';
import { fontFaces } from './learnerFonts';
import { learnerStyle } from './learnerStyle';

interface Frame {
  lang: Language;
  title: string;
  /** Markup. */
  body: string;
  /** Colours of a quiz, as CSS declarations. */
  style?: string;
  script?: string;
}

/** One column, as high as the window: a phone's whole screen, a card on larger ones. */
export const learnerFrame = ({
  lang,
  title,
  body,
  style = '',
  script = '',
}: Frame) => `<!doctype html>
<html lang="${lang}" dir="${isRtlByLang[lang] ? 'rtl' : 'ltr'}">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1, viewport-fit=cover">
<link rel="icon" href="data:,">
<title>${escapeHtml(title)}</title>
<style>${fontFaces}${learnerStyle}</style>
</head>
<body style="${escapeHtml(style)}">${body}
<script>${script}</script>
</body>
</html>`;
