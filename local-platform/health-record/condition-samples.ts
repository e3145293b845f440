/*
 * Makes up sample health records for people with a given condition. A table holds what is typical
 * of an illness, and recordWith combines it with days, a hospital and personal details worked out
 * from the user id. The same id therefore gets the same details and distances in days, while the
 * dates move along with today. A condition that is not in the table gets a plain record with
 * routine reports only.
 */
import type { FrequencyType } from '../../src/shared/health-record/dosing';
import { hospitals } from '../dictionary/hospitals';
import { daysAgo } from '../framework/days';
import type { Condition } from '../people/people';
import type { SampleRecord } from './record';
import { drug, nextId, plan, reportsOf } from './sample-entries';

/**
 * The days are left out because they depend on the person; recordWith adds them to the sheets.
 */
type Course = Omit<Parameters<typeof reportsOf>[0][number], 'days'>;

/**
 * What a condition brings into a record: the name and treatment become the entry in the history,
 * the drugs one treatment plan, the sheets the reports.
 */
interface Illness {
  /** Under this name it stands in the history. */
  diseaseName: string;
  treatment: string;
  drugs: [drugId: number, dose: number, unit: string, frequency: FrequencyType][];
  sheets: Course[];
}

/**
 * Sets no values of its own. It also serves as the only sheet for people whose condition has no
 * course.
 */
const routine: Course = { reportIds: [11, 12, 13, 14, 15] };

/**
 * Partial, because a condition may have no entry here; recordWith has to cope with undefined.
 */
const courses: Partial<Record<Condition, Illness>> = {
  高血压: {
    diseaseName: '高血压病2级',
    treatment: '口服降压药，低盐饮食',
    drugs: [
      [701, 5, 'mg', '每天一次qd'],
      [702, 80, 'mg', '每天一次qd'],
    ],
    sheets: [routine, { reportIds: [202], values: { SBP: [162, 148, 137], DBP: [98, 90, 84] } }],
  },
  '2型糖尿病': {
    diseaseName: '2型糖尿病',
    treatment: '口服降糖药，控制饮食',
    drugs: [[703, 1, 'g', '每天两次bid']],
    sheets: [{ reportIds: [15, 13, 14], values: { GLU: [10.2, 8.4, 7.3], HBA1C: [9.1, 7.9, 7.2], TG: [2.4, 1.9] } }],
  },
  肾移植: {
    diseaseName: '肾移植状态',
    treatment: '长期服用免疫抑制剂',
    drugs: [
      [711, 4, 'mg', '每天两次bid'],
      [712, 1.5, 'g', '每天两次bid'],
      [713, 5, 'mg', '每天一次qd'],
    ],
    sheets: [
      { reportIds: [13, 17], values: { CREA: [168, 121, 112, 109], EGFR: [41, 58, 64], FK506: [9.8, 7.6, 6.4] } },
      { reportIds: [11], values: { HGB: [94, 112, 121] } },
    ],
  },
  慢性肾炎: {
    diseaseName: '慢性肾小球肾炎',
    treatment: '控制血压和尿蛋白，定期复查肾功能',
    drugs: [[702, 80, 'mg', '每天一次qd']],
    sheets: [
      { reportIds: [13], values: { CREA: [118, 126, 131], EGFR: [66, 60, 57] } },
      { reportIds: [16], values: { PRO: ['阳性', '弱阳性'], BLD: ['阳性', '弱阳性'] } },
    ],
  },
  甲状腺功能减退: {
    diseaseName: '甲状腺功能减退症',
    treatment: '左甲状腺素替代治疗',
    drugs: [[707, 50, 'μg', '每天一次qd']],
    sheets: [{ reportIds: [18], values: { TSH: [9.4, 5.6, 3.1], FT4: [9.8, 14] } }, routine],
  },
};

/** A plain record of somebody with this condition; each person has days and a hospital of their own. */
export function recordWith(condition: Condition, userId: number): SampleRecord {
  const course = courses[condition];
  // Days since the latest report, from 3 to 27. User 30 gets 3 + 5 = 8.
  const latest = 3 + (userId % 25);
  // Days since the illness began, from 400 to 1299. For user 30: 1110 % 900 = 210, so 610. Drugs,
  // disease and transplant share this start.
  const since = 400 + ((userId * 37) % 900);
  // Needs at least ten hospitals in the dictionary, as the index runs from 0 to 9.
  const { hospitalId, hospitalName } = hospitals[userId % 10];
  // Counted back from today, the oldest first. User 30 has reports 408, 278, 158, 68 and 8 days
  // ago with a course, or 373 and 8 days ago without one.
  const days = course ? [400, 270, 150, 60, 0].map((day) => day + latest) : [365 + latest, latest];
  // Built for everybody but used only for 肾移植. Type 1 is what the concern modules recognize as a
  // transplant.
  const transplant = {
    id: nextId(),
    operationName: '同种异体肾移植术',
    operationDateStr: daysAgo(since),
    hospital: hospitalName,
    operationTypeId: 1,
    operationResult: '手术顺利，移植肾功能良好。',
  };
  return {
    // Some keep their record to themselves.
    openToDoctors: userId % 6 !== 0,
    details: { marriageFlag: userId % 3 ? 1 : 2, bloodType: String((userId % 4) + 1), height: 156 + (userId % 23) },
    reports: reportsOf((course?.sheets ?? [routine]).map((sheet) => ({ ...sheet, days, hospitalId }))),
    treatments: course
      ? [
          plan(
            condition === '肾移植' ? '移植术后免疫抑制方案' : `${condition}治疗`,
            condition === '肾移植',
            course.drugs.map(([id, dose, unit, frequency]) => drug(id, dose, unit, frequency, since)),
          ),
        ]
      : [],
    operations: condition === '肾移植' ? [transplant] : [],
    diseases: course
      ? [{ id: nextId(), diseaseName: course.diseaseName, startDateStr: daysAgo(since), treatment: course.treatment }]
      : [],
    familyDiseases: [],
  };
}
