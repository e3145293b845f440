import { VideoOrderState } from '../../src/common-modules/health-management/modules/video-doctor/video-order';
import type { Id } from '../../src/core/http/server-reply';
import { type Call, Refusal, callback, findOrRefuse } from '../framework/operation';
import { type World, worldPart } from '../framework/world';
import { notify, tellPages } from '../notifications';
import { answer } from './answer';
import { type VideoOrder, orders, ownOrder } from './orders';

const { Waiting, Ongoing, Summary } = VideoOrderState;

/** Takes whoever comes: the sample doctor. */
const DOCTOR_ON_DUTY = 2001;
/** So many patients stand before everybody who comes, and one of them goes whenever the app asks again. */
const AHEAD = 2;

interface Line {
  id: number;
  orderId: number;
  lineCount: number;
}

const lines = worldPart((): Line[] => []);
const lineOf = (world: World, order: VideoOrder) => lines(world).find(({ orderId }) => orderId === order.id);
const leave = (world: World, line: Line) => lines(world).splice(lines(world).indexOf(line), 1);

/** The list of consultations that the doctor may have open names no patient: the one who is told of must stand there. */
function tellDoctor(world: World, text: string) {
  notify(world, DOCTOR_ON_DUTY, { jpushType: '3' }, text);
  tellPages(world, DOCTOR_ON_DUTY, 'videoOrder:update');
}

/** The user may have the consultation held for one of the family. */
const patientOf = ({ account }: Call, order: VideoOrder) => order.hmPatientFamilyInfo?.name ?? account.name;

function enter(call: Call, order: VideoOrder): Line {
  const { world } = call;
  const line = { id: world.newId(), orderId: order.id, lineCount: AHEAD };
  lines(world).push(line);
  Object.assign(order, { doctorId: DOCTOR_ON_DUTY, roomNo: world.newId() });
  tellDoctor(world, `${patientOf(call, order)}正在排队，等待您的视频问诊`);
  return line;
}

export const videoQueueOperations = [
  answer('saveOrUpdateLineDetail', 'POST', 'o', 'hmPhoneVideoLine/', ({ orderMainId }, call) => {
    const { world } = call;
    const order = ownOrder(call, orderMainId);
    if (!order.symptom) throw new Refusal('请先填写问诊单');
    if (order.state !== Waiting && order.state !== Ongoing) throw new Refusal('本次问诊已结束');
    const line = lineOf(world, order);
    if (order.state === Waiting) {
      if (!line) return enter(call, order);
      if (--line.lineCount) return line;
      order.state = Ongoing;
    }
    // A doctor who has opened the room has called the patient in.
    if (line) leave(world, line);
    return { id: line?.id ?? world.newId(), lineCount: 0, roomNo: order.roomNo };
  }),

  answer('cancelPhoneVideoLine', 'POST', 'o', 'hmPhoneVideoLine/', ({ lineId }, call) => {
    const line = findOrRefuse(lines(call.world), { id: lineId }, '您已不在队伍中');
    const order = ownOrder(call, line.orderId);
    leave(call.world, line);
    // No doctor waits for somebody who has gone.
    if (order.state !== Waiting) return;
    Object.assign(order, { doctorId: undefined, roomNo: undefined });
    tellDoctor(call.world, `${patientOf(call, order)}已取消排队，不用再等候`);
  }),

  /** The video room tells who comes in, and when the video has ended. */
  callback<{ roomId: Id; event: 'entered' | 'ended' }>(
    'POST',
    'o',
    'videoRoom/report',
    ({ roomId, event }, { world }) => {
      const order = findOrRefuse(orders(world), { roomNo: roomId }, '该诊室不存在');
      if (event === 'entered' && order.state === Waiting) {
        order.state = Ongoing;
        notify(world, order.userId, { jpushType: '3' }, '医生正在视频诊室等您，请到“视频医生”进入诊室');
      }
      // Nothing has ended before the patient has come in.
      if (event === 'ended' && order.state === Ongoing && !lineOf(world, order)) order.state = Summary;
    },
  ),
];
