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

/** Puts the lines on the server beside its requests. */
export function openToLines(
  server: Server,
  find: (address: string) => LineOperation | undefined,
  visitorOf: (request: IncomingMessage) => Pick<Line, 'world' | 'account'>,
) {
  const sockets = new WebSocketServer({ noServer: true });
  server.on('upgrade', (request, connection, head) => {
    const { pathname, search } = new URL(request.url!, 'http://platform');
    const address = pathname.replace('/api/', '');
    const found = find(address);
    if (!found) {
      console.error(`unknown web socket: ${address}`);
      return connection.end('HTTP/1.1 404 Not Found\r\n\r\n');
    }
    return sockets.handleUpgrade(request, connection, head, (socket) =>
      connect(found, socket, { ...visitorOf(request), query: decodeURIComponent(search.slice(1)) }),
    );
  });
}

function connect(found: LineOperation, socket: WebSocket, caller: Omit<Line, 'send'>) {
  const send = (message: unknown) => socket.send(typeof message === 'string' ? message : JSON.stringify(message));
  const opened: Line = { ...caller, send };
  const lines = openLines(caller.world);
  // Whoever sends nonsense is cut off, and that is all there is to do about it.
  socket.on('error', () => undefined);
  socket.on('message', (message) => found.heard?.(opened, String(message)));
  socket.on('close', () => {
    lines.delete(opened);
    found.closed?.(opened);
  });
  lines.set(opened, `${found.key}/${found.path}`);
  found.opened?.(opened);
}
