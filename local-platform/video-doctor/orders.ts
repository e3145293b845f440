/*
 * Holds the video consultation orders and answers the requests that open, fill in, list and
 * conclude them. An order begins as Waiting without a doctor; the user picks a patient, then
 * describes the complaint. The queue works on the same list: it assigns the doctor and moves the
 * order on to Summary, from where the doctor's advice takes it to Finish.
 */
import {
  type VideoOrderMain,
  VideoOrderState,
} from '../../src/common-modules/health-management/modules/video-doctor/video-order';
import type { Id } from '../../src/core/http/server-reply';
import { daysAgo, now } from '../framework/days';
import { type Call, Refusal, findOrRefuse, operation, pageOf, required } from '../framework/operation';
import { type World, worldPart } from '../framework/world';
import { notify, tellPages } from '../notifications';
import { accountOf } from '../people/accounts';
import { answer } from './answer';
import { ownRelative, samplePatient } from './families';

const { Waiting, Summary, Finish, Cancel } = VideoOrderState;

export interface VideoOrder extends VideoOrderMain {
  id: number;
  /**
   * The account that opened the order; the patient, perhaps a relative, stands in
   * `hmPatientFamilyInfo`.
   */
  userId: number;
  /** The doctor who takes the patient; missing until the patient is in the queue. */
  doctorId?: number;
  createTime: string;
}

/**
 * `day` counts back from today and `advice` becomes `doctorDiagnose`: row 9107 was created
 * yesterday at 10:20 and has room 8107.
 */
type SampleRow = [id: number, userId: number, day: number, state: VideoOrderState, symptom: string, advice?: string];

/**
 * Nothing sorts the list later, so the rows must already stand newest first.
 */
const samples: SampleRow[] = [
  [9109, 1007, 0, Waiting, '血压忽高忽低，有时候头晕'],
  [9108, 1006, 0, Summary, '早上起来眼皮肿，脚踝也有点肿'],
  [9107, 1005, 1, Finish, '移植术后三年，最近血肌酐有点高', '先把他克莫司浓度复查一次，三天后带结果来门诊。'],
  [9106, 1013, 2, Cancel, '小便泡沫多'],
  [
    9105,
    1004,
    4,
    Finish,
    '感冒了，想问能不能吃退烧药',
    '不要先吃退烧药。体温达到38℃或尿量减少，请当天联系移植随访医生。',
  ],
  [9101, 1001, 21, Finish, '血糖控制得不好，晚上口渴', '晚餐主食减到一两半，饭后散步半小时，一周后复查空腹血糖。'],
];

/** Newest first. */
export const orders = worldPart((world): VideoOrder[] =>
  samples.map(([id, userId, day, state, symptom, doctorDiagnose]) => ({
    ...{ id, userId, doctorId: 2001, createTime: `${daysAgo(day)} 10:20:00`, state, roomNo: id - 1000 },
    ...{ symptom, pathogenesis: '近两周出现，没有特别的原因。', consultation: '想知道需不需要去医院检查。' },
    doctorDiagnose,
    hmPatientFamilyInfo: samplePatient(world, userId),
  })),
);

/**
 * Summary is not over: the advice is still to come.
 */
const isOver = ({ state }: VideoOrder) => state === Finish || state === Cancel;

export const ownOrder = ({ world, account }: Call, id: Id) =>
  findOrRefuse(orders(world), { id, userId: account.userId }, '该订单不存在');

const doctorsOrder = ({ world, account }: Call, id: Id) =>
  findOrRefuse(orders(world), { id, doctorId: account.doctorId }, '该订单不存在');

/** With what the patient was advised before. */
function withHistory(world: World, order: VideoOrder): VideoOrderMain {
  // Compares no dates: any other order of the same account counts once it has advice. `order` must
  // be the stored object, not a copy, or it would list itself.
  const isEarlier = (other: VideoOrder) => other !== order && other.userId === order.userId && other.doctorDiagnose;
  return { ...order, orderList: orders(world).filter(isEarlier) };
}

export const videoOrderOperations = [
  answer('saveOrGetPVOrderMain', 'POST', 'o', 'hmPhoneVideoOrderMain/', (_params, { world, account }) => {
    const { userId } = account;
    // One open order per user: 1007 gets 9109 back, while 1001, whose only sample is finished,
    // gets a new one.
    const present = orders(world).find((order) => order.userId === userId && !isOver(order));
    if (present) return present;
    const created: VideoOrder = { id: world.newId(), userId, createTime: now(), state: Waiting };
    // Goes in front to keep the list newest first.
    orders(world).unshift(created);
    return created;
  }),

  answer('getPVOrderMainDetail', 'POST', 'o', 'hmPhoneVideoOrderMain/', (params, call) => {
    const id = required(params, 'id');
    // Tells only that the order is another user's; `doctorsOrder` then refuses whoever is not its
    // doctor. An unknown id falls to `ownOrder`, which refuses it.
    const isDoctors = orders(call.world).some(
      (order) => order.id === Number(id) && order.userId !== call.account.userId,
    );
    return withHistory(call.world, isDoctors ? doctorsOrder(call, id) : ownOrder(call, id));
  }),

  operation<{ userId?: Id; doctorId?: Id; pageNum: number; pageSize: number }>(
    'POST',
    'o',
    'hmPhoneVideoOrderMain/getPhoneVideoOrderMainList',
    ({ userId, doctorId, ...page }, { world, account }) => {
      // The ids in the request only choose between the doctor's and the patient's view; the
      // matching uses the account's own. With neither id the list is empty.
      const isAsked = (order: VideoOrder) =>
        doctorId
          ? !!order.doctorId && order.doctorId === account.doctorId
          : order.userId === account.userId && !!userId;
      return { records: pageOf(orders(world).filter(isAsked), page) };
    },
  ),

  answer('updatePVOrderMainPatient', 'POST', 'o', 'hmPhoneVideoOrderMain/', ({ id, patientFamilyId }, call) => {
    // Stores the relative's record itself, so later edits of it show in the order.
    ownOrder(call, id).hmPatientFamilyInfo = ownRelative(call, patientFamilyId);
  }),

  answer('saveHmPhoneVideoOrderMain', 'POST', 'o', 'hmPhoneVideoOrderMain/', (form, call) => {
    const { id, symptom, pathogenesis, consultation } = form;
    const order = ownOrder(call, id);
    // The patient must be chosen first. The queue in turn refuses an order without a symptom, so
    // this form comes before queueing.
    if (!order.hmPatientFamilyInfo) throw new Refusal('请选择患者');
    Object.assign(order, { symptom, pathogenesis, consultation });
  }),

  operation<{ id: Id; doctorDiagnose: string }>(
    'POST',
    'o',
    'hmPhoneVideoOrderMain/saveDoctorDiagnose',
    ({ id, doctorDiagnose }, call) => {
      const order = doctorsOrder(call, id);
      // Summary is reached when the video has ended. Finish follows at once, so advice can be sent
      // only once.
      if (order.state !== Summary) throw new Refusal('该订单暂时不能填写医生建议');
      Object.assign(order, { doctorDiagnose, state: Finish });
      const { name } = accountOf(call.world, order.doctorId);
      notify(call.world, order.userId, { jpushType: '3' }, `${name}医生已写好您视频问诊的建议，请到“视频医生”查看`);
      tellPages(call.world, order.userId, 'videoOrder:update');
      return { msg: '医生建议已发送给患者' };
    },
  ),
];
