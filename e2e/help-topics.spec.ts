/*
 * Holds the lists of help questions, the texts and the picture files against one another, first as
 * plain data and then in the browser. The first two tests need no page: they import the catalogues
 * and read the picture folder from disk, by a path relative to the directory in which the tests
 * run.
 */
import { readFileSync, readdirSync } from 'node:fs';
import { basename } from 'node:path';
import { appHelpList, wechatHelpList } from '../src/common-modules/help-center/help-lists';
import { appTopics } from '../src/common-modules/help-center/topics/app-topics';
import {
  type HelpCatalogue,
  PICTURE_FOLDER,
  PICTURE_WIDTH,
} from '../src/common-modules/help-center/topics/help-template';
import { wechatTopics } from '../src/common-modules/help-center/topics/wechat-topics';
import { closePage, expect, openPage, shownPage, test } from './app';

/**
 * Joins the groups of patients and doctors into one flat list of topics. A topic that stands in
 * both appears twice, which does no harm to the checks below.
 */
const topicsOf = ({ patient, doctor }: typeof appHelpList) => [...patient, ...doctor].flatMap(({ list }) => list);
const hasText = (catalogue: HelpCatalogue, type: string) => catalogue.some(([key]) => key === type);

test('every topic has a text under its own question', () => {
  const empty = [
    ...topicsOf(appHelpList).filter(({ type }) => !hasText(appTopics, type)),
    ...topicsOf(wechatHelpList).filter(({ type }) => !hasText(wechatTopics, type)),
  ];
  expect(empty).toEqual([]);
  // The other direction, for the app's texts: each must be listed under exactly its heading, so
  // renaming only one of the two fails.
  for (const [type, { heading }] of appTopics) {
    expect(topicsOf(appHelpList)).toContainEqual({ title: heading, type });
  }
});

test('the pictures are those that the topics show, in their shape, and small enough to be carried along', () => {
  const folder = `src/${PICTURE_FOLDER}`;
  const pictures = [...appTopics, ...wechatTopics].flatMap(([, { blocks }]) =>
    blocks.flatMap((block) => (typeof block === 'string' ? [] : [block])),
  );
  // Compared as sorted lists of names, so a file that no topic shows fails just as a missing one
  // does. The Set is needed because topics may share a picture.
  expect(readdirSync(folder).sort()).toEqual([...new Set(pictures.map(({ src }) => basename(src)))].sort());
  const files = new Map(readdirSync(folder).map((name) => [name, readFileSync(folder + name)]));
  for (const { src, height } of pictures) {
    // The first chunk of a PNG file names its size.
    const file = files.get(basename(src))!;
    // Width stands at byte 16 and height at byte 20, after 8 bytes of signature, 4 of length and 4
    // of chunk type. Only the ratio counts: a picture taken at double size, 2h by 2w, gives the
    // same quotient.
    const shape = file.readUInt32BE(20) / file.readUInt32BE(16);
    expect(shape, `${src} has another height: npm run help-pictures takes it anew`).toBe(height / PICTURE_WIDTH);
  }
  const bytes = [...files.values()].reduce((sum, { length }) => sum + length, 0);
  expect(bytes).toBeLessThan(5_000_000);
});

test('a topic opens its text with its pictures, in WeChat below a short one', async ({ page, openAs }) => {
  await openAs('patient');
  const topic = { title: '如何上传化验单？', type: 'healthUpload' };
  const app = shownPage(page, 'app-help-introduction-page');
  const wechat = shownPage(page, 'wechat-help-introduction-page');
  // Waits until the browser has decoded each picture; decode() rejects for a broken one, which
  // fails the test. Only the path is returned, so the host plays no part.
  const loaded = (shown: typeof app) =>
    shown
      .locator('img')
      .evaluateAll((images: HTMLImageElement[]) =>
        Promise.all(images.map((image) => image.decode())).then(() => images.map(({ src }) => new URL(src).pathname)),
      );
  const files = [1, 2, 3, 4, 5, 6, 7, 8].map((number) => `healthUpload-${number}.png`);

  await openPage(page, 'help-center/app-help-introduction', topic);
  await expect(app.getByRole('heading')).toHaveText([topic.title, topic.title]);
  await expect(app.getByText('操作步骤：')).toHaveCount(1);
  expect(await loaded(app)).toEqual(files.map((name) => `/${PICTURE_FOLDER}${name}`));
  await closePage(page);

  await openPage(page, 'help-center/wechat-help-introduction', topic);
  await expect(wechat.getByRole('heading')).toHaveText([topic.title, '如何上传问诊单？', topic.title]);
  // The short text comes first with three pictures carried in the app, then the topic's own eight,
  // fetched from the platform under the same file names.
  expect(await loaded(wechat)).toEqual([
    ...[1, 2, 3].map((number) => `/${PICTURE_FOLDER}health-${number}.png`),
    ...files.map((name) => `/api/i/help_center/${name}`),
  ]);
  await closePage(page);

  await openPage(page, 'help-center/app-help-introduction');
  await expect(app.getByRole('heading')).toHaveText('帮助中心');
  await expect(app.locator('help-template-component')).toHaveCount(0);
});
