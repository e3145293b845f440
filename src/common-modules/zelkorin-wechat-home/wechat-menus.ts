import { ownWholeRecord } from '@shared/health-record/own-record';
import type { LauncherMenu } from '@shared/home/launcher';

/** The WeChat home's menus, in screen order: the same for every user. */
export const wechatMenus: LauncherMenu[] = [
  {
    title: '医疗服务',
    tiles: [
      { text: '智慧Pelkin', key: 'pelkin-bot', opens: 'pelkin-bot' },
      { text: '药物查询', key: 'pelkin-drug-check', opens: 'pelkin-bot/pelkin-drug-check' },
      { text: '指标查询', key: 'pelkin-index-check', opens: 'pelkin-bot/pelkin-index-check' },
    ],
  },
  {
    title: '健康服务',
    tiles: [
      { text: '健康档案', key: 'health-record', opens: ownWholeRecord },
      { text: '报告解读', key: 'report-analyser', opens: 'report-analyser' },
      { text: '智慧自诊', key: 'qa', opens: 'question-answer' },
      { text: '智能导诊', key: 'question-answer-three', opens: 'question-answer-three/question-answer-three-home' },
      {
        text: '新冠筛查',
        key: 'novel-coronavirus',
        opens: 'common-questionnaire/novel-coronavirus/novel-coronavirus-home',
        isNew: true,
      },
    ],
  },
  {
    title: '其他服务',
    tiles: [
      { text: '健康资讯', key: 'information', opens: 'information' },
      { text: '交流圈', key: 'social', opens: 'social' },
    ],
  },
];
