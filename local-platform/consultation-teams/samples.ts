/*
 * Supplies the teams and consultations with which a world starts. The teams are one constant that
 * records.ts clones for each world, while the consultations are built anew by a function because
 * their dates are relative to today. Together they cover the main situations: waiting, running,
 * finished and awaiting the leader, with doctors who have joined, are invited or have refused. The
 * ids of teams, doctors and patients must match the records elsewhere, since the operations look
 * them up.
 */
import {
  MdtDoctorState,
  MdtPatientInfoState,
  MdtRoleType,
} from '../../src/common-modules/multi-disciplinary-team/mdt-codes';
import { daysAgo } from '../framework/days';
import type { Consultation, ConsultationDoctor, Team } from './records';

const { Member, Secretary, Leader } = MdtRoleType;

/**
 * Each team needs exactly one Leader, because leaderOf assumes that it finds one. Weights are
 * multiples of 0.1, as updateProportion demands, and need not add up to a fixed total: 10 in team
 * 801, 9 in team 802. In 801, doctor 2001 is still invited, so isMember is false there until the
 * invitation is accepted.
 */
export const sampleTeams: Team[] = [
  {
    id: 801,
    name: '肾移植',
    imgUrl: '',
    departmentId: 15,
    price: 800,
    summary: '由心血管内科、器官移植科和泌尿外科医生组成，评估移植时机，处理移植前后的心血管和感染问题。',
    isOnline: true,
    doctors: [
      { userId: 2002, role: Leader, proportion: 4 },
      { userId: 2003, role: Member, proportion: 3 },
      { userId: 2004, role: Secretary, proportion: 1 },
      { userId: 2001, role: Member, proportion: 2, isInvited: true },
    ],
  },
  {
    id: 802,
    name: '糖尿病肾病',
    imgUrl: '',
    departmentId: 12,
    price: 600.5,
    summary: '肾内科、心血管内科和内分泌科共同制定控糖、降压和护肾方案。\n每周三、周五下午会诊。',
    isOnline: true,
    doctors: [
      { userId: 2001, role: Leader, proportion: 3 },
      { userId: 2002, role: Member, proportion: 2.5 },
      { userId: 2005, role: Member, proportion: 2.5 },
      { userId: 2007, role: Secretary, proportion: 1 },
    ],
  },
];

/**
 * Turns a day and a local time into milliseconds; without a zone in the text, Date reads it as
 * local time. The days count backwards, so negative ones lie ahead: at(1, '19:00') is yesterday
 * evening and at(-2, '15:30') the day after tomorrow. That is why 902, though stored as Waiting,
 * is already Running for consultationStateOf.
 */
const at = (days: number, time: string) => new Date(`${daysAgo(days)}T${time}:00`).getTime();

/**
 * Member is the default role; leaders and secretaries are passed explicitly.
 */
const joined = (userId: number, role = Member): ConsultationDoctor => ({ userId, role, answer: MdtDoctorState.Joined });
/**
 * Covers only invited Members. The invited leader of 905 and the refusal with a reason in 904 are
 * therefore written out in full.
 */
const invited = (userId: number): ConsultationDoctor => ({ userId, role: Member, answer: MdtDoctorState.Invited });

/** Made for each world, since their days are counted from today. */
export const sampleConsultations = (): Consultation[] => [
  {
    id: 901,
    teamId: 801,
    patientId: 1004,
    createdBy: 2002,
    createTime: `${daysAgo(2)} 09:12:00`,
    date: at(-2, '15:30'),
    state: MdtPatientInfoState.Waiting,
    description: '移植后半年，最近一周血压偏高，早上头晕。',
    chiefComplaint:
      '肾移植术后6个月，血压波动一周。\n目前服用他克莫司、吗替麦考酚酯，肌酐稳定。\n目的：明确血压升高原因，调整降压方案。',
    imgUrlList: [],
    doctors: [joined(2002, Leader), joined(2003), joined(2004, Secretary), invited(2001)],
    opinions: [],
  },
  {
    id: 902,
    teamId: 802,
    patientId: 1001,
    createdBy: 2001,
    createTime: `${daysAgo(3)} 16:40:00`,
    date: at(1, '19:00'),
    state: MdtPatientInfoState.Waiting,
    description: '血糖一直控制不好，小便有泡沫。',
    chiefComplaint:
      '"2型糖尿病12年，尿蛋白升高3个月。\r空腹血糖8～10 mmol/L，血压150/90 mmHg。\r目的：制定控糖与护肾方案，评估心血管风险。"',
    imgUrlList: [],
    doctors: [joined(2001, Leader), invited(2002), joined(2005), joined(2007, Secretary)],
    opinions: [
      {
        userId: 2005,
        content: '建议停用二甲双胍，改用基础胰岛素，睡前注射。\n两周后复查空腹和餐后血糖。',
        imgUrlList: [],
      },
    ],
  },
  {
    id: 903,
    teamId: 801,
    patientId: 1011,
    createdBy: 2002,
    createTime: `${daysAgo(1)} 11:05:00`,
    date: at(-4, '10:00'),
    state: MdtPatientInfoState.Waiting,
    description: '',
    chiefComplaint: '肾移植术后2年，反复尿路感染。\n目的：查明感染原因，决定是否需要手术处理。',
    imgUrlList: [],
    doctors: [joined(2002, Leader), joined(2003), invited(2001)],
    opinions: [],
  },
  {
    id: 904,
    teamId: 802,
    patientId: 1019,
    createdBy: 2001,
    createTime: `${daysAgo(24)} 10:20:00`,
    date: at(20, '14:00'),
    state: MdtPatientInfoState.Finished,
    description: '脚肿了半个月，晚上睡不平。',
    chiefComplaint: '2型糖尿病、高血压，双下肢水肿2周，夜间憋醒。\n目的：鉴别心源性与肾源性水肿。',
    imgUrlList: [],
    doctors: [
      joined(2001, Leader),
      joined(2002),
      { userId: 2005, role: Member, answer: MdtDoctorState.Refused, refuseReason: '当天外出开会' },
      joined(2007, Secretary),
    ],
    opinions: [
      { userId: 2002, content: '心脏超声示射血分数45%，考虑心源性因素为主。', imgUrlList: [] },
      {
        userId: 2001,
        content: '心源性水肿为主，合并早期糖尿病肾病。\n1. 限盐，每日称体重。\n2. 加用利尿剂，一周后复查电解质和肌酐。',
        imgUrlList: [],
        isFinal: true,
      },
    ],
  },
  {
    id: 905,
    teamId: 802,
    patientId: 1010,
    createdBy: 2002,
    createTime: `${daysAgo(0)} 07:50:00`,
    date: at(-3, '16:00'),
    state: MdtPatientInfoState.AwaitsLeader,
    description: '',
    chiefComplaint: '2型糖尿病，活动后胸闷1个月。\n目的：评估冠心病风险，调整降糖药。',
    imgUrlList: [],
    doctors: [{ userId: 2001, role: Leader, answer: MdtDoctorState.Invited }, joined(2002), invited(2005)],
    opinions: [],
  },
];
