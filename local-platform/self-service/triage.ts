/*
 * Finds the department to visit by asking one question at a time. triage holds no state: it goes
 * through the session's answers from the top and returns the first question still open, or a
 * result that ends the dialogue. Emergencies and other referrals come before the complaint,
 * dangers before its kind. The sessions are kept by the same functions as in the self-diagnosis.
 */
import type {
  QuestionAnswerThreeServer,
  TriageItem,
} from '../../src/common-modules/question-answer-three/question-answer-three.server';
import { answersFor } from '../framework/operation';
import { currentHealth } from '../health-record/current-health';
import { ownRecordOf } from '../health-record/record';
import {
  FOR_CHILD,
  NO_DANGER,
  OTHER,
  type Owner,
  UNKNOWN,
  complaintIn,
  complaints,
  dangersOf,
  emergencyIn,
  mayBeChild,
  referralFor,
  referralForDangers,
} from './complaints';
import { type SessionAnswers, beginSession, noteAnswers } from './sessions';

const answer = answersFor<QuestionAnswerThreeServer>();

/**
 * Looked up by the department's exact name. One without an entry is still listed, but with an
 * undefined introduction.
 */
const introductions: Record<string, string> = {
  急诊科: '24小时开放，无需预约',
  内科: '说不清原因的不适，先由内科医生检查',
  呼吸内科: '感冒、咳嗽、哮喘和肺部疾病',
  消化内科: '胃、肠、肝、胆和胰腺疾病',
  心血管内科: '高血压、冠心病和心律失常',
  神经内科: '头痛、眩晕、失眠和脑血管疾病',
  内分泌科: '糖尿病、甲状腺疾病和痛风',
  肾内科: '肾炎、肾功能不全和尿路感染',
  泌尿外科: '泌尿系统结石、感染和前列腺疾病',
  骨科: '骨、关节和脊柱疾病',
  康复医学科: '慢性疼痛和手术、受伤后的康复',
  皮肤科: '皮疹、瘙痒和皮肤感染',
  耳鼻咽喉科: '鼻炎、眩晕、听力和咽喉疾病',
  器官移植科: '移植手术和术后随访',
  妇产科: '孕期检查和妇科疾病',
  儿科: '14岁以下儿童的疾病',
};

const result = (display_msg: string, departments: string[]): TriageItem => ({
  layout_type: '4',
  display_msg,
  result_list: departments.map((name) => ({ departmentName: name, departmentIntroduce: introductions[name] })),
});

const text = (qid: string): TriageItem => ({ layout_type: '3', qid, name: '请描述您的症状' });

const choice = (layout_type: '1' | '2', qid: string, name: string, options: string[]): TriageItem => ({
  layout_type,
  qid,
  name,
  options: options.map((option) => ({ name: option })),
});

/** What follows from the answers so far. */
export function triage(answers: SessionAnswers, owner?: Owner): TriageItem {
  if (!answers.has('described')) return text('described');
  // join turns missing answers into empty strings, so no "undefined" gets into the text that is
  // searched. Everything typed or chosen counts together, and a later answer can still bring a
  // referral.
  const words = ['described', 'complaint', 'more'].map((qid) => answers.get(qid)).join(' ');
  if (!emergencyIn(words) && mayBeChild(words) && !answers.has('child')) {
    return choice('1', 'child', FOR_CHILD.question, [FOR_CHILD.yes, FOR_CHILD.no]);
  }
  const referral = referralFor(answers.get('child') === FOR_CHILD.yes ? `${words} 孩子` : words, owner);
  if (referral) return result(referral.advice, [referral.department]);

  const complaint = complaintIn(words);
  if (!complaint) {
    const names = complaints.map(({ name }) => name);
    // Three attempts to understand: the description, then a choice from the list, then a second
    // free text. After that 内科 takes whoever is still not understood.
    if (!answers.has('complaint')) return choice('1', 'complaint', '您最不舒服的是哪一种情况？', [...names, OTHER]);
    if (!answers.has('more')) return text('more');
    return result(UNKNOWN, ['内科']);
  }

  const dangers = answers.get('danger');
  if (!dangers) {
    const question = `关于${complaint.name}，您有没有下面的情况？`;
    return choice('2', 'danger', question, dangersOf(complaint));
  }
  if (dangers !== NO_DANGER) {
    const { advice, department } = referralForDangers(dangers);
    return result(advice, [department]);
  }

  // An answer that fits none of the kinds asks the question again, as the departments depend on
  // it.
  const kind = complaint.kinds.find((item) => item.answer === answers.get('kind'));
  if (!kind) {
    const kinds = complaint.kinds.map((item) => item.answer);
    return choice('1', 'kind', complaint.question, kinds);
  }
  return result('请尽早预约就诊。症状突然加重时，不要等到预约的日子，请立即到急诊科。', kind.departments);
}

export const triageOperations = [
  answer('getSessionResultId', 'PUT', 'b', 'getSessionResultId', (_params, call) => beginSession(call)),

  answer('previewGuidance', 'PUT', 'b', 'queQuestion/', (step, call) => {
    // The step itself is the answer here. Without a qid the list is empty, which makes noteAnswers
    // clear the session, and triage begins with the description again.
    const answers = noteAnswers(step, step.qid ? [step] : [], call);
    return { result: triage(answers, currentHealth(ownRecordOf(call))) };
  }),
];
