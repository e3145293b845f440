/*
 * Holds the treatment plans as fixed data and finds the one for a disease. Each plan takes its id
 * and name from the disease dictionary and adds the states to ask about, the groups of drugs to
 * choose from and the checks before and after. Nothing here enforces a choice: optional, urgent
 * and caution only tell the caller how to present and treat a plan.
 */
import { diseases } from '../../dictionary/diseases';

/** A way to treat. What the doctor has to mind stands in the name, what the patient has to mind in the advice. */
interface Mode {
  name: string;
  /**
   * A condition or warning for the doctor. Left out where there is nothing to mind, as with the
   * calcium channel blockers.
   */
  caution?: string;
  /** With several drugs, since the app chooses an only one by itself. */
  optional?: boolean;
  /**
   * Ids from the drug dictionary, the same numbers by which recommended-drugs.ts looks up its
   * offers.
   */
  drugIds: number[];
  advice: string;
}

/** How a disease is treated after a transplant: each plan goes from the patient's state to drugs and to the next checks. */
export interface Plan {
  /**
   * Comes from the dictionary through plan(), as does the name, so the two cannot drift apart from
   * it.
   */
  diseaseId: number;
  diseaseName: string;
  /** Those that need a doctor's hands end the plan. */
  states: { name: string; urgent?: true }[];
  /**
   * Belongs to the state marked urgent. In each plan below that is the last state, and there is
   * just one.
   */
  urgentAdvice: string;
  /**
   * Heads the choice among the modes. For anaemia both modes are optional, and only this text says
   * that at least one is wanted.
   */
  question: string;
  modes: Mode[];
  /** Codes of indexes: those that the doctor may want before choosing, and those that show the effect. */
  checksBefore: string[];
  /**
   * May repeat a code from checksBefore, as HGB does for anaemia, so that the values can be
   * compared.
   */
  checksAfter: string[];
  /**
   * From 1 for low tacrolimus to 12 for diabetes.
   */
  weeks: number;
}

/**
 * The disease is passed whole and its two fields are barred from the rest by Omit, so a plan
 * cannot be written with an id that belongs to another name.
 */
const plan = ({ id, name }: { id: number; name: string }, more: Omit<Plan, 'diseaseId' | 'diseaseName'>): Plan => ({
  diseaseId: id,
  diseaseName: name,
  ...more,
});

/**
 * One plan for each disease. The lookup below takes the first match, so a second plan for the same
 * disease would never be found.
 */
export const treatmentPlans: readonly Plan[] = [
  plan(diseases.lowTacrolimus, {
    states: [
      { name: '最近漏服过药，没有不适' },
      { name: '按时服药，没有不适' },
      { name: '发热、尿量减少或移植肾区胀痛', urgent: true },
    ],
    urgentAdvice: '请当天来院，检查肾功能、他克莫司浓度和移植肾超声，由移植医生判断是否有排斥反应。',
    question: '请选择免疫抑制药物',
    modes: [
      {
        name: '钙调磷酸酶抑制剂',
        caution: '剂型之间不可自行互换，剂量按谷浓度调整',
        drugIds: [711, 716],
        advice: '剂量按医生开具的处方，每天在固定时间服用，漏服后不要一次补两次的量',
      },
      {
        name: '抗增殖药物',
        caution: '备孕和怀孕者禁用',
        drugIds: [712, 718],
        advice: '按医生开具的处方服用，不要自行停药',
      },
      {
        name: '糖皮质激素',
        optional: true,
        drugIds: [713, 728],
        advice: '早餐后服用，不要突然停药',
      },
    ],
    checksBefore: ['ALT', 'HGB'],
    checksAfter: ['FK506', 'CREA'],
    weeks: 1,
  }),
  plan(diseases.anaemia, {
    states: [{ name: '没有不适，或只有轻度乏力' }, { name: '胸闷、心慌，或大便发黑', urgent: true }],
    urgentAdvice: '请当天来院，检查血常规和大便潜血，查明有没有出血。',
    question: '请至少选择一种治疗',
    modes: [
      {
        name: '口服铁剂',
        caution: '铁蛋白或转铁蛋白饱和度偏低时',
        optional: true,
        drugIds: [724, 725],
        advice: '与霉酚酸类药物间隔两小时以上，大便颜色变深是正常的',
      },
      {
        name: '促红细胞生成素',
        caution: '血红蛋白低于 100 g/L 时考虑，先控制好血压',
        optional: true,
        drugIds: [726, 727],
        advice: '由医护人员注射，期间每天测量血压',
      },
    ],
    checksBefore: ['HGB'],
    checksAfter: ['HGB', 'RBC'],
    weeks: 4,
  }),
  plan(diseases.uricAcid, {
    states: [{ name: '最近没有关节红肿疼痛' }, { name: '正在发作，或两周内发作过', urgent: true }],
    urgentAdvice: '请先来院处理关节发作，缓解后再由医生决定何时开始降尿酸。不要自行服用布洛芬等止痛药，以免损伤肾脏。',
    question: '请选择降尿酸治疗',
    modes: [
      {
        name: '降尿酸药物',
        caution: '正在服用硫唑嘌呤者禁用，有心血管疾病者慎用',
        drugIds: [709],
        advice: '按医生开具的处方服用，关节疼痛时联系医生',
      },
    ],
    checksBefore: ['CREA', 'ALT'],
    checksAfter: ['UA', 'CREA'],
    weeks: 4,
  }),
  plan(diseases.lipids, {
    states: [{ name: '没有肌肉酸痛' }, { name: '肌肉酸痛无力，或尿色加深', urgent: true }],
    urgentAdvice: '请当天来院，检查肌酸激酶和肾功能。正在服用他汀类药物的，先联系医生再服下一次。',
    question: '请选择调脂治疗',
    modes: [
      {
        name: '他汀类药物',
        caution: '正在服用环孢素者不选阿托伐他汀',
        drugIds: [722, 705],
        advice: '每天服用一次，出现肌肉酸痛时联系医生',
      },
    ],
    checksBefore: ['ALT'],
    checksAfter: ['LDL', 'ALT'],
    weeks: 6,
  }),
  plan(diseases.diabetes, {
    states: [{ name: '没有不适，只是化验值偏高' }, { name: '口干多尿伴恶心呕吐，或神志不清', urgent: true }],
    urgentAdvice: '请立即就近急诊，检查血糖、血酮和电解质。',
    question: '请选择降糖治疗',
    modes: [
      {
        name: '口服降糖药',
        caution: '肾小球滤过率低于 45 时不新用二甲双胍',
        drugIds: [720, 703],
        advice: '按医生开具的处方服用，每周至少测三次空腹血糖',
      },
      {
        name: '联合用药',
        caution: '肾功能不全者慎用格列美脲，以免低血糖',
        optional: true,
        drugIds: [721, 704],
        advice: '按医生开具的处方服用，随身带葡萄糖片，心慌、出汗时立即服用',
      },
    ],
    checksBefore: ['EGFR'],
    checksAfter: ['GLU', 'HBA1C'],
    weeks: 12,
  }),
  plan(diseases.pressure, {
    states: [{ name: '没有不适' }, { name: '头痛、视物模糊或胸痛', urgent: true }],
    urgentAdvice: '请立即就近急诊。',
    question: '请选择降压治疗',
    modes: [
      {
        name: '钙通道阻滞剂',
        drugIds: [701],
        advice: '每天固定时间服用，早晚各量一次血压',
      },
      {
        name: '血管紧张素受体拮抗剂',
        caution: '血钾偏高、移植肾动脉狭窄、备孕和怀孕者禁用',
        optional: true,
        drugIds: [702, 723],
        advice: '每天固定时间服用，两周内复查肾功能和血钾',
      },
    ],
    checksBefore: ['CREA'],
    checksAfter: ['SBP', 'DBP'],
    weeks: 2,
  }),
];

/**
 * Both sides are compared as text, because an id may come as 3 or as "3". A disease without a plan
 * gives undefined, which the caller has to handle.
 */
export const treatmentPlanFor = (diseaseId: number | string) =>
  treatmentPlans.find((item) => String(item.diseaseId) === String(diseaseId));
