/*
 * Checks the night hours and then the drug page as a whole, entered on a stage with canned server
 * replies keyed by request path. The cases cover which parts of the page a reply brings out, and
 * where its taps lead.
 */
import { PopoverUtils } from '@core/overlays/popover-utils';
import { setStage } from '@core/testing/stage';
import { DrugInfoPage, isNight } from './drug-info.page';

it('is night from five in the afternoon to five in the morning', () => {
  // Tests both edges: 16 is still day and 17 is night, 4 is still night and 5 is day.
  expect([16, 17, 23, 0, 4, 5].map(isNight)).toEqual([false, true, true, true, true, false]);
});

describe('the page of a drug', () => {
  const detail = [{ id: 1, fieldName: '适应症', content: '高血压，血脂' }];
  const matched = [{ id: 511, name: '高血压', type: 'disease' }];
  const insert = { keywords: [{ keyword: '高血压', matched }], detail };

  // Replies must be given before the page is entered, since entering is what requests the data.
  // The backUrl is there to be followed into the link test below.
  const open = async (replies: Record<string, unknown>) => {
    const info = { show_id: 701, show_msg: '氨氯地平片', type: 'drug' };
    const providers = [{ provide: PopoverUtils, useValue: {} }];
    const stage = setStage(DrugInfoPage, { params: { info, backUrl: 'group/inquiry' }, replies, providers });
    await stage.enter();
    return stage;
  };

  // An empty keyword list still counts as a complete insert, whereas a missing one hides the
  // sections but keeps the reminder. Null behaves like the missing list; only undefined empties
  // the page.
  it.each<[string, unknown, hasReminder: boolean, hasSections: boolean]>([
    ['with link words', insert, true, true],
    ['without any in its text', { keywords: [], detail }, true, true],
    ['without their list', { detail }, true, false],
    ['with null', null, true, false],
    ['without data', undefined, false, false],
  ])('shows a reply %s', async (_what, reply, ...shown) => {
    const { text } = await open({ 'pelkin/read/detail': reply });
    expect(['请仔细阅读说明书并在医生的指导下使用', '【适应症】'].map((part) => text.includes(part))).toEqual(shown);
  });

  it('offers no prices and no other drugs where there are none', async () => {
    const stage = await open({ 'pelkin/read/detail': insert, 'drug/onLineQueryDrugPrice': { rows: [] } });
    expect(stage.text).not.toMatch(/价格|推荐/);
  });

  it('leads to prices, other drugs and what its text names', async () => {
    const rows = [{ drugName: '氨氯地平片', retailPrice: 24.5 }];
    const other = { show_id: 702, show_msg: '缬沙坦胶囊' };
    const stage = await open({
      'pelkin/read/detail': { ...insert, otherDrugList: [other] },
      'drug/onLineQueryDrugPrice': { rows },
    });
    expect(stage.text).toMatch(/同类药物推荐缬沙坦胶囊$/);
    await stage.tap('价格');
    await stage.tap('缬沙坦胶囊');
    const link = stage.element.querySelector<HTMLElement>('drug-info-component a');
    link!.click();
    // The tapped link carries backUrl on to the next page, while the recommended drug is opened
    // without it. The match's id and name arrive as show_id and show_msg.
    expect(stage.opened).toEqual([
      ['pelkin-bot/drug-price-list', { items: rows }],
      ['pelkin-bot/drug-info/702', { info: other }],
      [
        'pelkin-bot/pelkin-detail/511',
        { info: { show_id: 511, show_msg: '高血压', type: 'disease' }, backUrl: 'group/inquiry' },
      ],
    ]);
  });
});
