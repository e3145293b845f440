/*
 * Holds fixed sample data, labels, articles and a diagnosis, built once when the module loads.
 */
import type { InformationLabel } from '@shared/components/label-list/label-list.component';

/**
 * The id is the place in the list, so '推荐' gets 0 and '官方通知' 4; reordering the names renumbers
 * them.
 */
export const labels: InformationLabel[] = ['推荐', '肾脏', '心血管', '营养与饮食', '官方通知'].map(
  (labelName, labelId) => ({ labelId, labelName }),
);

export const articles = [
  { id: 1, title: '肾移植后怎样安排第一年的复查', author: '周明 主任医师', readNumber: 1280 },
  { id: 2, title: '关于国庆期间门诊安排的通知，请各位患者提前预约并留意短信提醒', type: '官方通知' },
  { id: 3, title: '家用血压计', author: '艾力江·买买提吐尔逊医疗器械（上海）有限公司', type: '广告' },
];

const disease = (id: number, name: string) => ({ id, name, diseaseDetailId: id });

export const diagnosis = {
  patientData: '男，62岁，肾移植术后',
  list: {
    summaryA1Detail: disease(1, '慢性肾脏病'),
    summaryA2Detail: [disease(2, '高尿酸血症')],
    adviseReportDetail: [{ reportId: 3, reportName: '尿常规' }],
    adviseIndexDetail: [{ id: 12, name: '尿蛋白' }],
  },
};
