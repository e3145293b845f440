/*
 * Leads a doctor through the treatment of a confirmed disease, one step at a time. doctorDiagnosis
 * starts a Treatment for the patient, and the other step operations fetch it through
 * underTreatment, change its list of steps and mostly reply with shownStep for the last one. Ids
 * sent to the app are computed from the disease id and a position, and stepAfter turns them back
 * into steps. An answer sent to the patient in the meantime makes the treatment start over.
 */
import type { DiagnosisServer } from '../../src/common-modules/group/diagnosis/diagnosis.server';
import type { ModeChoice, TreatmentMode, TreatmentStep } from '../../src/common-modules/group/diagnosis/treatment-step';
import type { Id } from '../../src/core/http/server-reply';
import { diseaseOf } from '../dictionary/diseases';
import { indexNamed } from '../dictionary/examinations';
import { drugOf } from '../dictionary/drugs';
import { type Call, Refusal, answersFor, required } from '../framework/operation';
import { type World, worldPart } from '../framework/world';
import { type Plan, treatmentPlanFor, treatmentPlans } from './records/treatment-plans';
import { smartAnswersTo } from './records/conversations';
import { patientOf } from './patients';

const answer = answersFor<DiagnosisServer>();

/** The steps of every plan; their ids are the disease's times 100 plus their place here. */
const STEPS = ['state', 'urgent', 'drugs', 'plan', 'checks'] as const;
type Step = (typeof STEPS)[number];
/** The states to choose from have ids of their own, from here on. */
const FIRST_STATE = 50;

/**
 * Kept by patient and changed in place. The steps are never empty: they begin with 'state', and
 * going back stops at one.
 */
interface Treatment {
  diseaseId: number;
  diseaseName: string;
  /** From the first step to the one under way. */
  steps: Step[];
  /** By mode. */
  drugs: Map<string, number>;
  /** How many smart diagnoses the patient had when it last went on. */
  answers: number;
}

/** What doctors have confirmed, and how far its treatment has come, by patient. */
const treatments = worldPart(() => new Map<number, Treatment>());

/**
 * Gives the stored treatment itself, or undefined where nothing has been confirmed.
 */
export const confirmedDisease = (world: World, patientUserId: number) => treatments(world).get(patientUserId);

const answersTo = (world: World, patientUserId: number) => smartAnswersTo(world, patientUserId).length;

/** A patient whom the caller treats, with the plan for what the patient has. */
function underTreatment(call: Call, id: Id) {
  const { userId } = patientOf(call, id, 'doctor');
  const treatment = treatments(call.world).get(userId);
  // Needs an earlier doctorDiagnosis. A disease without a plan can be confirmed, too, and is
  // refused only here, when its steps are asked for.
  if (!treatment) throw new Refusal('请先为患者确诊疾病');
  const plan = treatmentPlanFor(treatment.diseaseId);
  if (!plan) throw new Refusal(`“${treatment.diseaseName}”暂无智能推荐方案，请直接填写治疗方案`);
  return { userId, treatment, plan };
}

/**
 * For disease 7, 'drugs' is at place 2 and gets 702, while its first state gets 750. The order of
 * STEPS is thus part of the ids, and inserting a step changes those after it.
 */
const idOf = ({ diseaseId }: Plan, step: Step) => diseaseId * 100 + STEPS.indexOf(step);
const indexIds = (codes: string[]) => codes.map((code) => indexNamed(code).indexId).join();
const indexNames = (codes: string[]) => codes.map((code) => indexNamed(code).indexName).join('、');
const targets = (codes: string[]) =>
  codes.map((code) => ({ conditionTargetId: code, conditionTargetName: indexNamed(code).indexName }));

/**
 * Ids come from positions: for disease 7 the second mode is 701 and its third drug 7012. A mode
 * can hold ten drugs at most, as an eleventh in mode 701 would get 7020, the id of the first drug
 * in mode 702. Reordering modes or drugs changes what an id refers to.
 */
const modesOf = ({ diseaseId, modes }: Plan): (TreatmentMode & { advice: string; name: string })[] =>
  modes.map(({ name, caution, optional, drugIds, advice }, position) => {
    const id = diseaseId * 100 + position;
    const drugList = drugIds.map((drugId, place) => {
      return { id: id * 10 + place, drugId, drugName: drugOf(drugId).showName };
    });
    return { id, name, advice, remark: caution ? `${name}（${caution}）` : name, multiple: !!optional, drugList };
  });

/** The names of the drugs that a doctor recommends with an answer. */
export const recommendedDrugs = (choices: ModeChoice[]): string[] =>
  treatmentPlans
    .flatMap((plan) => modesOf(plan).flatMap(({ drugList }) => drugList ?? []))
    .filter(({ id }) => choices.some(({ drugId }) => Number(drugId) === id))
    .map(({ drugName }) => drugName);

/** What the patient is to take: the names of the drugs, never a dose, which only the prescription gives. */
function linesFor(plan: Plan, { drugs }: Treatment): string[] {
  return modesOf(plan).flatMap(({ id, name, advice, drugList }) => {
    // Modes are keyed by their id as text, as treatmentStep stores them. An optional mode that was
    // passed over finds no drug and gives no line.
    const drug = drugList?.find((item) => item.id === drugs.get(String(id)));
    return drug ? [`${name}：${drug.drugName}，${advice}。`] : [];
  });
}

function shownStep(plan: Plan, treatment: Treatment): TreatmentStep {
  // The last step is the one under way, and there is always one.
  const step = treatment.steps.at(-1)!;
  const base = { treatmentMainId: idOf(plan, step) };
  const disease = plan.diseaseName;
  switch (step) {
    case 'state':
      return {
        ...base,
        disease,
        manual: '请选择患者目前的情况',
        selectList: plan.states.map(({ name }, index) => ({ id: plan.diseaseId * 100 + FIRST_STATE + index, name })),
      };
    case 'urgent':
      return { ...base, dataType: -1, remark: plan.urgentAdvice };
    case 'drugs':
      return {
        ...base,
        disease,
        manual: plan.question,
        dataList: modesOf(plan).map(({ id, remark, multiple, drugList }) => ({ id, remark, multiple, drugList })),
        indexArray2: targets(plan.checksBefore),
        indexList2: indexIds(plan.checksBefore),
        indexNames2: indexNames(plan.checksBefore),
      };
    case 'plan':
      return { ...base, disease, treatmentTime: `${plan.weeks}周后评估效果`, treatmentList: linesFor(plan, treatment) };
    case 'checks':
      return {
        ...base,
        disease,
        treatmentTime: `请患者${plan.weeks}周后复查`,
        treatmentMessage: '请患者在健康档案中记录每天的用药',
        treatmentList: linesFor(plan, treatment),
        indexArray: targets(plan.checksAfter),
        indexList: indexIds(plan.checksAfter),
        indexNames: indexNames(plan.checksAfter),
      };
  }
}

/** Where a step or a chosen state leads. */
function stepAfter(plan: Plan, mainId: Id | undefined): { from: Step; to: Step } {
  // Undoes the sums in idOf and shownStep. For disease 7, 751 gives place 51 and so the second
  // state, and 702 gives place 2, 'drugs'. A missing id gives NaN, which matches nothing and ends
  // in the refusal.
  const place = Number(mainId) - plan.diseaseId * 100;
  const state = plan.states[place - FIRST_STATE];
  if (state) return { from: 'state', to: state.urgent ? 'urgent' : 'drugs' };
  if (STEPS[place] === 'drugs') return { from: 'drugs', to: 'plan' };
  if (STEPS[place] === 'plan') return { from: 'plan', to: 'checks' };
  // Also reached with the ids of 'urgent' and 'checks', from which nothing leads on, and with that
  // of 'state' itself, where one of the states has to be chosen.
  throw new Refusal('治疗方案已更新，请退出后重新打开');
}

function moveOn(world: World, userId: number, treatment: Treatment, { from, to }: { from: Step; to: Step }) {
  // The doctor may have gone back, and the server not have heard of it.
  const reached = treatment.steps.indexOf(from);
  // Refuses a step that this treatment has not reached, such as one left on the screen after a new
  // diagnosis.
  if (reached < 0) throw new Refusal('治疗方案已更新，请退出后重新打开');
  // Steps after the one answered are dropped. With state, drugs and plan behind it, choosing an
  // urgent state leaves state and urgent.
  treatment.steps = [...treatment.steps.slice(0, reached + 1), to];
  // Brings the count up to date, so that only answers sent from now on restart the treatment.
  treatment.answers = answersTo(world, userId);
}

/** The treatment of what a patient has, step by step. */
export const groupTreatmentOperations = [
  answer('treatmentDiseaseList', 'POST', 'g', 'circle/', () =>
    treatmentPlans.map(({ diseaseId, diseaseName }) => ({ diseaseId, diseaseName })),
  ),

  answer('doctorDiagnosis', 'POST', 'g', 'circle/', ({ diseaseId, patientUserId }, call) => {
    const { userId } = patientOf(call, patientUserId, 'doctor');
    const { id, name } = diseaseOf(required({ diseaseId }, 'diseaseId'));
    const answers = answersTo(call.world, userId);
    // Replaces any earlier treatment of the patient, along with its steps and chosen drugs.
    treatments(call.world).set(userId, {
      diseaseId: id,
      diseaseName: name,
      steps: ['state'],
      drugs: new Map(),
      answers,
    });
  }),

  answer('underwayStep', 'POST', 'g', 'circle/', ({ patientUserId }, call) => {
    const { userId, treatment, plan } = underTreatment(call, patientUserId);
    // A plan that the patient has been sent begins again.
    if (answersTo(call.world, userId) > treatment.answers) treatment.steps = ['state'];
    return shownStep(plan, treatment);
  }),

  answer('nextStep', 'POST', 'g', 'circle/', ({ treatmentMainId, patientUserId }, call) => {
    const { userId, treatment, plan } = underTreatment(call, patientUserId);
    moveOn(call.world, userId, treatment, stepAfter(plan, treatmentMainId));
    return shownStep(plan, treatment);
  }),

  answer('treatmentStep', 'POST', 'g', 'circle/', ({ treatmentMainId, patientUserId, modeList = [] }, call) => {
    const { userId, treatment, plan } = underTreatment(call, patientUserId);
    // Worked out before the choices are checked, so an outdated id is refused as such and not as a
    // missing drug.
    const next = stepAfter(plan, treatmentMainId);
    const chosen = new Map(modeList.map(({ modeId, drugId }) => [String(modeId), Number(drugId)]));
    for (const { id, multiple, name, drugList } of modesOf(plan)) {
      const drugId = chosen.get(String(id));
      const isOffered = drugList?.some((drug) => drug.id === drugId);
      // A mode without a choice is refused unless it is optional, and a chosen drug has to be
      // among those of its own mode.
      if (drugId === undefined ? !multiple : !isOffered) throw new Refusal(`请选择${name}`);
    }
    // Stored only once every mode has passed, and before shownStep, whose lines are made from it.
    treatment.drugs = chosen;
    moveOn(call.world, userId, treatment, next);
    return shownStep(plan, treatment);
  }),

  answer('resetBackTreatment', 'POST', 'g', 'circle/', ({ patientUserId }, call) => {
    const { treatment } = underTreatment(call, patientUserId);
    // Removes the step under way but never the first. The chosen drugs stay until treatmentStep
    // replaces them.
    if (treatment.steps.length > 1) treatment.steps.pop();
  }),
];
