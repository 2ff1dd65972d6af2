/** The query of the page that the app runs in: empty on phones. */
export const pageQuery = '';

export function removeFromPageAddress(_names: string[]) {}
