import { Injectable } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';
import type { Id, Outcome } from '@core/http/server-reply';
import type { PageRequest } from '@shared/lists/paged-list';
import type { CircleOverview, CreateCircleCharge, CreateGroupData, ExpertCircle, QAAssignmentType } from './community';

/** The home of the communities, and what their doctors do to lead them. */
@Injectable({ providedIn: 'root' })
export class CommunityServer extends ServerApis {
  /** Counts over the doctor's communities. */
  myCircleInfo() {
    return this.reply<{ patientNum: number; replyNum: number; noReplyNum: number }>('POST', 'g', 'circle/myCircleInfo');
  }

  /** For the badge of the tab. */
  circleNoReadNumber() {
    return this.reply<{ hospitalId?: Id; noReadNumber?: number }>('POST', 'g', 'circle/circleNoReadNumber');
  }

  /** Whether the doctor works at the hospital whose patients can be filtered by their indexes. */
  doctorFromPlumoraHospital() {
    return this.reply<{ result: boolean }>('POST', 'g', 'circle/doctorFromPlumoraHospital');
  }

  recommendCircleForQuery(pageNum: number, pageSize: number) {
    return this.reply<Outcome & { list?: ExpertCircle[] | null }>('POST', 'g', 'circle/recommendCircleForQuery', {
      pageNum,
      pageSize,
    });
  }

  /** By the name of the community or of its doctor, or by department; "" finds all. */
  queryCircle(query: PageRequest & { keyword: string }) {
    return this.reply<{ expertCircles?: ExpertCircle[] | null }>('POST', 'g', 'circle/queryCircle', query);
  }

  /** The latest of each kind. */
  circleCategoryList(query: { expertCircleId: Id }) {
    return this.reply<CircleOverview>('POST', 'g', 'circle/circleCategoryList', query);
  }

  getDefaultCreateCircleCharge() {
    return this.reply<CreateCircleCharge>('POST', 'g', 'circle/getDefaultCreateCircleCharge');
  }

  /** Creates a community, or saves its settings when the record names one. Any `data` means saved. */
  expertCircle(community: CreateGroupData) {
    return this.reply<object>('POST', 'g', 'circle/expertCircle', community);
  }

  /** Saves the settings of an inquiry room. */
  updateCircle(room: CreateGroupData) {
    return this.reply<object>('POST', 'g', 'circle/updateCircle', room);
  }

  updateCircleName(community: { expertCircleId: Id; circleName: string }) {
    return this.reply('POST', 'g', 'circle/updateCircleName', community);
  }

  deleteExpertCircle(expertCircleId: Id) {
    return this.reply('POST', 'g', 'circle/deleteExpertCircle', { expertCircleId });
  }

  getQAAssignmentType(eccCircleId: Id) {
    return this.reply<{ qaAssignmentType: QAAssignmentType }>('POST', 'g', 'circle/getQAAssignmentType', {
      eccCircleId,
    });
  }

  updateQAAssignmentType(eccCircleId: Id, qaAssignmentType: QAAssignmentType) {
    return this.outcome('POST', 'g', 'circle/updateQAAssignmentType', { eccCircleId, qaAssignmentType });
  }
}
