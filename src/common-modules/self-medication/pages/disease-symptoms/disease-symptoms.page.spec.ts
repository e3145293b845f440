/*
 * Plays through ticking symptoms, choosing degrees and going on to the drugs, and checks what the
 * next page is given. The second test covers a symptom list that never comes.
 */
import { setStage } from '@core/testing/stage';
import { DiseaseSymptomsPage } from './disease-symptoms.page';

const SYMPTOMS = 'medicationCorrespondDrug/findSymptomList';

it('takes ticked symptoms with their degrees, which stay when one is unticked', async () => {
  // The index serves as id, so the first symptom has id 0 and would be lost by a check for a
  // truthy id.
  const symptoms = ['发热', '咳嗽', '头痛'].map((name, id) => ({ id, name, interpretation: '说明' }));
  const stage = setStage(DiseaseSymptomsPage, { params: { diseaseId: 7 }, replies: { [SYMPTOMS]: symptoms } });
  await stage.enter();
  await stage.tap('咳嗽');
  await stage.tap('选好了');
  expect(stage.told).toEqual(['请完整勾选已选症状的对应程度']);
  await stage.tap('轻度');

  await stage.tap('发热');
  await stage.tap('重度');
  // Unticks the fever after its degree was set; the next step must leave it out, while its degree
  // remains for a later tick.
  await stage.tap('发热');
  await stage.tap('选好了');
  await stage.tap('发热');
  await stage.tap('选好了');
  const chosen = stage.opened.map(([, params]) => (params as { symptoms: object[] }).symptoms);
  const [fever, cough] = [expect.objectContaining({ id: 0, degree: 1 }), expect.objectContaining({ id: 1, degree: 0 })];
  // Cough alone goes first, then both. Fever leads in the second although it was ticked later,
  // because the order is that of the server's list.
  expect(chosen).toEqual([[cough], [fever, cough]]);
});

it('offers another try where no symptoms have come, and leads on all the same', async () => {
  const stage = setStage(DiseaseSymptomsPage, { params: { diseaseId: 7 } });
  await stage.enter();
  expect(stage.text).toContain('服务器响应异常, 请稍后');
  await stage.tap('刷新');
  expect(stage.sent(SYMPTOMS)).toEqual(Array(2).fill({ medicationDiseaseId: 7 }));
  await stage.tap('选好了');
  expect(stage.opened).toEqual([['self-medication/medication-list', { symptoms: [] }]]);
});
