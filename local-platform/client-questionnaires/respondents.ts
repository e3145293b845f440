/*
 * Keeps the people whom accounts register for questionnaires, in one list per world. Saving checks
 * the numbers, then either updates the matching record or adds one under a new id. The lookups
 * read the same list: one finds a caller's own respondent by id, the other tells whether an
 * identity number has been registered for a certificate by whichever account.
 */
import type { CommonServer } from '../../src/shared/questionnaires/common.server';
import type { RespondentInfo } from '../../src/shared/questionnaires/common.server';
import { HmModuleType } from '../../src/shared/questionnaires/questionnaire-enums';
import type { Id } from '../../src/core/http/server-reply';
import { type Call, answersFor } from '../framework/operation';
import { type World, worldPart } from '../framework/world';
import { checkCode } from '../people/login';

interface Respondent extends RespondentInfo {
  authorInfoId: number;
  /** Who has registered this person. */
  userId: number | string;
}

const respondents = worldPart((): Respondent[] => []);

/** Somebody whom the caller has registered. To others the numbers, which are counted, say nothing. */
export const respondentOf = ({ world, account }: Call, authorInfoId: Id | null | undefined): Respondent | undefined =>
  respondents(world).find(
    (respondent) => respondent.userId === account.userId && String(respondent.authorInfoId) === String(authorInfoId),
  );

/** Has registered for a health certificate. */
export const isApplicant = (world: World, identityNumber: string): boolean =>
  respondents(world).some(
    ({ idCode, hmModuleType }) =>
      String(idCode).toUpperCase() === identityNumber.toUpperCase() && hmModuleType === HmModuleType.JiaZheng,
  );

const answer = answersFor<CommonServer>();

export const respondentOperations = [
  answer('getUserInfo', 'GET', 'o', 'questionnaire/', (_params, { world, account }) => ({
    exist: respondents(world).some(({ userId }) => userId === account.userId),
  })),

  answer('updateUserInfo', 'POST', 'o', 'questionnaire/', (info, call) => {
    const { world, account } = call;
    // Accepts 15 digits, or 17 digits followed by a digit or an X in either case. Bad input is
    // answered with code -1, before the list is touched.
    if (!/^\d{15}(\d{2}[\dX])?$/i.test(String(info.idCode))) return { code: -1, msg: '身份证号格式不正确' };
    if (!/^1\d{10}$/.test(String(info.phoneNo))) return { code: -1, msg: '手机号码格式不正确' };
    // Only this module type goes through the phone code, after both formats have passed and before
    // anything is stored.
    if (info.hmModuleType === HmModuleType.JiaZheng) checkCode(call, info.phoneNo, info.verificationCode ?? '');
    const { userId } = account;
    // The module type belongs to the key: one person registered by the same account for two types
    // has two records with two ids.
    const isSame = (other: Respondent) =>
      other.userId === userId && other.idCode === info.idCode && other.hmModuleType === info.hmModuleType;
    const former = respondents(world).find(isSame);
    const authorInfoId = former?.authorInfoId ?? world.newId();
    // The id and the owner stand after the spread, so values of the same name sent in the form
    // cannot replace them.
    const respondent = { ...info, authorInfoId, userId };
    // Updates the stored object in place. It keeps its authorInfoId, and fields that the new form
    // leaves out keep their former values.
    if (former) Object.assign(former, respondent);
    else respondents(world).push(respondent);
    return { code: 0, authorInfoId, healthQualificationLevel: info.healthQualificationLevel };
  }),
];
