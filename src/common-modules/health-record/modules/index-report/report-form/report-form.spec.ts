/*
 * Checks the way of a report's values into `ReportForm`, from templates, a saved report or a
 * sheet, and out again to the body that the server gets. The tests share one provider and one set
 * of templates. Rows are copies of the templates' indexes, but `syncReferenceValue` writes to the
 * templates as well. Tests that run after it therefore meet '5-6' as the reference value of index
 * 122.
 */
import type { OcrIndex } from '@shared/health-record/ocr-records';
import type { ExamTemplateDef } from '../index-report.server';
import { type ReportForm, templatesById } from './report-form';
import { emptyForm, formOfReport, formOfSheet } from './report-forms';
import { ReportUpdateProvider } from './report-update-provider';

/**
 * An index is 'digital' unless a test says otherwise, so `collectValues` wants a number for it.
 * Its code doubles as its name.
 */
const template = (examTemplateId: number, ...indexes: [indexId: number, code: string, type?: string][]) =>
  ({
    examTemplateId,
    examTemplateName: `模板${examTemplateId}`,
    isAccessoryExam: false,
    indexList: indexes.map(([indexId, indexCode, indexType = 'digital']) => {
      return { indexId, indexCode, indexName: indexCode, indexType, indexUnit: 'g', referenceValue: '1-2' };
    }),
  }) satisfies ExamTemplateDef;

/** As the server sends them, the later one first. */
const templates = templatesById([
  template(12, [121, 'ALT'], [122, 'AST']),
  template(5, [51, 'PRO', 'text'], [52, 'SG']),
]);
const groups = (form: ReportForm) =>
  form.reportView.map(({ groupName, indexSequence }) => [groupName, ...indexSequence.map(({ indexId }) => indexId)]);
const provider = new ReportUpdateProvider();

describe('the form of a report', () => {
  it('saves what is filled in, in the order of the templates, whatever the order on the screen', () => {
    const form = emptyForm(templates);
    expect(groups(form)).toEqual([
      ['模板5', 51, 52],
      ['模板12', 121, 122],
    ]);
    const { 51: protein, 121: alt, 122: ast } = form.reportFormData;
    // Only the entries of the view turn round. `collectValues` walks the templates, so 121 is
    // still expected before 122.
    form.reportView[1].indexSequence.reverse();
    Object.assign(ast, { indexValue: '30', indexUnit: 'mg' });
    // The empty `indexUnit` falls back to `unit`, which gives 'U/L'.
    Object.assign(alt, { indexValue: '+12.', indexUnit: '', unit: 'U/L' });
    // Blanks count as nothing filled in. As 52 has no value either, template 5 drops out of
    // `examList` altogether.
    protein.indexValue = '  ';
    expect(form.collectValues()).toEqual({
      examList: [
        {
          examTemplateId: 12,
          indexValueList: [
            { indexId: 121, indexValue: '+12.', indexUnit: 'U/L' },
            { indexId: 122, indexValue: '30', indexUnit: 'mg' },
          ],
        },
      ],
    });
    // Only a numeric index wants a number, and the first in the order of the templates is named.
    protein.indexValue = '弱阳性';
    ast.indexValue = '01';
    alt.indexValue = ' 5';
    // PRO is of type 'text', so its words pass although its template comes first. ALT is checked
    // with its leading blank and fails, and `find` stops there, before it gets to AST.
    expect(form.collectValues().wrong).toBe(alt);
  });

  it('keeps the row that two lines of a sheet share until both are gone, and offers its index again then', () => {
    // PRO belongs to template 5 although its line says 12: rows are looked up by code alone and
    // take the template in which the code was found.
    const lines: OcrIndex[] = ['AST', 'AST', 'PRO'].map((index_id) => ({ basReportId: 12, index_id, value: 7 }));
    const form = formOfSheet({}, templates, provider.createReportIndexListWithOCRList(lines, templates));
    const offered = () => form.missingIndexes().map(({ indexId }) => indexId);
    // `splice` takes the entry out of the view before `removeIndex` looks whether the index is
    // still shown. The other way round the entry would find itself, and the row would stay.
    const removeFirst = () => form.removeIndex(form.reportView[0].indexSequence.splice(0, 1));
    expect([groups(form), offered()]).toEqual([[['扫描结果', 122, 122, 51]], [52, 121]]);
    removeFirst();
    expect(form.reportFormData[122].indexValue).toBe('7');
    removeFirst();
    expect([groups(form), offered()]).toEqual([[['扫描结果', 51]], [52, 121, 122]]);
    // The group of a sheet has no `examTemplateId`, so it takes indexes of any template.
    form.addIndexes(form.missingIndexes().filter(({ indexId }) => indexId !== 52));
    expect(groups(form)).toEqual([['扫描结果', 51, 121, 122]]);
  });

  it('puts an added index at the end of its own template’s group', () => {
    const form = emptyForm(templates);
    form.removeIndex(form.reportView[1].indexSequence.splice(0, 1));
    // 121 comes back with the key '12' as its template, which has to match the group's number 12
    // and must not land in template 5.
    form.addIndexes(form.missingIndexes());
    expect(groups(form)).toEqual([
      ['模板5', 51, 52],
      ['模板12', 122, 121],
    ]);
  });

  it('shows a saved report with its own values, and no part of one whose template is gone', () => {
    // The id is text where the template has a number, and the undefined unit must not overwrite
    // the template's 'g'.
    const saved = {
      indexId: '122',
      indexValue: '30',
      indexUnit: undefined,
      indexAnomaly: 'high',
      referenceValue: '3-4',
    };
    const report = {
      checkTime: '2026-12-01 08:30:00',
      hospitalId: 301,
      examList: [{ examTemplateId: '12', indexList: [{ indexId: 999, indexValue: '1' }, saved] }],
    };
    const form = formOfReport(report, templates);
    expect([form.checkTime, groups(form)]).toEqual(['2026-12-01', [['模板12', '122']]]);
    expect(form.rows).toEqual([expect.objectContaining({ ...saved, indexName: 'AST', indexUnit: 'g' })]);
    // A missing template stops the whole report, while a missing index such as 999 is just left
    // out.
    expect(() => formOfReport(report, {})).toThrow();
  });

  it('takes over what is normal at another hospital, and keeps values that it does not know', () => {
    const form = emptyForm(templates);
    form.reportFormData[121].indexValue = '9';
    const elsewhere = template(12, [122, 'AST']);
    elsewhere.indexList[0].referenceValue = '5-6';
    form.syncReferenceValue([elsewhere]);
    // Rows come in ascending order of id, 51, 52, 121, 122, so just the last takes '5-6'.
    expect(form.rows.map(({ referenceValue }) => referenceValue)).toEqual(['1-2', '1-2', '1-2', '5-6']);
    expect(form.collectValues().examList).toHaveLength(1);
  });
});

describe('what was read from a sheet', () => {
  it('becomes a row, in the order of the sheet, where a template has the index', () => {
    const read = (line: Partial<OcrIndex>) =>
      provider.createReportIndexListWithOCRList([{ basReportId: 12, index_id: 'AST', ...line }], templates)[0];
    expect(read({ index_id: 'PIT' })).toBeUndefined();
    // The unit that was read goes to `unit`, while `indexUnit` keeps the template's 'g'.
    expect(read({ value: 7.2, unit: 'U/L', error_tip: '请核对', sequence: 3, originName: '谷草转氨酶' })).toMatchObject(
      {
        indexId: 122,
        examTemplateId: '12',
        indexValue: '7.2',
        indexUnit: 'g',
        unit: 'U/L',
        errorTip: true,
        sequence: 3,
        indexName: '谷草转氨酶',
      },
    );
    // Another unit than the template's wants a look, too.
    expect([read({ unit: 'G' }).errorTip, read({ unit: 'mg' }).errorTip]).toEqual([false, true]);
    // A measured 0 must survive as '0', which `||` in place of `??` would turn into empty text.
    const values = [0, '0', '', null, undefined].map((value) => read({ value }).indexValue);
    expect([values, read({}).indexName]).toEqual([['0', '0', '', '', ''], 'AST']);
  });

  it('needs each template once', () => {
    // Ids become numbers before duplicates go and before sorting; sorted as text, 101 and 12 would
    // stand before 5.
    const lines = [12, '5', 12, 101].map((basReportId) => ({ basReportId, index_id: '' }));
    expect(provider.getExamTemplateIdListFromOCRList(lines)).toEqual([5, 12, 101]);
  });
});

it('sends a place on the sheet only where there is one, and an id only for a saved report', () => {
  const value = { indexId: 1, indexValue: '5', indexUnit: 'g' };
  const form = {
    healthRecordUserId: 1001,
    checkTime: '2026-12-01',
    reportImageUrl: '',
    hospitalName: '市一院',
    hospitalId: 301,
    examList: [{ examTemplateId: 12, indexValueList: [{ ...value, sequence: 3 }, { ...value, sequence: 0 }, value] }],
  };
  const body = {
    newPatientUserId: 1001,
    checkTime: '2026-12-01',
    reportImageUrl: '',
    hospitalName: '市一院',
    hospitalId: 301,
    examDetails: [{ basReportId: 12, dailyIndexInfoList: [{ ...value, sequence: 3 }, value, value] }],
  };
  // `toStrictEqual` also minds keys that are undefined, so a `sequence` of 0 has to vanish with
  // its key, and so does `examId` without a `reportId`.
  expect(provider.formatReportSubmitData(form)).toStrictEqual(body);
  expect(provider.formatReportSubmitData({ ...form, reportId: 7 })).toStrictEqual({ ...body, examId: 7 });
});
