import { createHash } from 'node:crypto';
import { readFile, stat } from 'node:fs/promises';
import { extname, join, normalize } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress } from 'node:zlib';
import { worldPart } from './world';

export interface StoredFile {
  type: string;
  content: Buffer;
}

/** What the browser's users have uploaded, by the path below the file host's address. */
export const uploadedFiles = worldPart(() => new Map<string, StoredFile>());

const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.webp': 'image/webp',
  '.mp3': 'audio/mpeg',
  '.wav': 'audio/wav',
  '.xml': 'application/xml; charset=utf-8',
  '.pdf': 'application/pdf',
};

/** A file below a folder; a path that ends in "/" means the folder's index. A page's address may leave out its ending. */
export async function readStatic(folder: string, path: string): Promise<StoredFile | undefined> {
  const file = join(folder, normalize(`/${path}`));
  const candidates =
    path.endsWith('/') || !path
      ? ['index.html', 'index.xml', 'index.svg'].map((index) => join(file, index))
      : [file, `${file}.html`];
  for (const candidate of candidates) {
    if (
      await stat(candidate).then(
        (found) => found.isFile(),
        () => false,
      )
    ) {
      return { type: types[extname(candidate)] ?? 'application/octet-stream', content: await readFile(candidate) };
    }
  }
  return undefined;
}

const compressed = new Map<string, Promise<Buffer>>();

/**
 * Compresses texts once for each content, as a web server in front of the app would. In the background, or the first
 * page would wait for one file after another.
 */
export function compress({ type, content }: StoredFile): Promise<Buffer> | undefined {
  if (!/text|json|xml/.test(type)) return undefined;
  const key = createHash('sha1').update(content).digest('base64');
  let result = compressed.get(key);
  if (!result) compressed.set(key, (result = promisify(brotliCompress)(content)));
  return result;
}
