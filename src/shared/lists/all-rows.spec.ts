/*
 * Runs `allRows` against three ways in which a server may page, and expects the same 2006 rows in
 * order.
 */
import { firstValueFrom, of } from 'rxjs';
import { allRows } from './all-rows';
import type { PageRequest } from './paged-list';

/**
 * No multiple of 1000 or 300, so the last page with rows is a short one.
 */
const everybody = Array.from({ length: 2006 }, (_, id) => ({ id }));
const pagesOf =
  (most: number) =>
  ({ pageNum, pageSize }: PageRequest) => {
    // With at most 300 rows, page 2 holds ids 300 to 599.
    const size = Math.min(pageSize, most);
    return everybody.slice((pageNum - 1) * size, pageNum * size);
  };

it.each([
  ['keeps to the page asked for', pagesOf(Infinity)],
  ['sends fewer rows a page', pagesOf(300)],
  ['always sends all', () => everybody],
])('leaves nobody out and names nobody twice where the server %s', async (_, answer) => {
  expect(
    await firstValueFrom(
      allRows(
        (page) => of(answer(page)),
        ({ id }) => id,
      ),
    ),
  ).toEqual(everybody);
});
