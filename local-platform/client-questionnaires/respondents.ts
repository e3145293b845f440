import type { CommonServer } from '../../src/shared/questionnaires/common.server';
import type { RespondentInfo } from '../../src/shared/questionnaires/common.server';
import { HmModuleType } from '../../src/shared/questionnaires/questionnaire-enums';
import type { Id } from '../../src/core/http/server-reply';
import { answersFor } from '../framework/operation';
import { type World, worldPart } from '../framework/world';
import { checkCode } from '../people/login';

export interface Respondent extends RespondentInfo {
  authorInfoId: number;
  /** Who has registered this person. */
  userId: number | string;
}

const respondents = worldPart((): Respondent[] => []);

export const respondentOf = (world: World, authorInfoId: Id | null | undefined): Respondent | undefined =>
  respondents(world).find((respondent) => String(respondent.authorInfoId) === String(authorInfoId));

/** Has registered for a health certificate. */
export const isApplicant = (world: World, identityNumber: string): boolean =>
  respondents(world).some(
    ({ idCode, hmModuleType }) => idCode === identityNumber && hmModuleType === HmModuleType.JiaZheng,
  );

const answer = answersFor<CommonServer>();

export const respondentOperations = [
  answer('getUserInfo', 'GET', 'o', 'questionnaire/', (_params, { world, account }) => ({
    exist: respondents(world).some(({ userId }) => userId === account.userId),
  })),

  answer('updateUserInfo', 'POST', 'o', 'questionnaire/', (info, call) => {
    const { world, account } = call;
    if (!/^\d{15}(\d{2}[\dX])?$/i.test(String(info.idCode))) return { code: -1, msg: '身份证号格式不正确' };
    if (!/^1\d{10}$/.test(String(info.phoneNo))) return { code: -1, msg: '手机号码格式不正确' };
    if (info.hmModuleType === HmModuleType.JiaZheng) checkCode(call, info.phoneNo, info.verificationCode ?? '');
    const isSame = (other: Respondent) => other.idCode === info.idCode && other.hmModuleType === info.hmModuleType;
    let respondent = respondents(world).find(isSame);
    if (!respondent) {
      respondent = { ...info, authorInfoId: world.newId(), userId: account.userId };
      respondents(world).push(respondent);
    }
    Object.assign(respondent, info);
    return { code: 0, authorInfoId: respondent.authorInfoId, healthQualificationLevel: info.healthQualificationLevel };
  }),
];
