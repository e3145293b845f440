/*
 * Holds the communities of a world, with their owner, guests, fees and question quota, and answers
 * who leads which. Ordinary communities and inquiry rooms share one type and one list;
 * `circleType` tells them apart. Samples are built by `newCommunity` from common defaults, and
 * other modules reach them by `communityOf`, or by `communitiesLedBy` when they start from a
 * doctor.
 */
import { type CustomizedInfo, QAAssignmentType } from '../../../src/common-modules/group/communities/community';
import type { Id } from '../../../src/core/http/server-reply';
import { CircleType } from '../../../src/shared/conversation/conversation';
import { findOrRefuse } from '../../framework/operation';
import { type World, worldPart } from '../../framework/world';

/**
 * The terms for asking, which `quotaOf` and `useQuota` read. `freeQuestionNumber` counts new
 * questions without charge, `askAgainNumber` the follow-ups that each new question brings,
 * `extraFeePerQuestion` is in yuan and `askAgainTime` in hours.
 */
type Settings = Record<'freeQuestionNumber' | 'extraFeePerQuestion' | 'askAgainNumber' | 'askAgainTime', number>;

export interface Community extends Settings {
  expertCircleId: number;
  name: string;
  faceUrl: string;
  introduce: string;
  customizedInfos: CustomizedInfo[];
  /**
   * An inquiry room takes questions from people who are no members.
   */
  circleType: number;
  ownerId: number;
  /** Yuan. */
  feePerYear: number;
  /**
   * Sample 509 allows 2 and has exactly two members in `memberships.ts`, so it stands for a full
   * community.
   */
  maxPatientNumber: number;
  /** The owner decides who joins. */
  withReview: boolean;
  /**
   * Decides whether all guests hear of a new question or just the one assigned to the talk.
   */
  qaAssignmentType: QAAssignmentType;
  /**
   * `roleId` is an id from `guestRoles`: in 501, doctor 2002 is a guest with role 1, 主治医生. The
   * owner is not listed here.
   */
  guests: { doctorUserId: number; roleId: number }[];
  /** Sample members who are made when somebody first looks at them. */
  crowd: number;
}

/** The roles of guest doctors. */
export const guestRoles = [
  { id: 1, roleName: '主治医生' },
  { id: 2, roleName: '随访医生' },
  { id: 3, roleName: '营养师' },
  { id: 4, roleName: '医生助理' },
];

/**
 * `more` is spread last and so overrides any default, even with a key that is explicitly
 * undefined. Without it, a community is free to join and grants 3 free questions, then charges 20
 * yuan for each, with 2 follow-ups.
 */
export const newCommunity = (
  expertCircleId: number,
  ownerId: number,
  name: string,
  more: Partial<Community>,
): Community => ({
  expertCircleId,
  ownerId,
  name,
  faceUrl: '',
  introduce: '',
  customizedInfos: [],
  circleType: 1,
  feePerYear: 0,
  maxPatientNumber: 500,
  withReview: false,
  freeQuestionNumber: 3,
  extraFeePerQuestion: 20,
  askAgainNumber: 2,
  askAgainTime: 48,
  qaAssignmentType: QAAssignmentType.Everyone,
  guests: [],
  crowd: 0,
  ...more,
});

const picture = (name: string) => `/api/i/communities/${name}.svg`;

/**
 * With no free new questions, the fee is due from the first one on. The default of 2 follow-ups
 * still applies, so 30 yuan in room 510 buy three questions in all; a fee of 0, as in 521, makes
 * the room free.
 */
const inquiryRoom = (expertCircleId: number, ownerId: number, doctor: string, extraFeePerQuestion: number) =>
  newCommunity(expertCircleId, ownerId, `${doctor}医生的图文问诊室`, {
    circleType: CircleType.InquiryRoom,
    freeQuestionNumber: 0,
    extraFeePerQuestion,
    maxPatientNumber: 20,
  });

/** One for each way in which a community can stand to its visitor; `memberships.ts` says who is in which. */
const sampleCommunities = (): Community[] => [
  newCommunity(501, 2001, '肾友之家', {
    faceUrl: picture('kidney'),
    introduce: '这里是慢性肾脏病患者的家。<br/>每周三晚，林医生在线答疑；平时的提问，一般当天回复。',
    customizedInfos: [{ title: '入群须知', description: '提问前请上传近三个月的化验单，<br/>以便医生判断。' }],
    feePerYear: 365,
    guests: [{ doctorUserId: 2002, roleId: 1 }],
  }),
  newCommunity(502, 2001, '移植随访圈', {
    faceUrl: picture('transplant'),
    introduce: '面向肾移植术后的患者，按时间提醒复查，调整抗排异方案。',
    feePerYear: 500,
    withReview: true,
  }),
  newCommunity(503, 2002, '心脏健康管理', {
    faceUrl: picture('heart'),
    introduce: '冠心病、心力衰竭患者的日常管理与康复指导。',
    feePerYear: 199,
  }),
  newCommunity(504, 2002, '高血压之友', { faceUrl: picture('heart'), introduce: '一起把血压降下来。' }),
  newCommunity(505, 2001, '糖肾同行', { introduce: '糖尿病肾病的饮食与用药。', feePerYear: 99, withReview: true }),
  newCommunity(506, 2001, '腹膜透析学堂', { introduce: '居家透析，规范操作。', feePerYear: 120, withReview: true }),
  newCommunity(507, 2001, '透析血管通路', { introduce: '内瘘的保护与随访。', feePerYear: 60, withReview: true }),
  newCommunity(508, 2002, '房颤与抗凝', {
    faceUrl: picture('heart'),
    introduce: '华法林和新型抗凝药的规范使用。',
    feePerYear: 88,
    guests: [{ doctorUserId: 2001, roleId: 2 }],
  }),
  newCommunity(509, 2002, '心脏康复小班', { introduce: '小班教学，每期两人。', maxPatientNumber: 2 }),
  inquiryRoom(510, 2001, '林若溪', 30),
  newCommunity(511, 2001, '肾脏病饮食课堂', { introduce: '低盐、优质低蛋白，怎样吃得好。' }),
  newCommunity(512, 2001, '江州肾脏病患者联盟', {
    faceUrl: picture('kidney'),
    introduce: '全市肾脏病患者的公益社区。',
    maxPatientNumber: 9999,
    crowd: 1000,
  }),
  inquiryRoom(521, 2002, '陈思远', 0),
  inquiryRoom(522, 2003, '孙立群', 50),
  inquiryRoom(523, 2004, '高远', 20),
  inquiryRoom(524, 2005, '苏婉清', 39.9),
  inquiryRoom(525, 2006, '马骏', 60),
  inquiryRoom(526, 2007, '叶知秋', 0),
  inquiryRoom(527, 2008, '钱伯年', 100),
];

/**
 * Callers work on the stored objects themselves, so a change to a community is seen by whoever
 * reads it next.
 */
export const communities = worldPart(sampleCommunities);

/**
 * Refuses an unknown id with a message for the user, so callers can use the result without
 * checking it.
 */
export const communityOf = (world: World, expertCircleId: Id | null | undefined): Community =>
  findOrRefuse(communities(world), { expertCircleId }, '该智慧社区不存在');

/**
 * The guest's role makes no difference here. For 508 this is true of its owner 2002 and of its
 * guest 2001.
 */
export const isDoctorOf = ({ ownerId, guests }: Community, userId: number) =>
  ownerId === userId || guests.some(({ doctorUserId }) => doctorUserId === userId);

/** The communities that somebody looks after, as their owner or as a guest. */
export const communitiesLedBy = (world: World, userId: number): Community[] =>
  communities(world).filter((community) => isDoctorOf(community, userId));
