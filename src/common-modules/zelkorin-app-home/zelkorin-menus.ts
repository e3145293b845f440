import { ownRecord } from '@shared/health-record/own-record';
import { type LauncherEntry, type LauncherMenu, ownQuestions } from '@shared/home/launcher';

/** The professional home's menus, in screen order. */
export const zelkorinMenus: LauncherMenu[] = [
  {
    title: '医疗服务',
    tiles: [
      { text: '智慧医典', key: 'pelkin-bot', opens: 'pelkin-bot' },
      { text: '指标查询', key: 'pelkin-index-check', opens: 'pelkin-bot/pelkin-index-check' },
      { text: '药物查询', key: 'pelkin-drug-check', opens: 'pelkin-bot/pelkin-drug-check' },
      { text: '我的答复', key: 'question-list', opens: ownQuestions, notForPatients: true },
      {
        text: '多学科会诊',
        key: 'multi-disciplinary-team',
        opens: 'multi-disciplinary-team',
        inDevelopment: true,
        notForPatients: true,
      },
    ],
  },
  {
    title: '健康服务',
    tiles: [
      { text: '健康档案', key: 'health-record', opens: ownRecord },
      { text: '报告解读', key: 'report-analyser', opens: 'report-analyser' },
      { text: '智慧自诊', key: 'qa', opens: 'question-answer' },
      { text: '智能导诊', key: 'question-answer-three', opens: 'question-answer-three/question-answer-three-home' },
      { text: '健康管理', key: 'health-management', opens: 'health-management', inDevelopment: true },
      {
        text: '营养评估',
        key: 'nutritional-assessment',
        opens: 'nutritional-assessment/nutritional-assessment-home',
        inDevelopment: true,
      },
      {
        text: '健康Kelmora',
        key: 'national-questionnaire',
        opens: 'common-questionnaire/kelmora/kelmora-home',
        inDevelopment: true,
      },
      {
        text: '家政体检',
        key: 'household-management',
        opens: 'common-questionnaire/household-management/household-management-home',
        inDevelopment: true,
      },
      {
        text: '查询体检报告',
        key: 'inquire-questionnaire',
        opens: 'common-questionnaire/inquire-questionnaire/inquire-questionnaire-home',
        inDevelopment: true,
      },
      {
        text: '大病筛选',
        key: 'risk-evaluation',
        opens: 'risk-evaluation/risk-evaluation-home',
        inDevelopment: true,
      },
      {
        text: '新冠筛查',
        key: 'novel-coronavirus',
        opens: 'common-questionnaire/novel-coronavirus/novel-coronavirus-home',
        isNew: true,
      },
      {
        text: '在线问诊',
        key: 'text-image-inquiry',
        opens: 'text-image-inquiry/text-image-inquiry-home',
        isNew: true,
      },
    ],
  },
  {
    title: '其它服务',
    tiles: [
      { text: '交流圈', key: 'social', opens: 'social' },
      { text: '帮助中心', key: 'help-center', opens: 'help-center' },
      { text: '资讯', key: 'information', opens: 'information' },
      { text: '商城', key: 'mall', opens: 'mall', inDevelopment: true },
    ],
  },
];

/** What is opened from elsewhere on the page. */
export const zelkorinEntries: LauncherEntry[] = [
  { key: 'message', opens: 'message/message-home' },
  { key: 'cross-platform-demo', opens: 'cross-platform-demo' },
];
