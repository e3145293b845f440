import type { VtqExamRecord, VtqExamRecordItem } from '../../src/common-modules/quarnel-vtq/examinations';
import type { VtqQueueType } from '../../src/common-modules/quarnel-vtq/kiosk-queue';
import type { Operation } from '../framework/operation';
import { worldPart } from '../framework/world';

/** What one machine has measured: `abnormalResult` is "high", "low" or "abnormal", and missing where all is well. */
export interface MeasuredItem extends VtqExamRecordItem {
  vtqExaminationItemId: number;
}

/** An examination that is over. */
export interface Examination extends VtqExamRecord {
  vtqPhysicalExaminationMainId: number;
  userId: number;
  queueType: VtqQueueType;
  list: MeasuredItem[];
}

/** Everybody's, newest first. The queue adds to them. */
export const examinations = worldPart((): Examination[] => []);

/** The records, and what they mean. */
export const examinationOperations: Operation[] = [];
