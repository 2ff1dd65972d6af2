// Of a phone that is played in a browser (/phone?lang=he). The web app begins in English.
const page = globalThis as { __VESKS_LANG__?: string };

export const deviceLanguages = () => (page.__VESKS_LANG__ ? [page.__VESKS_LANG__] : []);
