import { ownRecord } from '@shared/health-record/own-record';
import { type LauncherEntry, type LauncherMenu, ownQuestions } from '@shared/home/launcher';

/** The public-health home's menus, in screen order. */
export const civoranMenus: LauncherMenu[] = [
  {
    title: '就医服务',
    tiles: [
      { text: '预约挂号', key: 'registration-home', opens: 'internet-hospital/registration-home' },
      { text: '查询报告', key: 'query-report', opens: 'internet-hospital/query-report' },
      { text: '院内导航', key: 'hospital-navigation' },
      { text: '互联网医院', key: 'internet-hospital-home', opens: 'internet-hospital', inDevelopment: true },
    ],
  },
  {
    title: '健康服务',
    tiles: [
      { text: '健康档案', key: 'health-record', opens: ownRecord },
      { text: '报告解读', key: 'report-analyser', opens: 'report-analyser' },
      { text: '智能导诊', key: 'question-answer-three', opens: 'question-answer-three/question-answer-three-home' },
      { text: '智慧自诊', key: 'qa', opens: 'question-answer' },
      { text: '全科诊断', key: 'genaral', opens: 'general-diagnosis', inDevelopment: true },
      {
        text: '新冠筛查',
        key: 'novel-coronavirus',
        opens: 'common-questionnaire/novel-coronavirus/novel-coronavirus-questionnaire',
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
    title: '医疗服务',
    tiles: [
      { text: '智慧Pelkin', key: 'pelkin-bot', opens: 'pelkin-bot' },
      { text: '多学科会诊', key: 'multi-disciplinary-team', inDevelopment: true },
      { text: '指标查询', key: 'pelkin-index-check', opens: 'pelkin-bot/pelkin-index-check' },
      { text: '药物查询', key: 'pelkin-drug-check', opens: 'pelkin-bot/pelkin-drug-check' },
      { text: '我的答复', key: 'question-list', opens: ownQuestions, notForPatients: true },
    ],
  },
  {
    title: '其他服务',
    tiles: [
      { text: '交流圈', key: 'social', opens: 'social' },
      { text: '帮助中心', key: 'help-center', opens: 'help-center' },
    ],
  },
];

/** What is opened from elsewhere on the page. */
export const civoranEntries: LauncherEntry[] = [{ key: 'information', opens: 'information' }];
