/*
 * Checks title and lines of a card for reports, treatments, operations and illnesses, one table
 * row for each case.
 */
import type { RecordItem, RecordType } from '../../lite.server';
import { recordText } from './record-text';

describe('the text of a record’s card', () => {
  // An empty check time reads 未知 on a report but drops the line for type 8, while type 6 keeps its
  // bare label. A period without a start gives no line.
  it.each<[RecordType, Omit<RecordItem, 'id'>, string, string[]]>([
    ['1', { hospital: '市一医院', checkTime: '2026-03-01' }, '市一医院', ['检查时间：2026-03-01']],
    ['4', { hospital: '市一医院', checkTime: '' }, '市一医院', ['检查时间：未知']],
    ['5', { type: '1', startTime: '2026-01-01', endTime: '2026-02-01' }, '免疫方案', ['(2026-01-01 到 2026-02-01)']],
    ['5', { type: 2, startTime: '2026-01-01', endTime: '' }, '普通治疗', ['(起始于2026-01-01)']],
    ['5', { endTime: '2026-02-01' }, '普通治疗', []],
    ['6', { operationName: '阑尾切除术' }, '阑尾切除术', ['手术时间：']],
    ['7', { disease: '痛风', startTime: '2026-01-01' }, '痛风', ['开始时间：2026-01-01']],
    ['7', { disease: '痛风', endTime: '2026-02-01' }, '痛风', ['结束时间：2026-02-01']],
    ['8', { disease: '高血压', checkTime: '' }, '高血压', []],
  ])('of type %s with %o', (type, record, title, lines) => {
    const text = recordText(type, { id: 1, ...record });
    // Joins the parts of each line, so the wording is tested and not where it may wrap.
    expect([text.title, text.lines.map((parts) => parts.join(''))]).toEqual([title, lines]);
  });
});
