import { settings } from '../app.config.ts';

/** Puts the build's settings into the page, which is no module and can't read them by itself. */
export const fillPage = (page: string) =>
  page
    .replaceAll('%STATIC_HOST%', settings.staticHost)
    .replaceAll('%ENVIRONMENT%', settings.environment);
