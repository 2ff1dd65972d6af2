import { readFileSync, writeFileSync } from 'node:fs';
import { fillPage } from './fillPage.ts';

const sharedScript = /<script src="([^"]*\/__common-[^"]*)" defer><\/script>/;

/** Runs in the page: the runtime sets the function that loads a part, and gets one that loads two. */
const loadSharedToo = (shared: string) => `<script>
  (function (load) {
    Object.defineProperty(window, '__loadBundleAsync', {
      get: function () {
        return load;
      },
      set: function (loadPart) {
        load = function (part) {
          return Promise.all([loadPart('${shared}'), loadPart(part)]);
        };
      },
    });
  })();
</script>`;

/**
 * Fills in the page's settings. What several later screens share is one file, which the page would
 * load at start: it comes with the first of these screens instead.
 */
export function finishPage(folder: string) {
  const file = `${folder}/index.html`;
  const page = fillPage(readFileSync(file, 'utf8')).replace(sharedScript, (_, shared: string) =>
    loadSharedToo(shared),
  );
  writeFileSync(file, page);
}
