import { randomBytes } from 'node:crypto';
import { Refusal, operation } from './framework/operation';
import { type StoredFile, uploadedFiles } from './framework/files';
import type { World } from './framework/world';

/** How the pictures that a phone takes begin, in base64. */
const pictureTypes: [start: string, type: string][] = [
  ['/9j/', 'image/jpeg'],
  ['iVBOR', 'image/png'],
  ['R0lG', 'image/gif'],
  ['UklGR', 'image/webp'],
];

/** Keeps a file on the file host and gives its address there. */
function store(world: World, type: string, content: Buffer) {
  const file: StoredFile = { type, content };
  // Everybody reads from the file host: who sees a picture has been given its address, and cannot count on to the next.
  const name = `uploads/${randomBytes(12).toString('hex')}.${/\w+/.exec(type.split('/')[1])}`;
  uploadedFiles(world).set(name, file);
  return { fileUrl: `/api/i/${name}` };
}

export const uploadOperations = [
  operation<{ base64ImageData: string }>('POST', 'e', 'upload/uploadImageBase64', ({ base64ImageData }, { world }) => {
    const type = pictureTypes.find(([start]) => base64ImageData.startsWith(start))?.[1];
    if (!type) throw new Refusal('图片格式不支持');
    return store(world, type, Buffer.from(base64ImageData, 'base64'));
  }),

  operation<{ base64Data: string }>('POST', 'e', 'upload/uploadFileBase64', ({ base64Data }, { world }) => {
    // Nothing that a browser would run as a page.
    const [, type, base64] = /^data:((?:audio|image|video)\/[\w.-]+)[^,]*;base64,(.+)$/.exec(base64Data) ?? [];
    if (!base64) throw new Refusal('文件格式不支持');
    return store(world, type, Buffer.from(base64, 'base64'));
  }),

  operation<{ fileSuffix: string; data: string }>(
    'POST',
    'e',
    'upload/uploadFile',
    ({ fileSuffix, data }, { world }) => {
      const content = decodeURIComponent(data);
      // The documents that users sign; nothing in them may run.
      if (fileSuffix !== 'svg' || /<script|\son\w+=/i.test(content)) throw new Refusal('文件格式不支持');
      return store(world, 'image/svg+xml', Buffer.from(content));
    },
  ),
];
