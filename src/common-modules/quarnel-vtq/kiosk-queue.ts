import type { Id } from '@core/http/server-reply';

/** The two queues of the health house, each before machines of its own. */
export enum VtqQueueType {
  /** The basic check, for members of the client firm. */
  ExaminationA = 1,
  /** The bone density, which takes a voucher. */
  ExaminationB = 2,
}

/** How far somebody has come in a queue. A state beyond these counts as an examination under way. */
export enum VtqQueueState {
  NotQueued = '00',
  Waiting = '01',
  /** The machine waits for the user's code. */
  Called = '02',
  Measuring = '03',
  /** The machine has done its work, and the examination can be closed. */
  Measured = '05',
}

/** A place in a queue. */
export interface VtqQueueInfo {
  examQueueId: Id;
  /** What the user is called by. */
  orderNumber: Id;
  /** How many are ahead. */
  waitingNumber?: number | null;
  /** What the user types into the machine, from the own turn on. */
  accessCode?: string | null;
  state: VtqQueueState;
}

/** What queue B takes of a user. */
export interface VtqVoucherInfo {
  /** Vouchers that a membership brings every day. */
  freeVoucherNumber?: number | null;
  /** Vouchers that were bought. */
  noFreeVoucherNumber?: number | null;
  waitingNumber?: number | null;
  isVipUser?: boolean | null;
}

/** Who somebody is to queue A. */
export interface VtqAuthorization {
  /** A member of the client firm. */
  quarnelUserFlag?: boolean | null;
  waitingNumber?: number | null;
  /** Under which the user queues. */
  examUserId: Id;
}

/** Whether a queue is open now. */
interface VtqSwitch {
  switchFlag?: boolean | null;
  /** It is within business hours. */
  businessTimeFlag?: boolean | null;
  beginTime?: string | null;
  endTime?: string | null;
}

/** By queue: "01" is queue A, "02" queue B. */
export interface VtqSwitchDetail {
  detail?: Partial<Record<'01' | '02', VtqSwitch>> | null;
}

/** What the machines measure in one examination. */
export interface VtqExamItem {
  vtqExaminationItemId: Id;
  vtqExaminationItemName: string;
  /** Measured already. */
  saveBeforeFlag?: boolean | null;
  /** Marked on the list. */
  checked?: boolean | null;
}
