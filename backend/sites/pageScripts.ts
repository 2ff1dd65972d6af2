import type { RegisterRoutes } from '../server/Backend';

/** What runs in the pages of this server, by name: browser code in typed files of its own. */
const scripts = {
  lesson: 'sharing/browser/lesson.ts',
  gate: 'sharing/browser/gate.ts',
  discussion: 'sharing/browser/discussion.ts',
  dashboard: 'sharing/browser/dashboard.ts',
  backToApp: 'accounts/identity/backToApp.ts',
};

export const scriptTag = (name: keyof typeof scripts) =>
  `<script type="module" src="/page-scripts/${name}.js"></script>`;

const bundled = new Map<string, Promise<string>>();

async function bundle(file: string) {
  // Large, and needed only once somebody opens such a page.
  const { build } = await import('rolldown');
  const { output } = await build({
    input: `backend/${file}`,
    tsconfig: 'tsconfig.json',
    write: false,
    output: { minify: true },
  });
  return output[0].code;
}

export const pageScriptRoutes: RegisterRoutes = app => {
  for (const [name, file] of Object.entries(scripts)) {
    app.get(`/page-scripts/${name}.js`, async (_request, reply) => {
      const code = bundled.get(name) ?? bundle(file);
      bundled.set(name, code);
      return reply
        .type('text/javascript; charset=utf-8')
        .header('cache-control', 'no-cache')
        .send(await code);
    });
  }
};
