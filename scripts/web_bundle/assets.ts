import { createHash } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { basename, extname } from 'node:path';
import type { Plugin } from 'vite';

/** Width and height, which stand at one place in every PNG file. */
const sizeOfPng = (bytes: Buffer) => ({
  width: bytes.readUInt32BE(16),
  height: bytes.readUInt32BE(20),
});

/** Pictures and fonts: a module gets what the framework's components take as their source. */
export const assets = (): Plugin => ({
  name: 'assets',
  load: {
    filter: { id: /\.(png|jpg|ttf)$/ },
    handler(id) {
      const source = readFileSync(id);
      const hash = createHash('sha256').update(source).digest('hex').slice(0, 8);
      const type = extname(id);
      const fileName = `assets/${basename(id, type)}-${hash}${type}`;
      this.emitFile({ type: 'asset', fileName, source });
      const uri = `/${fileName}`;
      const value = type === '.png' ? { uri, ...sizeOfPng(source) } : uri;
      return { code: `module.exports = ${JSON.stringify(value)}`, moduleType: 'js' };
    },
  },
});
