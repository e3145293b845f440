/*
 * Opens the interpretation page with hand-made results and checks which words it shows and where
 * its taps lead. The helpers build the two shapes that have to meet: an index named in the advice,
 * and a sheet that lists indexes by id. Navigation is judged by the parameters pushed, because the
 * detail page finds its place from them.
 */
import { setStage } from '@core/testing/stage';
import type { AbnormalIndex, ReportInterpretation } from '@shared/health-record/report-interpretation';
import { ResultExplanationPage } from './result-explanation.page';

const index = (indexId: number | string, name: string): AbnormalIndex => ({ indexId, name, indexValue: '5' });
const template = (templateName: string, ...ids: (number | string)[]) => ({
  templateName,
  indexList: ids.map((indexId) => ({ indexId, indexName: `指标${indexId}` })),
});

describe('an interpretation', () => {
  const open = (pageInfo: ReportInterpretation) => setStage(ResultExplanationPage, { params: { pageInfo } });

  it('leads from an index to the first sheet that holds it', async () => {
    // Index 1 stands in both sheets and leads to position 0, the first. The overview entry 血脂 has
    // index 3, found at position 1. The text "2" does not equal the number 2, so 丙 opens nothing.
    const pageInfo = {
      adviseArray: [
        { abnormalIndexTitle: '异常', abnormalIndexDetail: [index(1, '甲'), index(9, '乙'), index('2', '丙')] },
      ],
      checkedOverview: [{ templateName: '血脂', indexId: 3 }],
      templateList: [template('血常规', 1, 2), template('血脂', 3, 1), template('无')],
    };
    const stage = open(pageInfo);
    // 乙 stands in no sheet, and 丙 is another index than the one with the number 2.
    for (const name of ['甲', '乙', '丙', '血脂']) await stage.tap(name);
    expect(stage.opened).toEqual([
      ['report-analyser/examination-detail', { pageInfo, tempIndex: 0, anchorIndex: 1 }],
      ['report-analyser/examination-detail', { pageInfo, tempIndex: 1, anchorIndex: 3 }],
    ]);
  });

  it.each<[string, ReportInterpretation, string[], string[]]>([
    ['of normal values', { adviseArray: [], checkedOverview: [] }, ['定期随访即可。'], ['健康状况评估', '诊疗建议：']],
    ['that judges nothing', {}, ['数据解读'], ['定期随访即可。', '健康状况评估']],
    [
      'without advice',
      {
        adviseArray: [{ abnormalIndexTitle: '血脂异常', abnormalIndexDetail: [index(1, '甲')], diagnosisAdvise: [] }],
        checkedOverview: [],
      },
      ['健康状况评估', '1\u00a0\u00a0血脂异常', '结果：'],
      ['诊疗建议：', '正常范围'],
    ],
    [
      'with advice',
      { adviseArray: [{ abnormalIndexTitle: '血脂异常', diagnosisAdvise: [{ no: 1, advise: '少吃<b>肥肉</b>' }] }] },
      ['诊疗建议：', '1. 少吃肥肉'],
      ['结果：'],
    ],
  ])('%s', (_title, pageInfo, shown, hidden) => {
    const text = open(pageInfo).text;
    // \s also matches the no-break spaces of the expected heading, which become plain spaces
    // before the comparison.
    for (const words of shown) expect(text).toContain(words.replace(/\s+/g, ' '));
    for (const words of hidden) expect(text).not.toContain(words);
  });

  it('shows ten sheets, and all of them a page further', async () => {
    // Positions count from 0, so 第9份 is the tenth sheet and 第10份 the first one left out.
    const pageInfo = { templateList: Array.from({ length: 25 }, (_, position) => template(`第${position}份`)) };
    const stage = open(pageInfo);
    stage.page.tabNum = 2;
    expect(stage.text).toContain('第9份');
    expect(stage.text).not.toContain('第10份');
    await stage.tap('查看更多');
    expect(stage.opened).toEqual([['report-analyser/examination-detail', { pageInfo }]]);
  });
});
