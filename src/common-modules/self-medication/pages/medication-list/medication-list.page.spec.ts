/*
 * Checks the list of matched drugs: its paging, what a row shows, where a tap leads, and what is
 * said without any drugs. Each test gives openList() the replies in the order in which the
 * requests will use them up.
 */
import { setStage } from '@core/testing/stage';
import { MedicationListPage } from './medication-list.page';

const DRUGS = 'medicationCorrespondDrug/findCorrespondDrugByMap';

const drug = (drugName: string, more: object = {}) => ({ drugName, drugIds: '7,8', ...more });

async function openList(...pages: unknown[]) {
  vi.spyOn(console, 'warn').mockReturnValue();
  // The test environment may lack this observer; the stub never reports anything, so pages after
  // the first come only by calling more().
  vi.stubGlobal(
    'IntersectionObserver',
    class {
      observe() {}
      disconnect() {}
    },
  );
  // Holds name and active as well, to show that only id and degree reach the server.
  const params = { symptoms: [{ id: 3, degree: 1, name: '发热', active: true }] };
  const stage = setStage(MedicationListPage, { params, replies: { [DRUGS]: () => pages.shift() } });
  await stage.enter();
  return stage;
}

it('asks for the same page again when it has brought nothing', async () => {
  // Ten drugs fill a page of pageSize 10, so a further page may follow.
  const full = Array.from({ length: 10 }, (_, index) => drug(`药${index}`));
  const stage = await openList(full, null, [drug('最后的药')]);
  for (let scrolls = 0; scrolls < 3; scrolls++) await stage.page.medicationList.more();
  const symptomList = [{ symptomId: 3, degree: 1 }];
  // After page 1, the first more() gets null for page 2, the second asks for page 2 again and gets
  // one drug. The third sends nothing, as a page with fewer than ten was the last.
  expect(stage.sent(DRUGS)).toEqual([1, 2, 2].map((pageNum) => ({ pageNum, pageSize: 10, symptomList })));
  expect(stage.text).toContain('最后的药');
});

it('shows what a drug is, what it costs and how well it matches, and opens it where there are records', async () => {
  const stage = await openList([
    drug('甲', { drugType: 0, drugPrice: '12.50', score: 0.57, description: '<b>清热</b><img src="x" onerror="a()">' }),
    drug('乙', { drugType: 5, drugPrice: 8, score: 0.1234, drugIds: null }),
  ]);
  // 0.57 * 100 is 56.99999999999999 in floating point, so this also checks the rounding.
  expect(stage.text).toContain('甲清热 中药 ¥12.50 相关度57%');
  // Type 5 has no label, so the price follows the name directly.
  expect(stage.text).toMatch(/乙\s*¥8 相关度12.34%/);
  // The description is shown as HTML, but its event handler must not reach the page.
  expect(stage.element.querySelector('[onerror]')).toBeNull();
  await stage.tap('乙');
  expect(stage.told).toEqual(['对不起, 没有查询到本地相关药物信息']);
  await stage.tap('甲');
  expect(stage.opened).toEqual([['self-medication/local-medication-list', { drugIds: '7,8' }]]);
});

// An empty page is an answer; null is a failure.
it.each([
  ['没有查询相关症状对应的药物', []],
  ['服务器响应异常', null],
])('says "%s"', async (text, page) => {
  expect((await openList(page)).text).toContain(text);
});
