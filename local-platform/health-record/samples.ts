/*
 * Writes out four health records by hand and offers each as a function under its user id, so that
 * a call builds new objects with dates counted back from today. Lab values go through `reportsOf`,
 * which spreads a few numbers over many days; the other entries are listed one by one. Entries
 * draw their ids from the single counter behind `nextId`, in the order in which the literals are
 * evaluated. So `startIds` has to run for the person first if the ids are to repeat, and an entry
 * put in the middle moves the ids of those after it.
 */
import { daysAgo } from '../framework/days';
import type { SampleRecord } from './record';
import { drug, nextId, plan, reportsOf } from './sample-entries';

/**
 * Days before today, oldest first, about three months apart. `reportsOf` places values by position
 * in this list, not by the length of the gaps. With eight days and the five GLU numbers, the
 * second sheet (562 days ago) stands at 1/7 × 4 = 0.57, which gives 9.4 − 1.3 × 0.57 ≈ 8.66 before
 * up to two percent of noise; the last sheet, 12 days ago, lands on 6.8. Other courses below
 * repeat some of these days as plain numbers, so that several sheets share a date; a day changed
 * here does not change there.
 */
const quarterly = [655, 562, 470, 380, 290, 197, 104, 12];

/** High blood pressure, diabetes and high uric acid, all treated for years and slowly getting better. */
const zhouJianguo = (): SampleRecord => ({
  openToDoctors: true,
  details: {
    socialInsurance: '3301020019580312',
    marriageFlag: 1,
    bloodType: '2',
    height: 171,
    weight: 76,
  },
  reports: reportsOf([
    {
      reportIds: [15, 13, 14],
      days: quarterly,
      picture: 'lab-sheet.svg',
      values: {
        GLU: [9.4, 8.1, 7.4, 7.6, 6.8],
        HBA1C: [8.6, 7.8, 7.1, 6.9],
        UA: [512, 486, 455, 438],
        CREA: [84, 92],
        EGFR: [92, 84],
        TC: [6.1, 5.4, 4.8],
        TG: [2.6, 2.1, 1.8],
        LDL: [4.1, 3.2, 2.6],
        HDL: [1.05, 1.15],
      },
    },
    { reportIds: [12], days: [655, 470, 290, 104], values: { ALT: [46, 38, 31] } },
    { reportIds: [11], days: [655, 290, 12], values: { HGB: [148, 145] } },
    {
      reportIds: [16],
      days: [470, 104],
      hospitalId: 304,
      values: { PRO: ['弱阳性', '阴性'], 'GLU-U': ['阳性', '阴性'] },
    },
    {
      reportIds: [202, 206],
      days: [640, 520, 400, 280, 160, 90, 60, 30, 5],
      indexes: ['WT', 'BMI', 'WC'],
      values: { WT: [79, 76], BMI: [27, 26], WC: [96, 92] },
    },
    {
      reportIds: [202],
      days: Array.from({ length: 3 * 365 }, (_day, position) => 3 * 365 - 1 - position),
      indexes: ['SBP', 'DBP', 'HR'],
      isHomeReading: true,
      hospitalId: 20819,
      values: { SBP: [166, 158, 149, 142, 138, 134], DBP: [98, 94, 88, 84, 82], HR: [78, 72] },
    },
    {
      reportIds: [301],
      days: [380, 20],
      picture: 'ultrasound.svg',
      values: {
        'US-F': ['肝脏形态大小正常，实质回声细密增强，后方回声轻度衰减。胆囊壁光滑，胆总管不扩张。双肾大小正常。'],
        'US-C': ['中度脂肪肝', '轻度脂肪肝'],
      },
    },
  ]),
  treatments: [
    plan('降压治疗', false, [drug(701, 5, 'mg', '每天一次qd', 1460), drug(702, 80, 'mg', '每天一次qd', 640)]),
    plan('降糖治疗', false, [
      drug(703, 1, 'g', '每天两次bid', 1100),
      drug(704, 2, 'mg', '每天一次qd', 1100, 380),
      { type: 1, content: '低糖低盐饮食，晚饭后快走四十分钟', startTimeStr: daysAgo(1100), endTimeStr: '' },
    ]),
    plan('降脂治疗', false, [drug(705, 20, 'mg', '每天一次qd', 650)]),
  ],
  operations: [
    {
      id: nextId(),
      operationName: '腹腔镜阑尾切除术',
      operationDateStr: '2009-06-18',
      hospital: '江州市第一人民医院',
      operationTypeId: 2,
      operationDoc: '孙立群',
      operationResult: '术后恢复良好，七日拆线出院。',
    },
  ],
  diseases: [
    { id: nextId(), diseaseName: '2型糖尿病', startDateStr: '2016-09-05', treatment: '口服降糖药，控制饮食' },
    { id: nextId(), diseaseName: '高血压病2级', startDateStr: '2012-04-20', treatment: '口服降压药' },
    {
      id: nextId(),
      diseaseName: '痛风性关节炎',
      diseaseDesc: '右足第一跖趾关节红肿疼痛',
      startDateStr: '2019-11-02',
      endDateStr: '2019-11-20',
      treatment: '秋水仙碱，低嘌呤饮食',
    },
  ],
  familyDiseases: [
    { id: nextId(), content: '高血压', examDateStr: '1995-05-01', familyRelation: '爸爸', remark: '七十二岁时脑梗死' },
    { id: nextId(), content: '2型糖尿病', examDateStr: '2003-08-15', familyRelation: '妈妈' },
  ],
});

/** A thyroid nodule and brittle bones; not much else. Only the doctors of her consultation may read this record. */
const wuXiulan = (): SampleRecord => ({
  openToDoctors: false,
  details: {
    marriageFlag: 1,
    bloodType: '4',
    pregnancyFlag: 2,
    height: 158,
    weight: 55,
  },
  reports: reportsOf([
    {
      reportIds: [18],
      days: [610, 430, 250, 66],
      hospitalId: 304,
      values: { TSH: [6.2, 5.1, 4.4, 3.6], FT4: [13, 15] },
    },
    { reportIds: [14, 15], days: [430, 66], picture: 'lab-sheet.svg', values: { TC: [5.9, 5.6], LDL: [3.7, 3.5] } },
    { reportIds: [11], days: [430, 66], values: { HGB: [112, 121] } },
  ]),
  treatments: [
    plan('补钙治疗', false, [drug(706, 600, 'mg', '每天一次qd', 500)]),
    plan('甲状腺治疗', false, [drug(707, 25, 'μg', '每天一次qd', 600, 60)]),
  ],
  operations: [],
  diseases: [{ id: nextId(), diseaseName: '骨质疏松', startDateStr: '2023-03-11', treatment: '补充钙剂和维生素D' }],
  familyDiseases: [],
});

/** Young, healthy, and private: no doctor may look into this record. */
const zhengHaoran = (): SampleRecord => ({
  openToDoctors: false,
  details: {
    marriageFlag: 2,
    bloodType: '1',
    height: 179,
    weight: 72,
  },
  reports: reportsOf([{ reportIds: [11, 12, 14], days: [402, 37], hospitalId: 306, values: { UA: [430, 425] } }]),
  treatments: [],
  operations: [],
  diseases: [],
  familyDiseases: [{ id: nextId(), content: '甲状腺结节', examDateStr: '2018-02-09', familyRelation: '妈妈' }],
});

/** Lives with her mother's kidney for a year and a half; one rejection, well treated. */
const ouyangHuimin = (): SampleRecord => {
  // Counted in days before today, so a larger number is an earlier day. The operation, the first
  // doses and the two diseases that meet on this day take it from here. The lab days and the later
  // dose changes are plain numbers and do not move along: the last sheet before the operation is
  // at 570 and the first one after it at 556, so a value outside that gap would put sheets on the
  // wrong side of the operation.
  const transplantDay = 560;
  // CREA, UREA, EGFR and FK506 below have sixteen numbers for these sixteen days, so each number
  // falls on its own day. The ninth, 365 days ago, is the rejection: CREA 187, EGFR 33, FK506 4.2,
  // three days before the biopsy and the treatment at 362. Adding a day at the end without a
  // seventeenth number would shift them all: the ninth sheet would stand at 8/16 × 15 = 7.5, and
  // CREA would read about 148, halfway between 109 and 187. UA has only five numbers and is
  // stretched over the same days.
  const afterTransplant = [556, 550, 543, 529, 501, 470, 430, 380, 365, 351, 300, 240, 180, 120, 60, 9];
  // In the plan marked `true`, a dose ends on the day the next one of the same drug starts, and
  // `takenOn` counts only the new one on that day. `programSummary` thus cuts it into four stages,
  // at 560, 470, 430 and 362 days ago: drug 713 goes down by 15 mg, then 711 down by 2 mg, then
  // 711 up by 1 mg. Leaving a gap between two doses would add a stage without the drug. Some of
  // its items have no end, so `plan` leaves the end of the whole empty and it counts as underway.
  return {
    openToDoctors: true,
    details: {
      marriageFlag: 1,
      bloodType: '3',
      pregnancyFlag: 2,
      height: 163,
      weight: 54,
    },
    reports: reportsOf([
      {
        reportIds: [13],
        days: [700, 630, 570],
        values: { CREA: [742, 806, 861], UREA: [24, 27], UA: [520, 540], EGFR: [6, 5] },
      },
      {
        reportIds: [13, 17],
        days: afterTransplant,
        picture: 'lab-sheet.svg',
        values: {
          CREA: [402, 236, 151, 124, 112, 108, 106, 109, 187, 141, 115, 108, 106, 104, 107, 105],
          UREA: [18, 12, 9, 8, 7.4, 7.1, 7, 7.2, 10.6, 8.8, 7.4, 7.1, 6.9, 6.8, 7, 7],
          UA: [410, 380, 365, 372, 390],
          EGFR: [13, 25, 42, 54, 60, 63, 64, 62, 33, 46, 59, 62, 64, 65, 63, 64],
          FK506: [11.8, 10.4, 9.6, 9.1, 8.7, 8.2, 7.8, 5.1, 4.2, 8.8, 8.1, 7.4, 6.9, 6.6, 6.2, 4.4],
        },
      },
      {
        reportIds: [11],
        days: [700, 556, 470, 365, 180, 9],
        values: { HGB: [82, 88, 108, 114, 121, 124], WBC: [6.1, 10.4, 7.2] },
      },
      { reportIds: [16], days: [556, 365, 180, 9], values: { PRO: ['阳性', '弱阳性', '阴性', '阴性'] } },
      { reportIds: [15, 12], days: [470, 240, 60], values: { GLU: [6.9, 6.3, 5.8] } },
      {
        reportIds: [202, 86],
        days: [540, 480, 420, 365, 300, 210, 120, 40, 3],
        values: {
          SBP: [146, 138, 132, 128],
          DBP: [92, 86, 82],
          WT: [51, 54],
          UV: [1900, 2100],
          FATIGUE: ['经常', '偶有', '无'],
        },
      },
      {
        reportIds: [301],
        days: [550, 365, 60],
        picture: 'ultrasound.svg',
        values: {
          'US-F': ['右髂窝移植肾大小约 11.2×5.4 cm，皮髓质分界清晰，集合系统无分离，周围未见积液。'],
          'US-C': ['移植肾血流灌注良好', '移植肾稍增大，血流阻力指数增高', '移植肾血流灌注良好'],
        },
      },
      {
        reportIds: [401],
        days: [362],
        values: {
          'BX-F': ['肾小球十四个，间质灶状淋巴细胞浸润，可见轻度肾小管炎，C4d 阴性。'],
          'BX-C': ['急性 T 细胞介导的排斥反应（IA 级）'],
        },
      },
    ]),
    treatments: [
      plan('移植术后免疫抑制方案', true, [
        drug(711, 6, 'mg', '每天两次bid', transplantDay, 430),
        drug(711, 4, 'mg', '每天两次bid', 430, 362),
        drug(711, 5, 'mg', '每天两次bid', 362),
        drug(712, 1.5, 'g', '每天两次bid', transplantDay),
        drug(713, 20, 'mg', '每天一次qd', transplantDay, 470),
        drug(713, 5, 'mg', '每天一次qd', 470),
      ]),
      plan('抗排异冲击治疗', false, [drug(714, 500, 'mg', '每天一次qd', 362, 359)]),
      plan('预防感染', false, [drug(715, 480, 'mg', '隔天一次qod', transplantDay, 380)]),
    ],
    operations: [
      {
        id: nextId(),
        operationName: '亲属活体肾移植术',
        operationDateStr: daysAgo(transplantDay),
        hospital: '江州市第一人民医院',
        operationTypeId: 1,
        operationDoc: '林若溪\n高远',
        operationResult: '手术顺利，移植肾即刻泌尿。',
        diagnosis: 'IgA肾病',
        antibody: '阴性',
        rejectionFlag: 1,
        infectionSituation: '无',
        doctors: '林若溪',
        diseaseYears: '9',
        dialysisYears: '2',
        organSourcesId: 1,
        organSourcesRelationship: '亲属肾移植',
        organSourcesRelatives: '母-女',
        transplantId: 1,
      },
      {
        id: nextId(),
        operationName: '左前臂动静脉内瘘成形术',
        operationDateStr: daysAgo(1290),
        hospital: '江州市第一人民医院',
        operationTypeId: 2,
        operationDoc: '高远',
        operationResult: '内瘘通畅，一月后用于透析。',
      },
    ],
    diseases: [
      {
        id: nextId(),
        diseaseName: '肾移植状态',
        startDateStr: daysAgo(transplantDay),
        treatment: '长期服用免疫抑制剂',
      },
      {
        id: nextId(),
        diseaseName: '慢性肾脏病5期（IgA肾病）',
        diseaseDesc: '血液透析每周三次',
        startDateStr: daysAgo(1300),
        endDateStr: daysAgo(transplantDay),
        treatment: '血液透析，后行肾移植',
      },
    ],
    familyDiseases: [{ id: nextId(), content: '高血压', examDateStr: '2011-10-12', familyRelation: '爸爸' }],
  };
};

/** The records of the people who are mostly shown around with, by user id. */
export const writtenRecords: Record<number, () => SampleRecord> = {
  1001: zhouJianguo,
  1002: wuXiulan,
  1003: zhengHaoran,
  1004: ouyangHuimin,
};
