import { randomUUID } from 'node:crypto';
import { type IncomingMessage, type Server, type ServerResponse, createServer } from 'node:http';
import { join } from 'node:path';
import { WebSocketServer } from 'ws';
import { settings } from '../../src/core/environment/settings.local';
import { strEncode } from '../../src/core/http/block-cipher';
import { accountInUse } from '../people/accounts';
import { type StoredFile, compress, readStatic, uploadedFiles } from './files';
import { type Operation, Refusal, WholeReply } from './operation';
import { type World, findWorld } from './world';

const root = join(import.meta.dirname, '../..');

/** Serves the built app and the platform's operations on one port. */
export function createPlatform(operations: Operation[]): Server {
  const registry = new Map(operations.map((item) => [`${item.method} ${item.key}/${item.path}`, item]));

  const server = createServer((request, response) => {
    // An address that cannot be read, or a browser that left in the middle of an upload.
    serve(request, response).catch(() => send(response, 400, {}));
  });

  async function serve(request: IncomingMessage, response: ServerResponse) {
    const url = new URL(request.url!, 'http://platform');
    const cookies = cookiesOf(request);
    const world = findWorld(cookies['world']);
    const session = cookies['session'] || randomUUID();
    if (!cookies['world']) response.appendHeader('Set-Cookie', `world=${world.id}; Path=/; HttpOnly; SameSite=Lax`);
    if (!cookies['session']) response.appendHeader('Set-Cookie', `session=${session}; Path=/; HttpOnly; SameSite=Lax`);

    const [, key, path] = /^\/api\/([a-z])\/(.*)$/.exec(url.pathname) ?? [];
    if (!key) return sendFile(request, response, url.pathname, await readStatic(join(root, 'dist'), url.pathname));

    const found = registry.get(`${request.method} ${key}/${path}`);
    if (found) return send(response, 200, await answer(found, await paramsOf(request, url), world, session));

    // The file host has every picture in smaller sizes, too; here each size is the picture itself.
    const name = decodeURIComponent(path).replace(/_\d+x\d+\.jpg$/, '');
    const file = uploadedFiles(world).get(name) ?? (await readStatic(join(root, 'local-platform/public', key), name));
    if (!file) console.error(`unknown operation: ${request.method} ${key}/${path}`);
    return sendFile(request, response, `${world.id}/${key}/${name}`, file);
  }

  // The queue and test sockets of the platform: whoever connects is greeted, and hears what it says.
  const sockets = new WebSocketServer({ server });
  // The server's own, and told by it.
  sockets.on('error', () => undefined);
  sockets.on('connection', (socket) => {
    socket.send(JSON.stringify({ msgContent: 'connected' }));
    socket.on('message', (message) => socket.send(String(message)));
  });
  return server;
}

async function answer(item: Operation, params: SignedParams, world: World, session: string): Promise<object> {
  const ok = { httpCode: 200, msg: '成功' };
  try {
    if (!item.unsigned && strEncode(item.path + params._timestamp, ...settings.signatureKeys) !== params._h) {
      throw new Refusal('签名错误', 403);
    }
    const account = accountInUse(world, session);
    if (!account && !item.open) throw new Refusal('', 401);
    const result = await item.handle(params as never, { world, session, account: account! });
    return result instanceof WholeReply ? { ...ok, ...result.fields } : { ...ok, data: result ?? {} };
  } catch (error) {
    if (error instanceof Refusal) return { httpCode: error.httpCode, msg: error.message };
    console.error(`${item.method} ${item.key}/${item.path}`, error);
    return { httpCode: 500, msg: '服务器出错啦~' };
  }
}

interface SignedParams {
  _timestamp?: number | string;
  _h?: string;
}

async function paramsOf(request: IncomingMessage, url: URL): Promise<SignedParams> {
  if (request.method === 'GET') return Object.fromEntries(url.searchParams);
  const chunks: Buffer[] = [];
  for await (const chunk of request) chunks.push(chunk as Buffer);
  try {
    return JSON.parse(Buffer.concat(chunks).toString('utf8')) as SignedParams;
  } catch {
    return {};
  }
}

function cookiesOf(request: IncomingMessage): Record<string, string> {
  const pairs = (request.headers.cookie ?? '').split('; ').map((pair) => pair.split('='));
  return Object.fromEntries(pairs);
}

function send(response: ServerResponse, status: number, body: object) {
  response.writeHead(status, { 'Content-Type': 'application/json; charset=utf-8', 'Cache-Control': 'no-store' });
  response.end(JSON.stringify(body));
}

async function sendFile(
  request: IncomingMessage,
  response: ServerResponse,
  path: string,
  file: StoredFile | undefined,
) {
  if (!file) return send(response, 404, {});
  response.setHeader('Content-Type', file.type);
  // File names of the built app carry a hash of their content; everything else is asked for again.
  response.setHeader('Cache-Control', /-[A-Z0-9]{8}\.\w+$/.test(path) ? 'max-age=31536000' : 'no-cache');
  const small = /\bbr\b/.test(String(request.headers['accept-encoding'])) && (await compress(file));
  if (small) response.setHeader('Content-Encoding', 'br');
  return response.end(small || file.content);
}
