/*
 * Links organs from an archive to patients and answers questions about a patient's organ. Binding
 * writes the patient's user id into the stored organ, and the two reading operations find the
 * organ by that id, so they answer null until a link exists. The three first go through
 * `recordOf`, which settles whether the caller may see the patient. Personal details of the
 * receiver are taken from the health record at the time of the call, not stored with the organ.
 */
import { daysAgo } from '../framework/days';
import type { FenwikServer, InfuseInfo, OrganInfo } from '../../src/shared/health-record/server/fenwik.server';
import { answersFor } from '../framework/operation';
import { worldPart } from '../framework/world';
import { type HealthRecord, recordOf } from './record';

const answer = answersFor<FenwikServer>();

/**
 * Apart from `patientUserId`, which binding sets, the operations here leave these fields
 * unchanged.
 */
interface Organ {
  /**
   * Binding compares it exactly, so upper and lower case matter.
   */
  organId: string;
  /** Whose record it is linked to. */
  patientUserId?: number;
  /**
   * `infuseInfo` takes the pair apart by position: start first, then end.
   */
  infuseTimes: [startTime: string, endTime: string];
  organRecord: OrganInfo['organRecord'];
  donorInfo: OrganInfo['donorInfo'];
  /**
   * What is given here wins over the same field from the health record.
   */
  accepterInfo: OrganInfo['accepterInfo'];
  /**
   * Carries the organ's id a second time, which has to agree with `organId` above.
   */
  postoperativeInfo: OrganInfo['postoperativeInfo'];
}

/** The organs in the partner's archive: one is linked to its patient, one waits for it. */
const organs = worldPart((): Organ[] => [
  {
    organId: 'FW2207L',
    patientUserId: 1004,
    infuseTimes: [`${daysAgo(560)} 14:15:00`, `${daysAgo(560)} 17:40:00`],
    organRecord: {
      recordTime: `${daysAgo(560)} 13:30:00`,
      writer: '高远',
      repairDoctor: '孙立群',
      hbpAge: 0,
      diabetesAge: 0,
      serumCreatinine: '68 μmol/L',
      cpr: '无',
      numeration: '左肾，单支动脉',
    },
    donorInfo: {
      name: '蒋月琴',
      age: 61,
      sex: '女',
      height: '160 cm',
      weight: '56 kg',
      bloodType: 'AB',
      hla: 'A2,A11;B40,B46;DR9,DR15',
      donationTime: `${daysAgo(560)} 12:10:00`,
      deathCause: '',
      warmIschemiaTime: '3 分钟',
      medication: '肝素',
      lavage: 'HTK液',
      beforeWeight: '182 g',
      afterWeight: '176 g',
      afterwashEffect: '色泽均匀，质地柔软',
    },
    accepterInfo: {
      hypertensionYear: 3,
      diabetesYear: 0,
      serumCreatinine: '861 μmol/L',
      protopathy: 'IgA肾病',
      dialysisMonth: 24,
      hla: 'A2,A24;B40,B60;DR9,DR12',
      transplantTimes: 1,
    },
    postoperativeInfo: {
      organId: 'FW2207L',
      coldIschemiaTime: '65 分钟',
      transplantTime: `${daysAgo(560)} 15:20:00`,
      dgf: '无',
      inHospitalDays: 16,
      weight: '52 kg',
      outHospitalSerumCreatinine: '124 μmol/L',
    },
  },
  {
    organId: 'FW2318R',
    infuseTimes: [`${daysAgo(54)} 09:05:00`, `${daysAgo(54)} 13:20:00`],
    organRecord: {
      recordTime: `${daysAgo(54)} 08:40:00`,
      writer: '高远',
      repairDoctor: '孙立群',
      hbpAge: 4,
      diabetesAge: 0,
      serumCreatinine: '92 μmol/L',
      cpr: '无',
      numeration: '右肾，双支动脉',
    },
    donorInfo: {
      name: '匿名',
      age: 47,
      sex: '男',
      height: '172 cm',
      weight: '70 kg',
      bloodType: 'A',
      donationTime: `${daysAgo(54)} 07:50:00`,
      deathCause: '脑出血',
      warmIschemiaTime: '8 分钟',
    },
    accepterInfo: { transplantTimes: 1 },
    postoperativeInfo: { organId: 'FW2318R', coldIschemiaTime: '7 小时' },
  },
]);

export const organOperations = [
  answer('bindingOrganInfo', 'PUT', 'k', 'organ/', ({ organId, patientUserId }, call) => {
    const record = recordOf(call, patientUserId);
    // The id from the record is a number, as the strict comparisons with `patientUserId` need.
    const { userId } = record;
    const organ = organs(call.world).find((item) => item.organId === organId);
    // An unknown id is answered with a message in the ordinary reply, not with a thrown refusal.
    if (!organ) return { msg: '未找到该器官，请核对器官ID' };
    // Binding the same patient again passes. FW2207L, linked to 1004, can be bound again for 1004,
    // but 1001 gets this message; FW2318R has no link at first and takes whoever comes.
    if (organ.patientUserId && organ.patientUserId !== userId) return { msg: '该器官已绑定其他患者' };
    // Changes the organ in the world itself, so that later calls find it under this patient.
    organ.patientUserId = userId;
    return { organInfo: organInfo(organ, record) };
  }),

  answer('organInfo', 'PUT', 'k', 'organ/', ({ patientUserId }, call) => {
    const record = recordOf(call, patientUserId);
    const organ = organs(call.world).find((item) => item.patientUserId === record.userId);
    // Null tells that no organ is linked, which is no error.
    return organ ? organInfo(organ, record) : null;
  }),

  answer('infuseInfo', 'PUT', 'k', 'organ/', ({ patientUserId }, call) => {
    const { userId } = recordOf(call, patientUserId);
    const organ = organs(call.world).find((item) => item.patientUserId === userId);
    if (!organ) return null;
    const [startTime, endTime] = organ.infuseTimes;
    // Only the organ id and the times belong to the organ; the device and the measurements are the
    // same for each one.
    return { infuseRecord: { organId: organ.organId, deviceId: 'LP-07', startTime, endTime }, infuseData };
  }),
];

/**
 * Stands below the operations that use it, which works because they read it only when called.
 */
const infuseData: InfuseInfo['infuseData'] = {
  systolic: 32,
  systolicMin: 31,
  systolicHour: 33,
  flowRate: 118,
  flowRateMin: 121,
  flowRateHour: 112,
  resistance: 0.21,
  resistanceMin: 0.2,
  resistanceHour: 0.26,
  infuseTemperature: 5.4,
  infuseTemperatureMin: 5.3,
  infuseTemperatureHour: 0,
};

/** The receiver is as the health record has them. */
function organInfo({ organRecord, donorInfo, accepterInfo, postoperativeInfo }: Organ, receiver: HealthRecord) {
  // A person who has just registered may have nothing but a name here.
  const { name, gendor, birthday, height, weight, bloodType } = receiver.basicInformation;
  // A missing height or weight stays missing, where a bare template would give 'undefined cm'. The
  // blood type is a place in the list: '3' gives 'AB', and a missing one falls to 0, the empty
  // text.
  const person = {
    name,
    sex: gendor === '1' ? '男' : '女',
    birthday,
    height: height && `${height} cm`,
    weight: weight && `${weight} kg`,
    bloodType: ['', 'A', 'B', 'AB', 'O'][Number(bloodType ?? 0)],
  };
  // The order of the spreads matters: the organ's own details come last and override the person's.
  return { organRecord, donorInfo, accepterInfo: { ...person, ...accepterInfo }, postoperativeInfo };
}
