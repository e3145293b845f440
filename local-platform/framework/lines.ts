import type { IncomingMessage, Server } from 'node:http';
import { type WebSocket, WebSocketServer } from 'ws';
import type { ServerKey } from '../../src/core/environment/settings.type';
import type { Account } from '../people/accounts';
import { worldPart, type World } from './world';

/** A web socket that the app has open. */
export interface Line {
  world: World;
  /** Who was logged in when it was opened. */
  account?: Account;
  /** What followed the address's "?". */
  query: string;
  /** Sends a text as it is, and anything else as JSON. */
  send(message: unknown): void;
}

export interface LineOperation {
  method: 'SOCKET';
  key: ServerKey;
  path: string;
  opened?: (line: Line) => void;
  heard?: (line: Line, message: string) => void;
  closed?: (line: Line) => void;
}

/**
 * Answers the web sockets at an address, such as a chat room's:
 *
 *     line('g', 'chat-room', {
 *       heard: ({ world }, message) => linesTo(world, 'g', 'chat-room').forEach((other) => other.send(message)),
 *     }),
 */
export function line(
  key: ServerKey,
  path: string,
  answers: Pick<LineOperation, 'opened' | 'heard' | 'closed'>,
): LineOperation {
  return { method: 'SOCKET', key, path, ...answers };
}

const openLines = worldPart(() => new Map<Line, string>());

/** Everybody of a world who is at an address now. */
export function linesTo(world: World, key: ServerKey, path: string): Line[] {
  return [...openLines(world)].filter(([, address]) => address === `${key}/${path}`).map(([item]) => item);
}

const sockets = new WebSocketServer({ noServer: true });

/** Has the open pages load anew. The phone's line takes this code for a word that the app was built again. */
export function reloadPages() {
  for (const socket of sockets.clients) socket.close(1012);
}

/** Puts the lines on the server beside its requests. Nothing that a caller sends may end the platform, and every world with it. */
export function openToLines(
  server: Server,
  find: (address: string) => LineOperation | undefined,
  visitorOf: (request: IncomingMessage) => Pick<Line, 'world' | 'account'>,
) {
  server.on('upgrade', (request, connection, head) => {
    // Whoever hangs up before the answer.
    connection.on('error', () => undefined);
    const refuse = (status: string) => connection.end(`HTTP/1.1 ${status}\r\n\r\n`);
    try {
      if (!isOwnPage(request)) return refuse('403 Forbidden');
      const { pathname, search } = new URL(request.url!, 'http://platform');
      const address = pathname.replace('/api/', '');
      const query = decodeURIComponent(search.slice(1));
      const found = find(address);
      if (!found) {
        console.error(`unknown web socket: ${address}`);
        return refuse('404 Not Found');
      }
      return sockets.handleUpgrade(request, connection, head, (socket) =>
        connect(found, socket, { ...visitorOf(request), query }),
      );
    } catch {
      return refuse('400 Bad Request');
    }
  });
}

/** A page of another site would open a line with the cookies of whoever looks at it. */
function isOwnPage({ headers }: IncomingMessage): boolean {
  return !!headers.origin && new URL(headers.origin).host === headers.host;
}

function connect(found: LineOperation, socket: WebSocket, caller: Omit<Line, 'send'>) {
  const send = (message: unknown) => socket.send(typeof message === 'string' ? message : JSON.stringify(message));
  const opened: Line = { ...caller, send };
  const lines = openLines(caller.world);
  /** Whoever sends nonsense is cut off, and that is all there is to do about it. */
  const answer = (work: () => void) => {
    try {
      work();
    } catch (error) {
      console.error(`web socket ${found.key}/${found.path}`, error);
      socket.terminate();
    }
  };
  socket.on('error', () => undefined);
  socket.on('message', (message) => answer(() => found.heard?.(opened, String(message))));
  socket.on('close', () => {
    lines.delete(opened);
    answer(() => found.closed?.(opened));
  });
  lines.set(opened, `${found.key}/${found.path}`);
  answer(() => found.opened?.(opened));
}
