import type { Plugin } from 'vite';

/** The page loads the home's scripts early for whoever was signed in: it has to know their names. */
export const pages = (): Plugin => ({
  name: 'pages',
  transformIndexHtml: {
    order: 'post',
    handler(html, { bundle = {}, chunk }) {
      const home = Object.values(bundle).find(
        file => file.type === 'chunk' && file.name === 'home',
      );
      const scripts =
        home?.type === 'chunk'
          ? [home.fileName, ...home.imports.filter(name => name !== chunk?.fileName)]
          : [];
      if (chunk && !home)
        throw new Error('There is no script "home": see the groups in webBundle.ts.');
      return html.replace('%HOME_SCRIPTS%', () => scripts.map(name => `/${name}`).join(' '));
    },
  },
});
