import { randomUUID } from 'node:crypto';
import { type IncomingMessage, type Server, type ServerResponse, createServer } from 'node:http';
import { join } from 'node:path';
import { type Account, accountInUse } from '../people/accounts';
import { mallPicture } from '../mall/pictures';
import { portrait } from '../people/portraits';
import { sheetPicture } from '../sheet-reading/drawing';
import { type StoredFile, compress, readStatic, uploadedFiles } from './files';
import { type LineOperation, openToLines } from './lines';
import { answerThrough, simulateFailures } from './simulated-failures';
import { type CommonParams, MissingParameter, type Operation, Refusal, WholeReply } from './operation';
import { type Signature, isSigned } from './signature';
import { type World, findWorld } from './world';

const root = join(import.meta.dirname, '../..');

type Registered = Operation | LineOperation;

/** Serves the app as built in this folder, and the platform's operations, on one port. */
export function createPlatform(operations: Registered[], app = 'dist'): Server {
  const registry = byName(operations);

  const server = createServer((request, response) => {
    // An address that cannot be read, or a browser that left in the middle of an upload.
    serve(request, response).catch(() => send(response, 400, {}));
  });

  async function serve(request: IncomingMessage, response: ServerResponse) {
    const url = new URL(request.url!, 'http://platform');
    const visitor = visitorOf(request);
    const [, key, path] = /^\/api\/([a-z])\/(.*)$/.exec(url.pathname) ?? [];
    greet(visitor, response, key ? new URLSearchParams() : url.searchParams);
    if (!key) return sendFile(request, response, url.pathname, await readStatic(join(root, app), url.pathname));

    const found = registry.get(`${request.method} ${key}/${path}`) as Operation | undefined;
    const { world } = visitor;
    if (found) {
      const work = async () => answer(found, url, await paramsOf(request, url), visitor);
      const reply = await answerThrough(world, `${key}/${path}`, response, work);
      return reply && send(response, 200, reply);
    }

    // The file host has every picture in smaller sizes, too; here each size is the picture itself.
    const name = decodeURIComponent(path).replace(/_\d+x\d+\.jpg$/, '');
    // It keeps the app's own pictures of the help topics for the web builds.
    const folder = name.startsWith('help_center/') ? join(app, 'assets/imgs/help') : join('local-platform/public', key);
    const uploaded = uploadedFiles(world).get(name);
    // Opened as a page of its own, a drawing could hold a script, which would act for whoever looks at it.
    if (uploaded?.type === 'image/svg+xml') response.setHeader('Content-Security-Policy', 'sandbox');
    const file =
      uploaded ??
      portrait(name) ??
      mallPicture(name) ??
      sheetPicture(name) ??
      (await readStatic(join(root, folder), name.replace('help_center/', '')));
    if (!file) console.error(`unknown operation: ${request.method} ${key}/${path}`);
    return sendFile(request, response, `${world.id}/${key}/${name}`, file);
  }

  openToLines(server, (address) => registry.get(`SOCKET ${address}`) as LineOperation | undefined, visitorOf);
  return server;
}

interface Visitor {
  world: World;
  session: string;
  account?: Account;
  /** Neither the world nor the session has been told to the browser yet. */
  isNew: boolean;
}

function visitorOf(request: IncomingMessage): Visitor {
  const cookies = Object.fromEntries((request.headers.cookie ?? '').split('; ').map((pair) => pair.split('=')));
  const world = findWorld(cookies['world']);
  const session = cookies['session'] || randomUUID();
  return { world, session, account: accountInUse(world, session), isNew: !cookies['world'] || !cookies['session'] };
}

/** Gives the browser its cookies. An address with "?world=anna" leads to the world of that name. */
function greet({ world, session, isNew }: Visitor, response: ServerResponse, address: URLSearchParams) {
  const name = address.get('world') ?? '';
  const asked = /^[\w-]{1,40}$/.test(name) ? findWorld(name) : world;
  simulateFailures(asked, address);
  asked.daysAhead += Number(address.get('days')) || 0;
  if (!isNew && asked === world) return;
  const cookies = { world: asked.id, session };
  const kept = Object.entries(cookies).map(([cookie, value]) => `${cookie}=${value}; Path=/; HttpOnly; SameSite=Lax`);
  response.setHeader('Set-Cookie', kept);
}

/** Two features that answer one operation would hide one another's records. */
function byName(operations: Registered[]): Map<string, Registered> {
  const registry = new Map<string, Registered>();
  for (const item of operations) {
    const name = `${item.method} ${item.key}/${item.path}`;
    if (registry.has(name)) throw new Error(`"${name}" is answered twice. Keep one answer, for all who ask.`);
    registry.set(name, item);
  }
  return registry;
}

/**
 * Every service of the platform words its success in its own way, and an empty find in another. An answer means the same
 * with any of them, and the app has to take it so.
 */
const successWords = ['操作完成', '暂无问卷记录', '已受理', '您还没有选择计划', '订单已生成', '未查询到持卡人信息'];
let replies = 0;

async function answer(item: Operation, url: URL, params: Params, visitor: Visitor): Promise<object> {
  const ok = { httpCode: 200, msg: successWords[++replies % successWords.length] };
  const { _timestamp, _h, appPublishVersion, orgId, projectId, platform, ...own } = params;
  try {
    if (!item.unsigned && !isSigned(item.key, url, { _timestamp, _h })) throw new Refusal('签名错误', 403);
    const { world, session, account } = visitor;
    if (!account && !item.open) throw new Refusal('', 401);
    const common = { appPublishVersion, orgId, projectId, platform };
    const result = await item.handle(own as never, { world, session, common, account: account! });
    return result instanceof WholeReply ? { ...ok, ...result.fields } : { ...ok, data: result };
  } catch (error) {
    if (error instanceof MissingParameter) console.error(`${item.method} ${item.key}/${item.path}: ${error.message}`);
    if (error instanceof Refusal) return { httpCode: error.httpCode, msg: error.message };
    console.error(`${item.method} ${item.key}/${item.path}`, error);
    return { httpCode: 500, msg: '服务器出错啦~' };
  }
}

type Params = Signature & CommonParams;

/** The body's fields, with those of a query that stands in the path itself. */
async function paramsOf(request: IncomingMessage, url: URL): Promise<Params> {
  const query = Object.fromEntries(url.searchParams);
  if (request.method === 'GET') return query;
  const chunks: Buffer[] = [];
  for await (const chunk of request) chunks.push(chunk as Buffer);
  try {
    return { ...query, ...JSON.parse(Buffer.concat(chunks).toString('utf8')) };
  } catch {
    return query;
  }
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
