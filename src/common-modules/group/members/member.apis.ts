import { type Id, Refusal } from '@core/http/server-reply';
import type { PageRequest } from '@shared/lists/paged-list';
import { tap } from 'rxjs';
import { DiagnosisApis } from '../diagnosis/diagnosis.apis';
import type { PatientTag, TagChoice } from '../tags/tag';
import type {
  CircleMember,
  ExpandTime,
  FoundMember,
  IndexValueRange,
  MemberCounts,
  PatientDetail,
  PatientQuery,
  SocialCircle,
} from './member';

/** The part of `GroupServer` about a doctor's patients and their tags. */
export abstract class MemberApis extends DiagnosisApis {
  /** The members of a community; `type` 3 are all of them. */
  circleMembersList(query: { expertCircleId: Id; type: number; tagArray?: TagChoice[] }) {
    return this.circle<MemberCounts & { data?: CircleMember[] | null }>('circleMembersList', query);
  }

  /** The patients of all the doctor's communities. */
  findUserListByDoctorIds(query: PatientQuery) {
    return this.circle<MemberCounts & { users?: CircleMember[] | null }>('findUserListByDoctorIds', query);
  }

  /** The indexes by which the patients of a hospital can be filtered. */
  findIndexValueRange(query: { hospitalId?: Id }) {
    return this.circle<IndexValueRange[]>('findIndexValueRange', query);
  }

  searchFromMemberList(keyword: string, pageNum: number, pageSize?: number) {
    return this.found<FoundMember>('searchFromMemberList', keyword, pageNum, pageSize);
  }

  patientDetailInfo(userId: Id) {
    return this.circle<PatientDetail>('patientDetailInfo', { userId });
  }

  updateMemoName(memo: { patientId: Id; memoName: string }) {
    return this.circle('updateMemoName', memo);
  }

  /** The doctor removes a member. */
  outCircleByDoctor(member: { expertCircleId: Id; userId: Id }) {
    return this.circleOutcome('outCircleByDoctor', member);
  }

  /** The doctor's message to one patient or, with their ids joined by ",", to several. */
  sendMessage(message: { message: string; expertCircleId?: Id; patientUserId?: Id; patientUserIds?: string }) {
    return this.circle('sendMessage', message);
  }

  getMemberExpandTime(patientUserId: Id, expertCircleId: Id) {
    return this.circle<{ memberExpiredTime: string }>('getMemberExpandTime', { patientUserId, expertCircleId });
  }

  /** The lengths by which a membership can be extended. */
  expandTimeSelect() {
    return this.circle<{ list?: ExpandTime[] | null }>('expandTimeSelect');
  }

  saveExpandTimeSelect(extension: { selectKey: Id; expertCircleId: Id; patientUserId: Id }) {
    return this.circle('saveExpandTimeSelect', extension);
  }

  /** The doctor's circles of friends. */
  myCircle(query: PageRequest) {
    return this.reply<{ list?: SocialCircle[] | null }>('PUT', 't', 'socialCircle/myCircle', query);
  }

  /** Both are ids, joined by ",". */
  addSocialCircleBatch(invitation: { patientUserIds: string; socialCircleIds: string }) {
    return this.circleOutcome('addSocialCircleBatch', invitation);
  }

  /** The catalogue of tags, flat: to "set" a patient's, or to "query" patients by. */
  tagList(type: 'set' | 'query') {
    return this.reply<{ list?: PatientTag[] | null }>('PUT', 'g', 'tag/list', { type });
  }

  /** `tagIds` of the catalogue, joined by ",". */
  addPatientTag(patientUserId: Id, tagIds: string) {
    return this.reply('POST', 'k', 'tagPatientUser/addPatientTag', { patientUserId, tagIds });
  }

  /** `tagDetails` are the doctor's own words, joined by ",". */
  addCustomizedPatientTag(patientUserId: Id, tagDetails: string) {
    return this.reply('POST', 'k', 'tagPatientUser/addCustomizedPatientTag', { patientUserId, tagDetails });
  }

  /** The `tagUserId`s, joined by ",". The server says only by its `msg` whether it has removed them. */
  delTag(tagPatientUserIds: string) {
    return this.reply('POST', 'k', 'tagPatientUser/delTag', { tagPatientUserIds }).pipe(
      tap((reply) => {
        if (reply.msg !== '请求成功') throw new Refusal(reply);
      }),
    );
  }
}
