import { Injectable } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';
import type { Id } from '@core/http/server-reply';
import type { PageRequest } from '@shared/lists/paged-list';
import type { TagChoice } from '../tags/tag';
import type {
  CircleMember,
  ExpandTime,
  IndexValueRange,
  MemberCounts,
  PatientDetail,
  PatientQuery,
  SocialCircle,
} from './member';

/** A doctor's patients. */
@Injectable({ providedIn: 'root' })
export class MemberServer extends ServerApis {
  /** The members of a community; `type` 3 are all of them. */
  circleMembersList(query: { expertCircleId: Id; type: number; tagArray?: TagChoice[] }) {
    return this.reply<MemberCounts & { data?: CircleMember[] | null }>('POST', 'g', 'circle/circleMembersList', query);
  }

  /** The patients of all the doctor's communities. */
  findUserListByDoctorIds(query: PatientQuery) {
    return this.reply<MemberCounts & { users?: CircleMember[] | null }>(
      'POST',
      'g',
      'circle/findUserListByDoctorIds',
      query,
    );
  }

  /** The indexes by which the patients of a hospital can be filtered. */
  findIndexValueRange(query: { hospitalId?: Id }) {
    return this.reply<IndexValueRange[]>('POST', 'g', 'circle/findIndexValueRange', query);
  }

  patientDetailInfo(userId: Id) {
    return this.reply<PatientDetail>('POST', 'g', 'circle/patientDetailInfo', { userId });
  }

  updateMemoName(memo: { patientId: Id; memoName: string }) {
    return this.reply('POST', 'g', 'circle/updateMemoName', memo);
  }

  /** The doctor removes a member. */
  outCircleByDoctor(member: { expertCircleId: Id; userId: Id }) {
    return this.outcome('POST', 'g', 'circle/outCircleByDoctor', member);
  }

  /** The doctor's message to one patient or, with their ids joined by ",", to several. */
  sendMessage(message: { message: string; expertCircleId?: Id; patientUserId?: Id; patientUserIds?: string }) {
    return this.reply('POST', 'g', 'circle/sendMessage', message);
  }

  getMemberExpandTime(patientUserId: Id, expertCircleId: Id) {
    return this.reply<{ memberExpiredTime: string }>('POST', 'g', 'circle/getMemberExpandTime', {
      patientUserId,
      expertCircleId,
    });
  }

  /** The lengths by which a membership can be extended. */
  expandTimeSelect() {
    return this.reply<{ list?: ExpandTime[] | null }>('POST', 'g', 'circle/expandTimeSelect');
  }

  saveExpandTimeSelect(extension: { selectKey: Id; expertCircleId: Id; patientUserId: Id }) {
    return this.reply('POST', 'g', 'circle/saveExpandTimeSelect', extension);
  }

  /** The doctor's circles of friends. */
  myCircle(query: PageRequest) {
    return this.rows<SocialCircle>('PUT', 't', 'socialCircle/myCircle', query);
  }

  /** Both are ids, joined by ",". */
  addSocialCircleBatch(invitation: { patientUserIds: string; socialCircleIds: string }) {
    return this.outcome('POST', 'g', 'circle/addSocialCircleBatch', invitation);
  }
}
