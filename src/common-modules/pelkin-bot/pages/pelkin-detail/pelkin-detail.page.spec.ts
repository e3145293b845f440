/*
 * Opens the knowledge page with different entries and checks which requests it sends, what it
 * shows for each shape of reply, and where its links and its way back lead. openPage enters the
 * page once, as the requests start on entering and not on creation.
 */
import { PopoverUtils } from '@core/overlays/popover-utils';
import { type Scene, setStage } from '@core/testing/stage';
import type { BotMatchedEntity } from '../../pelkin-bot.server';
import { PelkinDetailPage } from './pelkin-detail.page';

const section = { id: 1, fieldName: '概述', content: '<p>血糖偏高。</p>' };
const detail = {
  keywords: [{ keyword: '血糖', matched: [{ id: 1501, name: '空腹血糖', type: 'index' }] }],
  detail: [section],
};

const openPage = async (scene: Scene) => {
  const stage = setStage(PelkinDetailPage, { ...scene, providers: [{ provide: PopoverUtils, useValue: {} }] });
  await stage.enter();
  return stage;
};

describe('a knowledge page', () => {
  // Each row gives the kind, the fields of the entry, the address asked and the parameters
  // expected. A hospital is asked for by its hospital_id, 301, and not by the show_id 7.
  it.each<[string, Partial<BotMatchedEntity>, string, object]>([
    ['a disease', { type: 'disease' }, 'pelkin/read/detail', { id: 7, type: 'disease' }],
    [
      'some sections',
      { type: 'drug', show_field_id: '1,2' },
      'pelkin/read/detail',
      { id: 7, fieldIds: '1,2', type: 'drug' },
    ],
    ['a hospital', { type: 'hospital', hospital_id: 301 }, 'medHospital/read/detail', { id: 301, fieldId: '' }],
    ['a diagnosed disease', { type: 'tDisease' }, 'tDisease/read/diseaseDetail', { diseaseId: 7 }],
    ['any other kind', { type: 'clinical_crisis' }, 'tDisease/read/diseaseDetail', { diseaseId: 7 }],
  ])('asks for %s, once', async (_kind, fields, path, expected) => {
    const params = { info: { show_id: 7, show_msg: '甲', ...fields } };
    const stage = await openPage({ params, replies: { [path]: detail, 'drug/findRelateContent': [] } });
    // Coming back must send nothing, as both loaders have a value by now. The empty list of
    // related content counts as one.
    await stage.enter();
    expect(stage.sent(path)).toEqual([expected]);
    expect(stage.sent('drug/findRelateContent')).toEqual([{ id: 7, type: fields.type }]);
    expect(stage.text).toContain('血糖偏高');
  });

  // The last number counts the links: 血糖 is a keyword only in the first reply, so only there does
  // the text contain one.
  it.each<[string, unknown, string, number]>([
    ['sections with link words', detail, '血糖偏高', 1],
    ['sections alone', [section], '血糖偏高', 0],
    ['sections without a text', [{ ...section, content: '' }], '暂无数据', 0],
    ['nothing', undefined, '暂无数据', 0],
  ])('shows a reply of %s', async (_what, reply, text, links) => {
    const params = { info: { show_id: 7, type: 'disease' } };
    const stage = await openPage({ params, replies: { 'pelkin/read/detail': reply } });
    expect(stage.text).toContain(text);
    expect(stage.element.querySelectorAll('a')).toHaveLength(links);
  });

  it('hands the way home on to what its links open, drugs too', async () => {
    // The second entry must be ignored, as a link opens its first match.
    const matched = [{ id: 703, name: '二甲双胍片', type: 'drug' }, { id: 8 }];
    const reply = { keywords: [{ keyword: '血糖', matched }], detail: [section] };
    const params = { info: { show_id: 7, type: 'disease' }, backUrl: 'group/inquiry' };
    const stage = await openPage({ params, replies: { 'pelkin/read/detail': reply } });
    await stage.tap('血糖');
    const info = { show_id: 703, show_msg: '二甲双胍片', type: 'drug' };
    // A linked drug opens in this same kind of page, with the backUrl passed along.
    expect(stage.opened).toEqual([['pelkin-bot/pelkin-detail/703', { info, backUrl: 'group/inquiry' }]]);
    stage.page.popToPelkin();
    expect(stage.returnedTo).toEqual(['group/inquiry']);
  });

  it('shows a text without asking for more', async () => {
    const params = {
      info: { show_id: 7, type: 'symptom', show_name: '头晕', show_msg: '', show_content: '请先坐下。' },
    };
    const stage = await openPage({ params });
    // The title comes from show_name, the text from the entry itself, and no request goes out.
    expect([stage.text, stage.requests]).toEqual(['头晕请先坐下。', []]);
    stage.page.popToPelkin();
    expect(stage.returnedTo).toEqual(['pelkin-bot/pelkin-bot-home']);
  });
});
