import type { RegisterRoutes } from '../server/Backend';

/** What runs in the pages of this server, by name: browser code in typed files of its own. */
const scripts = {
  lesson: 'sharing/browser/lesson.ts',
  gate: 'sharing/browser/gate.ts',
  discussion: 'sharing/browser/discussion.ts',
  dashboard: 'sharing/browser/dashboard.ts',
  backToApp: 'accounts/identity/backToApp.ts',
};

/** Runs in the page when its script didn't come: asks for it once more, then says what is missing. */
const askAgain = `const again = document.createElement('script');
again.type = 'module';
again.src = this.src + '?again';
again.onerror = () => document.querySelector('.incomplete')?.removeAttribute('hidden');
setTimeout(() => this.after(again), 1000);`;

export const scriptTag = (name: keyof typeof scripts) =>
  `<script type="module" src="/page-scripts/${name}.js" onerror="${askAgain}"></script>`;

/** What a page tells that stays without its script. */
export const incomplete = (texts: { incomplete: string; loadAgain: string }) =>
  `<p class="incomplete" role="alert" hidden>${texts.incomplete} <a href="">${texts.loadAgain}</a></p>`;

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
