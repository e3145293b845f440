/*
 * Checks the local platform's rules for requests, signatures and web sockets. Two tests start a
 * server of their own on a free port and call it by plain HTTP or over sockets, one only builds
 * platforms to see which sets of operations are refused, and one works through the app's own
 * server in a browser. That last one arms the server by a query on the root address, so that the
 * next request for the named path is lost, refused or late; each arming therefore has to come
 * right before the request it is meant for.
 */
import { once } from 'node:events';
import { type AddressInfo, connect } from 'node:net';
import { WebSocket } from 'ws';
import { line } from '../local-platform/framework/lines';
import { findOrRefuse, openOperation, operation, required } from '../local-platform/framework/operation';
import { createPlatform } from '../local-platform/framework/server';
import { settings } from '../src/core/environment/settings.local';
import { strEncode } from '../src/core/http/block-cipher';
import { expect, test } from './app';

const records = [{ id: 7, name: '周建国' }];

/**
 * POST and GET of k/echo can stand side by side because the method is part of what identifies an
 * operation. Only the one made with operation instead of openOperation turns down a caller who has
 * not logged in.
 */
const operations = [
  openOperation<{ id?: number }>('POST', 'k', 'echo', (params) => params),
  openOperation<{ id?: number }>('GET', 'k', 'echo', (params) => params),
  openOperation<{ id?: number }>('POST', 'k', 'one', (params) => findOrRefuse(records, { id: required(params, 'id') })),
  openOperation('POST', 'k', 'nothing', () => undefined),
  openOperation('POST', 'k', 'null', () => null),
  operation('POST', 'k', 'closed', () => 'secret'),
];

test('answers what the app signed, and hands on only its own parameters', async () => {
  const server = createPlatform(operations).listen(0);
  const host = `http://localhost:${(server.address() as AddressInfo).port}/api/k/`;
  // Sent along with each request but expected in no echo: asking with id 5 must give back exactly
  // { id: 5 }, without these, _timestamp or _h.
  const common = { appPublishVersion: '1', orgId: null, projectId: 14, platform: 1 };

  async function ask(path: string, params: object = {}, signedPath = path, method = 'POST') {
    const _timestamp = 1_700_000_000_000;
    // The signature covers the path without the k/ prefix, joined directly to the timestamp. A
    // signedPath that differs from path thus gives a wrong signature on purpose.
    const _h = strEncode(signedPath + _timestamp, ...settings.signatureKeys);
    const body = { ...common, ...params, _timestamp, _h };
    const query = new URLSearchParams(Object.entries(body).map(([name, value]) => [name, String(value)]));
    const isGet = method === 'GET';
    const address = host + path + (isGet ? `${path.includes('?') ? '&' : '?'}${query}` : '');
    // fetch throws if a GET has a body, so there the same fields travel in the query, as text.
    // That is why a null becomes the word null.
    const reply = await fetch(address, { method, body: isGet ? undefined : JSON.stringify(body) });
    return reply.json();
  }

  const ok = { httpCode: 200, msg: expect.any(String) };
  // All requests are already under way once this list is built; the loop only awaits them in turn.
  // An id from the query arrives as the text '502', while 5 in a body stays a number. In 'echo '
  // the URL parser drops the blank at the end, though it was signed, and the request must still
  // pass. The text 'undefined' counts as a missing parameter.
  for (const [reply, expected] of [
    [ask('echo', { id: 5 }), { ...ok, data: { id: 5 } }],
    [ask('echo?id=502'), { ...ok, data: { id: '502' } }],
    [ask('echo?id=502', {}, 'echo?id=502', 'GET'), { ...ok, data: { id: '502' } }],
    [ask('echo '), { ...ok, data: {} }],
    [ask('echo', {}, 'one'), { httpCode: 403, msg: '签名错误' }],
    [ask('echo?id=1', {}, 'echo?id=2'), { httpCode: 403, msg: '签名错误' }],
    [ask('one', { id: '7' }), { ...ok, data: records[0] }],
    [ask('one', { id: 8 }), { httpCode: 500, msg: '该记录不存在' }],
    [ask('one', { id: 'undefined' }), { httpCode: 400, msg: '请求缺少参数：id' }],
    [ask('nothing'), ok],
    [ask('null'), { ...ok, data: null }],
    [ask('closed'), { httpCode: 401, msg: '' }],
  ] as const) {
    expect(await reply).toEqual(expected);
  }
  server.close();
});

test('does not start with two answers to one request', () => {
  const twice = openOperation('POST', 'k', 'echo', () => 'another feature');
  // A web socket line may share its path with an operation, since the two never answer the same
  // kind of request.
  expect(() => createPlatform([...operations, line('k', 'echo', {})])).not.toThrow();
  expect(() => createPlatform([...operations, twice])).toThrow('POST k/echo');
});

test('what is asked for befalls the next request, whose work is done as often as it says', async ({
  page,
  openAs,
  platform,
}) => {
  await openAs('doctor');
  const path = 'h/commonLanguage/saveOrUpdate';
  const phrases = async (): Promise<{ content: string }[]> =>
    (await platform('POST', 'h/commonLanguage/list')).data['list'];
  // The account may have phrases already, so the result is judged by what was added.
  const before = await phrases();

  // Sent as the app does it: the browser repeats by itself what gets no answer at all.
  async function save(content: string) {
    const _timestamp = Date.now();
    const _h = strEncode(path.slice(2) + _timestamp, ...settings.signatureKeys);
    return page.evaluate(
      async ([address, body]) => {
        const request = new XMLHttpRequest();
        request.open('POST', address);
        request.send(body);
        // loadend fires after success and failure alike, so a lost answer ends the wait too. The
        // status is then 0, which is returned before the empty text could reach JSON.parse and
        // throw.
        await new Promise((resolve) => (request.onloadend = resolve));
        return request.status && JSON.parse(request.responseText).httpCode;
      },
      [`/api/${path}`, JSON.stringify({ content, _timestamp, _h })],
    );
  }

  await page.request.get(`/?lost=${path}`);
  expect(await save('answer lost')).toBe(0);
  await page.request.get(`/?refused=${path}`);
  expect(await save('refused')).toBe(500);
  await page.request.get(`/?late=${path}`);
  const started = Date.now();
  expect(await save('late')).toBe(200);
  expect(Date.now() - started).toBeGreaterThan(2900);
  expect(await save('as usual')).toBe(200);
  const added = (await phrases())
    .map(({ content }) => content)
    .filter((text) => !before.some((old) => old.content === text));
  // The lost save was carried out, and just once although the browser may have repeated it; the
  // refused one left nothing. A save done twice would show up here twice.
  expect(added.sort()).toEqual(['answer lost', 'as usual', 'late']);
});

test('outlives whatever is sent to its web sockets, and takes them from its own pages only', async () => {
  const heard: unknown[] = [];
  // JSON.parse throws inside this handler on purpose, to see what a failing line does to the
  // server.
  const echo = line('k', 'line', { heard: (_line, message) => void heard.push(JSON.parse(message)) });
  const server = createPlatform([echo]).listen(0);
  const { port } = server.address() as AddressInfo;
  const own = `http://localhost:${port}`;

  // Writes the handshake by hand, because a WebSocket client would not send such malformed paths.
  // The two empty strings at the end of the joined lines make the blank line that closes the head,
  // and the status is the second word of the answer, 101 in 'HTTP/1.1 101'.
  const upgrade = (path: string, origin = own) =>
    new Promise<string>((resolve) => {
      const head = ['Connection: Upgrade', 'Upgrade: websocket', 'Sec-WebSocket-Version: 13', `Origin: ${origin}`];
      const key = 'Sec-WebSocket-Key: dGhlIHNhbXBsZSBub25jZQ==';
      const caller = connect(port, 'localhost', () =>
        caller.write([`GET ${path} HTTP/1.1`, `Host: localhost:${port}`, ...head, key, '', ''].join('\r\n')),
      );
      caller.once('data', (answer) => {
        resolve(String(answer).split(' ')[1]!);
        caller.resetAndDestroy();
      });
    });

  expect(await upgrade('//')).toBe('400');
  expect(await upgrade('/api/k/line?%')).toBe('400');
  expect(await upgrade('/api/k/nowhere')).toBe('404');
  expect(await upgrade('/api/k/line', 'http://elsewhere.example')).toBe('403');
  expect(await upgrade('/api/k/line')).toBe('101');

  const open = () => new WebSocket(`ws://localhost:${port}/api/k/line`, { origin: own });
  const [first, second] = [open(), open()];
  await Promise.all([first, second].map((socket) => once(socket, 'open')));
  // The failing message may cost the first socket its connection, but the second, opened before
  // it, must still be heard.
  first.send('no JSON');
  await once(first, 'close');
  second.send('{"id":7}');
  await expect.poll(() => heard).toEqual([{ id: 7 }]);
  second.terminate();
  server.close();
});
