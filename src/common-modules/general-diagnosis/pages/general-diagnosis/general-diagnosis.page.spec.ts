/*
 * Runs the disease page and the symptom page on a test stage with prepared replies. The first test
 * steers the order in which replies arrive, the second walks symptoms through their degrees, and
 * the third opens the symptom page without a disease.
 */
import { RequestFailure } from '@core/http/server-reply';
import { setStage } from '@core/testing/stage';
import { Subject } from 'rxjs';
import { GeneralDiagnosisInfoPage } from '../general-diagnosis-info/general-diagnosis-info.page';
import { GeneralDiagnosisPage } from './general-diagnosis.page';

const TYPES = 'medicationCorrespondDrug/findDiseaseTypeList';
const DISEASES = 'medicationCorrespondDrug/findDiseaseList';
const SYMPTOMS = 'medicationCorrespondDrug/findSymptomList';

it('shows the diseases of the selected type, in whatever order they come, and the former ones until then', async () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  // The ids are the array positions 0, 1 and 2, so a type's id also finds its reply in the list of
  // subjects.
  const types = ['呼吸', '消化', '皮肤'].map((cnAbbreviation, id) => ({ id, cnAbbreviation }));
  const replies = types.map(() => new Subject<object>());
  const diseases = ({ medicationDiseaseId }: { medicationDiseaseId: number }) => replies[medicationDiseaseId];
  const stage = setStage(GeneralDiagnosisPage, { replies: { [TYPES]: types, [DISEASES]: diseases } });
  const answer = async (id: number, diseaseName: string) => {
    replies[id].next([{ id: 9, diseaseName }]);
    replies[id].complete();
    await stage.settle();
  };
  await stage.enter();
  // The page has already selected the first type by itself, so this tap sends nothing. That is why
  // the requests checked below hold the id 0 only once.
  await stage.tap('呼吸');
  await answer(0, '感冒');
  await stage.tap('消化');
  await stage.tap('皮肤');
  expect(stage.text).toMatch(/感冒$/);
  await answer(2, '湿疹');
  // The reply for the second type comes after that for the third, which is the selected one, and
  // must not replace its diseases.
  await answer(1, '胃炎');
  expect(stage.text).toMatch(/湿疹$/);
  expect(stage.sent(DISEASES)).toEqual([0, 1, 2].map((medicationDiseaseId) => ({ medicationDiseaseId })));

  // A completed subject gives later subscribers no value, so asking for the first type again needs
  // a new one.
  replies[0] = new Subject();
  await stage.tap('呼吸');
  expect(stage.text).toMatch(/湿疹$/);
  replies[0].error(new RequestFailure());
  await stage.settle();
  expect(stage.text).not.toContain('湿疹');
});

it('takes a symptom from none through present and severe back to none, and explains the last one', async () => {
  const symptoms = [
    { id: 1, name: '发热', interpretation: '体温高' },
    { id: 2, name: '咳嗽' },
  ];
  const stage = setStage(GeneralDiagnosisInfoPage, { params: { item: { id: 7 } }, replies: { [SYMPTOMS]: symptoms } });
  await stage.enter();
  const button = (name: string) => stage.page.symptomList.value!.find((symptom) => symptom.name === name)!;
  // 发热 goes to 0, 1, -1 and 0, and 咳嗽 to 0 and 1, which gives the degrees 0 and 1 expected below.
  // The fourth step ends at none, so the general prompt returns.
  for (const [name, explained] of [
    ['发热', '体温高'],
    ['发热', '体温高'],
    ['咳嗽', '测试专用说明'],
    ['发热', '请根据您的症状进行选择'],
    ['发热', '体温高'],
    ['咳嗽', '测试专用说明'],
  ]) {
    stage.page.weigh(button(name));
    expect(stage.text).toContain(explained);
  }
  await stage.tap('开始诊断');
  const symptomList = [
    { symptomId: 1, degree: 0 },
    { symptomId: 2, degree: 1 },
  ];
  expect(stage.opened).toEqual([['general-diagnosis/general-diagnosis-drug', { symptomList }]]);
});

it('asks for no symptoms without a disease', async () => {
  const stage = setStage(GeneralDiagnosisInfoPage);
  await stage.enter();
  await stage.tap('开始诊断');
  // Nothing is requested, yet the drug page still opens, with an empty list rather than a missing
  // one.
  expect([stage.requests, stage.opened]).toEqual([
    [],
    [['general-diagnosis/general-diagnosis-drug', { symptomList: [] }]],
  ]);
});
