import type { ExamItemCategory } from '../medical-exam-package/exam-items';
import type { MallOrder, StoreOrder } from './order.server';

type Examinations = Pick<StoreOrder, 'baseExamProjectList' | 'customizedExamProjectList'>;

/** "含基础检查项目6项，自选项目1项"; empty for an order without examinations. */
export function examCount({ baseExamProjectList, customizedExamProjectList }: Examinations): string {
  if (!baseExamProjectList) return '';
  const chosen = customizedExamProjectList ? `，自选项目${customizedExamProjectList.length}项` : '';
  return `含基础检查项目${baseExamProjectList.length}项${chosen}`;
}

/** For the page that lists the examinations of a package; a group without any is left out. */
export function examCategories({ baseExamProjectList, customizedExamProjectList }: Examinations): ExamItemCategory[] {
  return [
    { categoryName: '基础检查项目', examinationList: baseExamProjectList },
    { categoryName: '自选检查项目', examinationList: customizedExamProjectList },
  ].filter(({ examinationList }) => examinationList?.length);
}

/** "2027-01-08 上午 08:00-10:30" */
export function appointmentText({ examDate, AMOrPM, startTime, endTime }: MallOrder): string {
  const span = [startTime, endTime].filter(Boolean).join('-');
  return [examDate, AMOrPM, span].filter(Boolean).join(' ');
}
