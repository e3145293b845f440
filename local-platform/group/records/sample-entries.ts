/*
 * Builds sample data for a conversation: one smart diagnosis and a run of nine entries of
 * different kinds. entriesOfEveryKind takes the reminder id and the texts of its smart diagnosis
 * from sampleSmartAnswer, so that both describe the same message. Dates are counted back through
 * daysAgo at each call, so the samples keep their age.
 */
import { AnswerType, type ConversationEntry } from '../../../src/shared/conversation/conversation';
import { indexNamed } from '../../dictionary/examinations';
import { daysAgo } from '../../framework/days';
import type { SmartAnswer } from './conversations';
import { offersOf } from './recommended-drugs';

/** The smart diagnosis among the entries. The patient has yet to supply what it asks for. */
export const sampleSmartAnswer = (): SmartAnswer => ({
  messageReminderId: 41,
  circleId: 501,
  doctorUserId: 2001,
  createTime: `${daysAgo(21)} 10:30:00`,
  sent: {
    expertCircleId: 501,
    patientUserId: 1001,
    doctorUserId: 2001,
    definitionDisease: '患有的疾病为：2型糖尿病。\n建议您优先检查以下项目并补充的指标：\n1、尿常规',
    definitionContent:
      '当前的治疗方案为：\n口服降糖药：二甲双胍片，按医生开具的处方服用。\n您必须补充的指标为：\n空腹血糖、糖化血红蛋白',
    message: '',
    isNewMessage: true,
    diseaseName: '2型糖尿病',
    diseaseId: 1,
    diseaseReportList: '16',
    indexList: ['GLU', 'HBA1C'].map((code) => indexNamed(code).indexId).join(),
  },
});

/**
 * The day counts back from today and becomes createTime; it does not reach the finished entry
 * itself.
 */
type Sample = Partial<ConversationEntry> & { day: number };

/** Whatever a conversation can hold besides texts, all about the question with this id. */
export function entriesOfEveryKind(questionId: number): ConversationEntry[] {
  const { messageReminderId, sent } = sampleSmartAnswer();
  // Shared by the entry that was sent and the one that came back. The history id 8201, and 8202
  // further down, have to match the ids that sent-questionnaires.ts starts with, or the
  // questionnaires cannot be opened.
  const questionnaire = {
    answerType: AnswerType.Questionnaire,
    questionnaireTemplateId: 82,
    questionnaireTemplateName: '高血压患者居家监测',
    questionnaireHistoryId: 8201,
    questionnaireState: 1,
  };
  // Oldest first. Ids follow from the place in this list, so a sample put in the middle shifts
  // those after it.
  const samples: Sample[] = [
    { day: 39, audioFileUrl: '/api/i/demo/voice.wav' },
    { day: 38, content: '化验单请这样拍，字要清楚、完整。', imageList: ['/api/i/articles/photo.svg'] },
    { day: 37, ...questionnaire },
    { day: 36, type: 'question', ...questionnaire },
    {
      day: 30,
      answerType: AnswerType.Diagnosis,
      result: '慢性肾脏病 2 期\n2 型糖尿病',
      plan: '低盐、优质低蛋白饮食。\n缬沙坦每日一次，每次一粒，早饭后服用。\n碳酸钙D3片、多糖铁复合物每日一次，随餐服用；甲泼尼龙按移植科医嘱。',
      drugInfoList: offersOf(['缬沙坦胶囊', '碳酸钙D3片', '多糖铁复合物胶囊', '甲泼尼龙片']),
    },
    {
      day: 21,
      answerType: AnswerType.SmartDiagnosis,
      messageReminderId,
      result: sent.definitionDisease,
      plan: sent.definitionContent,
    },
    { day: 20, answerType: AnswerType.RecommendedReply, content: '请按时复查，如有不适及时就医。' },
    {
      day: 14,
      answerType: AnswerType.Article,
      ecArticleId: 9006,
      articleTitle: '糖尿病患者的一天：监测、饮食与运动如何安排',
    },
    {
      day: 5,
      ...questionnaire,
      questionnaireTemplateId: 83,
      questionnaireTemplateName: '门诊前的准备',
      questionnaireHistoryId: 8202,
      questionnaireState: 0,
    },
  ];
  return samples.map(({ day, type = 'answer', ...more }, index) => {
    // Question 7 gets 7000, 7001 and so on, which keeps the ids of different questions apart for
    // up to a thousand samples.
    const id = questionId * 1000 + index;
    // What comes from the patient, of type 'question', has no answerId.
    const answerId = type === 'answer' ? id : undefined;
    return { type, id, answerId, questionId, createTime: `${daysAgo(day)} 10:30:00`, ...more };
  });
}
