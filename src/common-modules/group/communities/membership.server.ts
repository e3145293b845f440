import { Injectable } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';
import type { Id } from '@core/http/server-reply';
import type { PlacedOrder } from '@core/payment/payment';
import type { ExpertCircle } from './community';
import type {
  ApplicationDecision,
  ApplicationQuery,
  ApplyState,
  ChangeCircleRecord,
  ChangeCircleRequest,
  CircleApplication,
  CircleOrderRequest,
} from './membership';

/** How patients join a community, pay for it, move to another one and leave. */
@Injectable({ providedIn: 'root' })
export class MembershipServer extends ServerApis {
  /** The patient leaves. */
  outCircle(expertCircleId: Id) {
    return this.reply('POST', 'g', 'circle/outCircle', { expertCircleId });
  }

  /** Makes the community's doctor the patient's main one. */
  updateUserMainDoctor(choice: { mainCircleId: Id; mainDoctorId?: Id }) {
    return this.reply('POST', 'g', 'circle/updateUserMainDoctor', choice);
  }

  applyCircleByPatient(application: {
    applyReason: string;
    expertCircleId: Id;
    money?: number | string;
    ownerId: Id;
    state: ApplyState;
  }) {
    return this.outcome('POST', 'g', 'circle/applyCircleByPatient', application);
  }

  applyCircleList(query: ApplicationQuery) {
    return this.reply<CircleApplication[]>('POST', 'g', 'circle/applyCircleList', query);
  }

  applyCircleDetail(applyCircleId: Id) {
    return this.reply<CircleApplication>('POST', 'g', 'circle/applyCircleDetail', { applyCircleId });
  }

  applyCircleByDoctor(decision: ApplicationDecision) {
    return this.outcome('POST', 'g', 'circle/applyCircleByDoctor', decision);
  }

  /** An order for a membership; the application is named where the community has asked for one. */
  createExpertCircleOrderMain(order: CircleOrderRequest & { applyId?: Id }) {
    return this.data<PlacedOrder>('POST', 'g', 'circle/createExpertCircleOrderMain', order);
  }

  /** An order for another year. */
  createExpandOrderMain(order: CircleOrderRequest) {
    return this.data<PlacedOrder>('POST', 'g', 'circle/createExpandOrderMain', order);
  }

  /** An order for the difference between the fees of two communities. */
  createChangeCircleOrderMain(order: CircleOrderRequest & { changeCircleRecordId: Id; balance: number }) {
    return this.data<PlacedOrder>('POST', 'g', 'circle/createChangeCircleOrderMain', order);
  }

  /** The communities into which the doctor may move patients. */
  myChangeCircleList() {
    return this.reply<{ ownerCircleList?: ExpertCircle[] | null }>('POST', 'g', 'circle/myChangeCircleList');
  }

  changeCircle(move: ChangeCircleRequest) {
    return this.outcome('POST', 'g', 'circle/changeCircle', move);
  }

  changeCirclePage(changeCircleRecordId: Id) {
    return this.reply<{ info: ChangeCircleRecord }>('POST', 'g', 'circle/changeCirclePage', { changeCircleRecordId });
  }

  rejectChangeCircle(changeCircleRecordId: Id) {
    return this.outcome('POST', 'g', 'circle/rejectChangeCircle', { changeCircleRecordId });
  }
}
