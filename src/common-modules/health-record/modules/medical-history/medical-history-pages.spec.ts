/*
 * Runs the list, detail and edit pages of diseases, family diseases and operations on a stage with
 * canned server replies, keyed by request path. One table opens each page with and without the
 * right to change things, another varies a single operation on its detail page. The last group
 * taps through the editors and compares what they send or tell.
 */
import type { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { type Scene, readText, setStage } from '@core/testing/stage';
import { ownRecordState } from '@shared/health-record/health-record-page-state';
import type { OperationRecord } from '@shared/health-record/server/medical-history.server';
import { DiseaseHistoryDetailPage } from './pages/disease-history-detail/disease-history-detail.page';
import { DiseaseHistoryListPage } from './pages/disease-history-list/disease-history-list.page';
import { DiseaseHistoryUpdatePage } from './pages/disease-history-update/disease-history-update.page';
import { FamilyDiseaseHistoryDetailPage } from './pages/family-disease-history-detail/family-disease-history-detail.page';
import { FamilyDiseaseHistoryListPage } from './pages/family-disease-history-list/family-disease-history-list.page';
import { FamilyDiseaseHistoryUpdatePage } from './pages/family-disease-history-update/family-disease-history-update.page';
import { OperationDetailPage } from './pages/operation-detail/operation-detail.page';
import { OperationListPage } from './pages/operation-list/operation-list.page';
import { OperationUpdatePage } from './pages/operation-update/operation-update.page';

const disease = {
  id: 3,
  diseaseName: '痛风',
  diseaseDesc: '右足红肿',
  startDateStr: '2019-11-02',
  endDateStr: '2019-11-20',
  treatment: '秋水仙碱',
};
const relative = { id: 4, content: '高血压', examDateStr: '1995-05-01', familyRelation: '爸爸' };
/**
 * The doctors stand one to a line in a single text, and the middle line is empty here. The detail
 * page shows it as '林若溪,,高远', and the editor has to send it back unchanged.
 */
const transplant = {
  id: 5,
  operationName: '肾移植术',
  operationDateStr: '2020-03-01',
  hospital: '市一医院',
  operationTypeId: 1,
  operationDoc: '林若溪\n\n高远',
  operationResult: '顺利',
  diagnosis: 'IgA肾病',
  antibody: '阴性',
  rejectionFlag: 2,
  infectionSituation: '无',
  doctors: '林若溪',
  diseaseYears: '9',
  dialysisYears: '2',
  organSourcesId: 1,
  organSourcesRelationship: '亲属肾移植',
  organSourcesRelatives: '母-女',
  transplantId: 0,
};
/**
 * Diseases come in two lists, the first of them null here, and the list page is still expected to
 * show both headings. The other kinds come as one array.
 */
const replies = {
  'recHistory/read/list': { list: null, hisList: [disease] },
  'recHistory/read/detail': disease,
  'recFamily/read/list': [relative],
  'recFamily/read/detail': relative,
  'recOperation/read/list': [transplant],
  'recOperation/read/detail': transplant,
};

const healthRecordPageState = ownRecordState(1001);

/**
 * A scene replaces the defaults key by key and does not merge them: `params` without an `id` open
 * an editor for a new record, and `replies` with one path leave no others.
 */
const enter = async <T>(page: Type<T>, scene: Scene = {}) => {
  const stage = setStage(page, { replies, params: { healthRecordPageState, id: 5 }, ...scene });
  await stage.enter();
  return stage;
};

describe('the pages of histories', () => {
  it.each<[string, Type<unknown>, string, string[]]>([
    ['diseases', DiseaseHistoryListPage, '现病史既往病史痛风时间：2019-11-02 至 2019-11-20', ['新增', '删除']],
    ['a disease', DiseaseHistoryDetailPage, '开始时间：2019-11-02结束时间：2019-11-20', ['编辑']],
    ['the editor of a disease', DiseaseHistoryUpdatePage, '2019-11-02', ['保存']],
    ['family diseases', FamilyDiseaseHistoryListPage, '高血压1995-05-01', ['新增', '删除']],
    ['a family disease', FamilyDiseaseHistoryDetailPage, '检查时间：1995-05-01家族关系：爸爸', ['编辑']],
    ['the editor of a family disease', FamilyDiseaseHistoryUpdatePage, '1995-05-01', ['保存']],
    ['operations', OperationListPage, '肾移植术市一医院', ['新增', '删除']],
    ['an operation', OperationDetailPage, '手术类型：肾移植手术医生：林若溪,,高远手术结果：顺利', ['编辑']],
    ['the editor of an operation', OperationUpdatePage, '市一医院', ['保存', '添加医生', '保存']],
  ])('show a reader %s, and no way to change anything', async (_name, page, shown, controls) => {
    // 2 offers the controls and 1 none, while the same text has to be shown for both.
    for (const [permissionReportIndex, offered] of [
      [2, controls],
      [1, []],
    ] as const) {
      // The second round sets up a page within the same test, where the module is not reset by
      // itself.
      TestBed.resetTestingModule();
      const state = { ...healthRecordPageState, permissionReportIndex };
      const stage = await enter(page, { params: { healthRecordPageState: state, id: 5 } });
      expect(stage.text).toContain(shown);
      const buttons = [...stage.element.querySelectorAll('ion-button, ion-item-option')];
      // Controls without text are left out. The rest must match in order and number, so the editor
      // of an operation needs 保存 twice.
      expect(buttons.map(readText).filter(Boolean)).toEqual(offered);
    }
  });
});

describe('an operation', () => {
  const ofDonor = '肾脏来源类型：';
  const ofRelative = '来源亲属关系：';
  // The fields about the kidney's source stay filled in when `organSourcesId` is 2 or
  // `operationTypeId` is 4, so the page has to hide them by those values.
  it.each<[OperationRecord | undefined, string[], string[]]>([
    [{}, ['是否发生排斥反应：否', '移植物：无肾脏来源：活体', `${ofDonor}亲属肾移植${ofRelative}母-女`], []],
    [{ organSourcesRelationship: '公民器官捐献' }, [`${ofDonor}公民器官捐献`], [ofRelative]],
    [{ organSourcesId: 2 }, ['肾脏来源：尸体'], [ofDonor, ofRelative]],
    [{ operationTypeId: 4, operationDoc: '' }, ['手术类型：泌尿系手术手术结果：'], ['抗体', '肾脏来源', '手术医生']],
    [{ operationName: '', operationDateStr: '', operationTypeId: 0 }, ['该记录已被删除'], ['市一医院']],
    [undefined, ['该记录已被删除'], []],
  ])('with %j shows %j and not %j', async (changes, shown, hidden) => {
    // `undefined` stands for a reply without a record. One whose name, date and type are all empty
    // must read as deleted too, although its hospital is still filled in.
    const record = changes && { ...transplant, ...changes };
    const { text } = await enter(OperationDetailPage, { replies: { 'recOperation/read/detail': record } });
    for (const part of shown) expect(text).toContain(part);
    for (const part of hidden) expect(text).not.toContain(part);
  });
});

describe('the editors of histories', () => {
  const owner = { newPatientUserId: 1001 };
  it.each([
    ['a disease', DiseaseHistoryUpdatePage, 'recHistory', disease],
    ['a family disease', FamilyDiseaseHistoryUpdatePage, 'recFamily', { ...relative, remark: '' }],
    ['an operation', OperationUpdatePage, 'recOperation', transplant],
  ])('send %s as it is on file', async (_name, page, path, stored) => {
    const stage = await enter<{ saveForm(): Promise<void> }>(page);
    await stage.tap('保存');
    // The id comes from the page's params and not from the record: the disease is stored with 3
    // and sent with 5.
    expect(stage.sent(path)).toEqual([{ ...stored, ...owner, id: 5 }]);
    expect(stage.closedWith).toHaveLength(1);
  });

  const day = '2026-03-01';
  // Each row expects just the first thing missing, which fixes the order of the checks: for an
  // operation the name, then the date, then the type.
  it.each<[string, Type<{ form: object; saveForm(): Promise<void> }>, object, string]>([
    ['a disease', DiseaseHistoryUpdatePage, {}, '疾病名称未填写！'],
    ['a disease', DiseaseHistoryUpdatePage, { diseaseName: '痛风' }, '开始时间未选择！'],
    ['a family disease', FamilyDiseaseHistoryUpdatePage, { content: '痛风', examDateStr: day }, '请填写完整信息！'],
    ['an operation', OperationUpdatePage, {}, '请选择手术名称！'],
    ['an operation', OperationUpdatePage, { operationName: '阑尾切除术' }, '请选择手术时间！'],
    ['an operation', OperationUpdatePage, { operationName: '阑尾切除术', operationDateStr: day }, '请选择手术类型！'],
  ])('do not send %s without what it needs: %#', async (_name, page, entered, told) => {
    const stage = await enter(page, { params: { healthRecordPageState } });
    Object.assign(stage.page.form, entered);
    await stage.tap('保存');
    expect([stage.told, stage.requests]).toEqual([[told], []]);
  });

  it('tells of a disease that ends before it begins, and saves it all the same', async () => {
    const stage = await enter(DiseaseHistoryUpdatePage, { params: { healthRecordPageState } });
    const { form } = stage.page;
    Object.assign(form, { diseaseName: '痛风', startDateStr: '2026-03-02' });
    // There is no end date yet, so this call has to stay silent. The single message expected below
    // comes from the second call, when the end is a day before the start.
    stage.page.changeDate();
    form.endDateStr = day;
    stage.page.changeDate();
    expect(stage.told).toEqual(['结束时间不能早于开始时间！']);
    await stage.tap('保存');
    expect(stage.sent('recHistory')).toMatchObject([{ id: undefined, startDateStr: '2026-03-02', endDateStr: day }]);
  });

  it('keep the other doctors of an operation when one is removed', async () => {
    const stage = await enter(OperationUpdatePage);
    await stage.tap('添加医生');
    // The text on file makes three entries, the blank one included, so index 3 is the doctor just
    // added. The blank entry is the one that goes.
    stage.page.form.operationDoctors[3] = '孙立群';
    await stage.tap('删除医生');
    await stage.tap('保存');
    expect(stage.sent('recOperation')).toMatchObject([{ operationDoc: '林若溪\n高远\n孙立群' }]);
  });
});
