/*
 * Tests the lab template page against canned replies for the template tree and the index search.
 * Each test opens the page through `openPage`, then searches or taps, and checks the rows, the
 * shown text, the requests sent or the pages opened.
 */
import { setStage } from '@core/testing/stage';
import { ExamTemplateFilterPage } from './exam-template-filter.page';

describe('the choice of a report template', () => {
  const node = (id: number, parentId: number | null, level: number, reportName: string, reportId = id) => {
    return { id, parentId, level, reportId, reportName };
  };
  // The ids fall from 40, so a result in rising order shows that the page sorted them.
  const sheets = (count: number) =>
    Array.from({ length: count }, (_, index) => node(40 - index, 2, 3, `ABO血型${index}`));
  const hit = (basReportId: number, indexId: number, indexName: string, indexAlias = '') => {
    return { basReportId, basReportName: `报告${basReportId}`, indexId, indexName, indexAlias };
  };

  async function openPage(tree: object[], hits: object[] = []) {
    const stage = setStage(ExamTemplateFilterPage, {
      replies: { 'basReport/getNewReportTree': { tree }, 'basIndex/getReportByIndexName': { list: hits } },
    });
    await stage.enter();
    const search = async (text: string) => {
      stage.page.search(text);
      await stage.settle();
      return stage.page.filteredExamTemplateList.rows;
    };
    return { stage, search };
  }

  // Eight matching names are enough to skip the index search, while seven still cause one request.
  it.each([
    [8, 0],
    [7, 1],
  ])('asks the server for indexes when %s names fit: %s times', async (count, requests) => {
    const { stage, search } = await openPage(sheets(count));
    const results = await search(' abo血 ');
    expect(results.map(({ reportId }) => reportId)).toEqual(
      sheets(count)
        .map(({ id }) => id)
        .reverse(),
    );
    // The text is sent trimmed but in the case typed, although the names are matched regardless of
    // case.
    expect(stage.sent('basIndex/getReportByIndexName')).toEqual(Array(requests).fill({ indexName: 'abo血' }));
  });

  // Of the 20 hits, the first 15 are the three in `found` and twelve of `others`, ids 100 to 111.
  // Two of the three share template 9, and the level 2 node is no result, which leaves 14 rows.
  it('joins what was found by name and by index, and reads the first 15 rows only', async () => {
    const found = [hit(9, 92, '肌酐', 'CREA'), hit(9, 91, '尿素(UREA)', 'UREA'), hit(13, 131, '肌酐')];
    const others = Array.from({ length: 17 }, (_, index) => hit(100 + index, index, '肌酐'));
    const tree = [node(13, 2, 3, '肌酐测定'), node(2, 1, 2, '肌酐类')];
    const { stage, search } = await openPage(tree, [...found, ...others]);
    const shown = await search('肌酐');
    expect(shown.map(({ reportId }) => reportId)).toEqual([
      9, 13, 100, 101, 102, 103, 104, 105, 106, 107, 108, 109, 110, 111,
    ]);
    expect(stage.text).toContain('报告9 包含指标: 尿素(UREA) 肌酐 (CREA)');
    expect(stage.text).toContain('肌酐测定 包含指标: 肌酐');

    // Blanks start no search, so the earlier results stay; only an empty text takes them away.
    await search('  ');
    expect(stage.text).toContain('肌酐测定 包含指标');
    await search('');
    expect(stage.text).not.toContain('包含指标');
  });

  // Node 5 names a parent that is not in the list, so it does not appear. Template id 0 leads to
  // the same message from the tree and from a search result.
  it('shows the tree in the order of its ids, and opens no template without data', async () => {
    const tree = [
      node(4, 2, 3, '血糖'),
      node(3, 2, 3, '血脂', 0),
      node(5, 99, 3, '无'),
      node(2, 1, 2, '生化'),
      node(1, null, 1, '化验单'),
    ];
    const { stage } = await openPage(tree, [hit(0, 1, '总胆固醇')]);
    expect(stage.text).toMatch(/化验单 生化2 血脂 血糖$/);
    await stage.tap('血脂');
    stage.page.search('血脂');
    await stage.settle();
    await stage.tap('包含指标');
    expect(stage.told).toEqual(Array(2).fill('该报告单模板数据正在完善中，敬请期待'));
    expect(stage.opened).toEqual([]);

    stage.page.search('');
    await stage.tap('血糖');
    expect(stage.opened).toEqual([
      ['health-record/index-report/report-update', expect.objectContaining({ options: { examTemplateIdList: [4] } })],
    ]);
  });
});
