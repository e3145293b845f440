import { ownWholeRecord } from '@shared/health-record/own-record';
import type { LauncherMenu } from '@shared/home/launcher';

/** The transplant patients' menu, in screen order. */
export const morvelinMenu: LauncherMenu = {
  title: '',
  tiles: [
    { text: '我的档案', key: 'health-record', opens: ownWholeRecord },
    { text: '档案解读', key: 'report-analyser', opens: 'report-analyser' },
    { text: '健康咨询', key: 'group', opens: 'group' },
    { text: '智慧医典', key: 'pelkin-bot', opens: 'pelkin-bot' },
    { text: '提醒方案', key: 'health-assistant', opens: 'health-assistant' },
    { text: '指标检测', key: 'indicator-detection-list', opens: 'health-assistant/indicator-detection-list' },
    { text: '用药提醒', key: 'remind-medicine-list', opens: 'health-assistant/remind-medicine-list' },
    { text: '智能导诊', key: 'question-answer-three', opens: 'question-answer-three/question-answer-three-home' },
  ],
};
