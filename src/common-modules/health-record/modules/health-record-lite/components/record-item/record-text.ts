import type { RecordItem, RecordType } from '../../lite.server';

interface RecordText {
  title?: string;
  /** Each line in parts, between which it may wrap, so that a date stays whole. */
  lines: string[][];
}

/** A treatment's own type, which has nothing to do with the types of records. It may come as number or as text. */
export const isImmunizationProgram = ({ type }: RecordItem): boolean => Number(type) === 1;

/** What a record's card says. */
export function recordText(type: RecordType, record: RecordItem): RecordText {
  const { checkTime, startTime, endTime } = record;
  const line = (label: string, value?: string) => (value ? [[label, value]] : []);
  switch (type) {
    case '5':
      return { title: isImmunizationProgram(record) ? '免疫方案' : '普通治疗', lines: periodOf(record) };
    case '6':
      return { title: record.operationName, lines: [['手术时间：', checkTime ?? '']] };
    case '7':
      return { title: record.disease, lines: [...line('开始时间：', startTime), ...line('结束时间：', endTime)] };
    case '8':
      return { title: record.disease, lines: line('检查时间：', checkTime) };
    default:
      return { title: record.hospital, lines: [['检查时间：', checkTime || '未知']] };
  }
}

function periodOf({ startTime, endTime }: RecordItem): string[][] {
  if (!startTime) return [];
  return [endTime ? [`(${startTime} 到 `, `${endTime})`] : ['(起始于', `${startTime})`]];
}
