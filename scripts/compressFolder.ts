import { readdir, readFile, writeFile } from 'node:fs/promises';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';

const isText = /\.(js|html|css|json|svg|ttf|map)$/;
/** Smaller files gain nothing. */
const leastBytes = 1024;

/** Puts a `.gz` and a `.br` beside each text, so that the server needn't compress. */
export async function compressFolder(folder: string) {
  const entries = await readdir(folder, { recursive: true, withFileTypes: true });
  const texts = entries.filter(entry => entry.isFile() && isText.test(entry.name));
  await Promise.all(
    texts.map(async entry => {
      const file = `${entry.parentPath}/${entry.name}`;
      const bytes = await readFile(file);
      if (bytes.length < leastBytes) return;
      const [small, smaller] = await Promise.all([
        promisify(gzip)(bytes, { level: 9 }),
        promisify(brotliCompress)(bytes, {
          params: { [constants.BROTLI_PARAM_QUALITY]: 8 },
        }),
      ]);
      await Promise.all([writeFile(`${file}.gz`, small), writeFile(`${file}.br`, smaller)]);
    }),
  );
}
