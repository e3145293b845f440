import type { Id } from '@core/http/server-reply';
import { type VtqQueueInfo, VtqQueueState } from '../../kiosk-queue';

const { NotQueued, Waiting, Called, Measured } = VtqQueueState;

interface PlaceChange {
  /** It asks for something once, and has been dealt with. */
  isKnown: boolean;
  /** The machine waits for this user no longer. */
  isTurnOver: boolean;
  /** What to tell somebody who has lost the turn, or the place, without giving it up. */
  loss?: string;
}

/** What the server knows of somebody's place; only the state where there is none. */
export type KnownPlace = Partial<VtqQueueInfo> & Pick<VtqQueueInfo, 'state'>;

/** Somebody's place in a queue, as the server gave it last. */
export class QueuePlace {
  state = NotQueued;
  examQueueId?: Id;
  orderNumber?: Id;
  /** How many are ahead. */
  lineUpNum?: number | null;
  accessCode?: string | null;
  /** The latest state that was dealt with, of the two that ask for something once. */
  private finish?: VtqQueueState;
  /** The place whose examination has been closed, or is about to be. */
  doneId?: Id;

  get isDone(): boolean {
    return this.doneId !== undefined && this.doneId === this.examQueueId;
  }

  /** A state that the app does not know is one of the examination. */
  get panel(): 'start' | 'queue' | 'examination' {
    if (this.state === NotQueued) return 'start';
    return this.state === Waiting || this.state === Called ? 'queue' : 'examination';
  }

  /** The user has just joined the queue. Whoever finds nobody there is next. */
  join({ examQueueId, orderNumber, waitingNumber, accessCode }: Omit<VtqQueueInfo, 'state'>): void {
    const state = Number(waitingNumber) === 0 ? Called : Waiting;
    Object.assign(this, { examQueueId, orderNumber, accessCode, lineUpNum: waitingNumber, state });
    this.finish = this.doneId = undefined;
  }

  take({ examQueueId, orderNumber, waitingNumber, accessCode, state }: KnownPlace): PlaceChange {
    const { state: former, isDone } = this;
    const isBack = state === NotQueued || state === Waiting;
    const isMissed = isBack && former === Called && this.finish === Called;
    // A code is sent once, and holds for one turn.
    const isNew = isMissed || String(examQueueId) !== String(this.examQueueId);
    if (isNew) Object.assign(this, { accessCode: undefined, finish: undefined });
    Object.assign(this, { examQueueId, orderNumber, lineUpNum: waitingNumber, state });
    if (accessCode) this.accessCode = accessCode;

    const isKnown = state === this.finish;
    if (state === Called || state === Measured) this.finish = state;
    return {
      isKnown,
      isTurnOver: former === Called && state !== Called,
      loss: isDone ? undefined : lossOf(isMissed, former, state),
    };
  }
}

function lossOf(isMissed: boolean, former: VtqQueueState, state: VtqQueueState): string | undefined {
  if (isMissed) return state === Waiting ? '已过号，需要重新等候' : '已过号，请重新排队';
  if (state !== NotQueued || former === NotQueued) return undefined;
  // It may have been given up or closed on another phone, or by a request whose answer was lost.
  return former === Waiting || former === Called
    ? '您已不在队伍中，如需体检，请重新排队'
    : '本次体检已结束。如已生成报告，可在“我的报告”中查看。';
}
