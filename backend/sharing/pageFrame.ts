import { readFileSync } from 'node:fs';
import { resolve } from 'node:path';
import { isRtlByLang, type Language } from '@/core/texts/languages';
import { wordmarkPath } from '@/ui/brand/wordmarkPath';
import { colors, radii, tones } from '@/ui/theme/palette';
import { escapeHtml } from '../sites/sitePage';
import { fontFaces } from './learnerFonts';

/** The app's theme, for the stylesheet. */
const theme = {
  blue: colors.primaryBlue,
  'light-blue': colors.lightBlue,
  halo: colors.lightblue4,
  text: colors.text,
  'secondary-text': tones.secondaryText,
  danger: tones.danger,
  'danger-ground': tones.dangerGround,
  success: tones.success,
  'success-ground': tones.successGround,
  line: tones.line,
  edge: tones.edge,
  'disabled-label': tones.disabledLabel,
  'disabled-ground': tones.disabledGround,
  stage: tones.stage,
  ground: colors.overviewBackground,
  track: colors.gray22,
  dawn: colors.questionnaireGradient[0],
  dusk: colors.questionnaireGradient[1],
  'card-corner': `${radii.card}px`,
  'sheet-corner': `${radii.sheet}px`,
};

const variables = Object.entries(theme).map(([name, value]) => `--${name}: ${value}`);

const style = `${fontFaces}
:root { ${variables.join('; ')} }
${readFileSync(resolve('backend/sharing/pages.css'), 'utf8')}`;

export const logo = `<svg class="logo" viewBox="0 0 270 92" role="img" aria-label="Vesks"><path d="${wordmarkPath}"/></svg>`;

interface Frame {
  lang: Language;
  /** Of the browser's tab. */
  title: string;
  /** Chooses the layout. */
  kind: 'lesson' | 'gate' | 'discussion' | 'dashboard';
  /** Markup. */
  body: string;
  /** CSS declarations of this page alone. */
  style?: string;
}

/** Every page that learners see, and the figures about them: one look, which is the app's. */
export const pageFrame = ({ lang, title, kind, body, style: own = '' }: Frame) => `<!doctype html>
<html lang="${lang}" dir="${isRtlByLang[lang] ? 'rtl' : 'ltr'}">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1, viewport-fit=cover">
<link rel="icon" href="data:,">
<title>${escapeHtml(title)}</title>
<style>${style}</style>
</head>
<body class="${kind}" style="${escapeHtml(own)}">${body}</body>
</html>`;
