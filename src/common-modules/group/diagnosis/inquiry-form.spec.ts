/*
 * Puts an InquiryForm through the edits of a doctor and checks what answer() makes of them. A plan
 * comes in with treat(), the test then changes treatmentText or the disease, and answer() decides
 * afresh from the text as it stands whether the drugs and indexes of the plan go along. The first
 * table covers whole plans that are kept or lost, the second one single drugs that the wording
 * keeps or stops.
 */
import { InquiryForm } from './inquiry-form';
import type { TreatmentPlan } from './treatment-step';

const anaemia = { diseaseId: 4, diseaseName: '肾性贫血' };
const gout = { diseaseId: 2, diseaseName: '高尿酸血症' };
const withDrug: TreatmentPlan = {
  step: { treatmentList: ['降尿酸药物：非布司他片'], indexList: '7', indexNames: '尿酸' },
  modes: [{ id: 200, remark: '', drug: { id: 2000, drugId: 709, drugName: '非布司他片' } }],
};
/**
 * The choice sent for withDrug takes the id of the drug entry, 2000, and not its drugId, 709.
 */
const modeList = [{ modeId: 200, drugId: 2000 }];
const urgent: TreatmentPlan = { step: { dataType: -1, remark: '请当天来院' } };
/**
 * The text ends with a line break, so what a case appends with += begins a line of its own and
 * leaves the lines of the plan whole.
 */
const recommended = '当前的治疗方案为：\n降尿酸药物：非布司他片\n您必须补充的指标为：\n尿酸\n';

it.each<[string, (form: InquiryForm) => void, text: string, isSent: boolean]>([
  ['as it was recommended', () => undefined, recommended, true],
  ['as the doctor has revised it', (form) => (form.treatmentText += '多喝水'), `${recommended}多喝水`, true],
  [
    'also after the disease was corrected below what the doctor has added',
    (form) => {
      form.treatmentText += '多喝水';
      form.diagnose({ disease: anaemia });
    },
    `${recommended}多喝水`,
    true,
  ],
  [
    'also when it was cut and pasted back',
    (form) => {
      form.treatmentText = '';
      form.treatmentText = recommended;
    },
    recommended,
    true,
  ],
  ['not in the place of which another one has come', (form) => form.treat(urgent), '请当天来院', false],
  [
    'not once the doctor has erased it for own words',
    (form) => {
      // Both the drug and the index are still named afterwards, yet no whole line of the plan is
      // left, and that is what the form looks for.
      form.treatmentText = ' \n';
      form.treatmentText = '非布司他片吃完为止，复查\n尿酸';
    },
    '非布司他片吃完为止，复查\n尿酸',
    false,
  ],
  [
    'not for another disease, once only the doctor’s own words are left',
    (form) => {
      form.treatmentText += '多喝水';
      form.diagnose({ disease: anaemia });
      form.treatmentText = '多喝水';
    },
    '多喝水',
    false,
  ],
  ['not for another disease', (form) => form.diagnose({ disease: anaemia }), '', false],
  ['not without its disease', (form) => form.remove('disease'), '', false],
  [
    'with the disease, whatever else the patient has',
    (form) => form.diagnose({ disease: { ...gout, diseaseId: '2' } }),
    recommended,
    true,
  ],
])('sends the drugs and indexes of a treatment plan: %s', (_title, act, text, isSent) => {
  const form = new InquiryForm();
  // The disease has to come before the plan: going from no disease to id 2 counts as a change, and
  // diagnose() would drop a plan whose text is still untouched.
  form.diagnose({ disease: gout });
  form.treat(withDrug);
  act(form);
  const { definitionContent, modeList, indexList } = form.answer();
  expect(definitionContent).toBe(text);
  expect({ modeList, indexList }).toEqual(
    isSent ? { modeList, indexList: '7' } : { modeList: undefined, indexList: undefined },
  );
});

it('keeps the doctor’s own words when the disease changes', () => {
  const form = new InquiryForm();
  form.diagnose({ disease: gout });
  form.treat(withDrug);
  form.treatmentText = '低嘌呤饮食';
  form.diagnose({ disease: anaemia });
  expect([form.recommended, form.treatmentText, form.answer().modeList]).toEqual(['', '低嘌呤饮食', undefined]);
});

it('keeps the drugs of a plan of one line, in which the doctor has gone on writing, when the disease changes', () => {
  const form = new InquiryForm();
  form.diagnose({ disease: gout });
  // This plan is the single line "请当天来院". The doctor writes on in that line, so it is found as a
  // part of the text, not as an equal line.
  form.treat({ ...urgent, modes: withDrug.modes });
  form.treatmentText += '，带上病历';
  form.diagnose({ disease: anaemia });
  expect(form.answer()).toMatchObject({
    definitionContent: '请当天来院，带上病历',
    modeList,
  });
  // The plan has not named it.
  form.treatmentText += '，停用非布司他片';
  expect(form.answer()).toMatchObject({ modeList: undefined });
});

// Each case replaces the drug line alone. The headings of the plan stay, so indexList remains "7"
// even where the drug is dropped. A "停" right after the name, as in "，暂停一周", stops the drug; one
// further on, as in "后如有不适请停药", does not.
it.each([
  ['继续服用非布司他片，剂量不变', modeList],
  ['降尿酸药物：非布司他片，每日半片，不要漏服', modeList],
  ['服用非布司他片后如有不适请停药', modeList],
  ['降尿酸药物：非布司他片，不要自行停药', modeList],
  ['降尿酸药物：先复查，暂不用药', undefined],
  ['停用非布司他片，改用苯溴马隆片', undefined],
  ['停用降尿酸药物：非布司他片', undefined],
  ['降尿酸药物：非布司他片\n非布司他片先停一周', undefined],
  ['暂不服用非布司他片', undefined],
  ['请勿服用非布司他片', undefined],
  ['降尿酸药物：非布司他片，暂停一周', undefined],
])('offers a drug of the plan only as long as the doctor recommends it: %s', (line, offered) => {
  const form = new InquiryForm();
  form.treat(withDrug);
  form.treatmentText = recommended.replace('降尿酸药物：非布司他片', line);
  expect(form.answer()).toMatchObject({ modeList: offered, indexList: '7' });
});

it('offers a drug of which the plan itself says when to stop it', () => {
  const form = new InquiryForm();
  // The second line would stop the drug if the doctor had written it. As a line of the plan it is
  // left out of the search for such words.
  const treatmentList = ['降尿酸药物：非布司他片', '出现皮疹时停用非布司他片'];
  form.treat({ ...withDrug, step: { ...withDrug.step, treatmentList } });
  form.treatmentText += '多喝水';
  expect(form.answer()).toMatchObject({ modeList });
});
