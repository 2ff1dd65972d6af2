import type { fontFamilies } from './theme';

/**
 * Makes fonts ready for use: without a name the one that every screen is set in. To be waited for
 * before the first text, and before a text in another font is measured or drawn into a picture.
 */
export async function loadFonts(..._families: Array<keyof typeof fontFamilies>) {
  // Phones have them built in: app.config.ts.
}
