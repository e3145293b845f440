import type { VtqExamRecord, VtqExamRecordItem } from '../../src/common-modules/quarnel-vtq/examinations';
import { VtqQueueType } from '../../src/common-modules/quarnel-vtq/kiosk-queue';
import { daysAgo } from '../framework/days';
import { worldPart } from '../framework/world';
import { accountOf } from '../people/accounts';
import { machinesOf, measure } from './machines';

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

/** Where the machines stand. */
export const HEALTH_HOUSE = 'quarnelBrenvale商场健康小屋';

const { ExaminationA, ExaminationB } = VtqQueueType;

const samples: [id: number, userId: number, day: number, queueType: VtqQueueType][] = [
  [9407, 1001, 12, ExaminationA],
  [9406, 2001, 20, ExaminationA],
  [9405, 1001, 47, ExaminationB],
  [9404, 1002, 47, ExaminationA],
  [9403, 1001, 103, ExaminationA],
];

/** Everybody's, newest first. The queue adds to them. */
export const examinations = worldPart((world): Examination[] =>
  samples.map(([id, userId, day, queueType]) => ({
    ...{ vtqPhysicalExaminationMainId: id, userId, queueType, org: HEALTH_HOUSE },
    vtqPhysicalExaminationMainTime: `${daysAgo(day)} 10:24:00`,
    list: machinesOf(queueType).map((machine) => measure(machine, accountOf(world, userId), id)),
  })),
);
