/*
 * Pages through a generated list and checks the row counts after the first load and after each of
 * three calls for more, the number of requests that took, and what the first one asked for.
 */
import { setStage } from '@core/testing/stage';
import { PelkinListPage } from './pelkin-list.page';

it.each([
  ['45 entries in three pages', 45, [20, 40, 45, 45], 3],
  ['nothing where the answer has no card', 0, [0, 0, 0, 0], 1],
])('shows %s', async (_title, count, rows, requests) => {
  const all = Array.from({ length: count }, (_, index) => ({ type: 'drug', show_id: index, show_msg: `药${index}` }));
  const getAnswer = ({ pageNum, pageSize }: { pageNum: number; pageSize: number }) => {
    // With 45 entries, page 3 is slice(40, 60) and holds only five. The list ends there, so the
    // third call for more sends nothing.
    const list = all.slice((pageNum - 1) * pageSize, pageNum * pageSize);
    return { map: '', list: list.length ? [{ type: 'drug', list }] : [] };
  };
  const info = { q: '药', type: 'drug', data: [] };
  const stage = setStage(PelkinListPage, { params: { info }, replies: { 'pelkin/getAnswer': getAnswer } });
  await stage.settle();
  const shown = [stage.page.entries.rows.length];
  for (let scrolls = 0; scrolls < 3; scrolls++) {
    await stage.page.entries.more();
    shown.push(stage.page.entries.rows.length);
  }
  expect(shown).toEqual(rows);
  expect(stage.sent('pelkin/getAnswer')).toHaveLength(requests);
  expect(stage.sent('pelkin/getAnswer')[0]).toEqual({ q: '药', type: 'drug', pageNum: 1, pageSize: 20 });
});
