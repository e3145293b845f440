/*
 * Keeps the records of the people whom users book video consultations for, and answers the
 * requests to list, read, save and delete them. The records of all users share one list, so every
 * operation works by the caller's `userId`. Orders take their patient from here too.
 */
import type { PatientFamily } from '../../src/common-modules/health-management/modules/video-doctor/video-order';
import { IdCardUtils } from '../../src/core/person/id-card-utils';
import type { Id } from '../../src/core/http/server-reply';
import { ageOn } from '../framework/days';
import { type Call, Refusal, findOrRefuse, required } from '../framework/operation';
import { type World, worldPart } from '../framework/world';
import { accountOf } from '../people/accounts';
import { identityNumber } from '../people/people';
import { answer } from './answer';

const idCards = new IdCardUtils();

interface Relative extends PatientFamily {
  /**
   * In the samples the person's own user id; a record added later gets a fresh one.
   */
  id: number;
  /** Who books video consultations for this person. */
  userId: number;
}

/** The record that somebody keeps of another user, or of the own person. */
function recordOf(world: World, userId: number, personId: number, body: { stature: string; weigth: string }): Relative {
  const { name, sex, birthday = '', phone } = accountOf(world, personId);
  const idCard = identityNumber({ userId: personId, sex: sex!, birthday });
  // User 1001's record of 1001 gets 1, that of 1002 gets 2.
  const oneSelf = userId === personId ? 1 : 2;
  const age = ageOn(birthday);
  return { id: personId, userId, name, oneSelf, idCard, sex: sex === '男' ? 1 : 2, birthday, age, phone, ...body };
}

const relatives = worldPart((world) => [
  recordOf(world, 1001, 1001, { stature: '172', weigth: '74' }),
  recordOf(world, 1001, 1002, { stature: '160', weigth: '58' }),
]);

/** What somebody has written down of a person is for that user alone, and for the doctors of that person's orders. */
export const ownRelative = ({ world, account }: Call, id: Id) =>
  findOrRefuse(relatives(world), { id, userId: account.userId }, '该患者不存在');

/** A patient who comes with an order of the samples. */
export const samplePatient = (world: World, userId: number) =>
  recordOf(world, userId, userId, { stature: '168', weigth: '65' });

export const familyOperations = [
  answer('getPatientFamilyList', 'POST', 'o', 'hmPatientFamily/', (_params, { world, account }) =>
    relatives(world).filter(({ userId }) => userId === account.userId),
  ),

  answer('getPatientFamilyDetail', 'POST', 'o', 'hmPatientFamily/', (params, call) =>
    ownRelative(call, required(params, 'id')),
  ),

  answer('saveHmPatientFamily', 'POST', 'o', 'hmPatientFamily/', (form: PatientFamily, call) => {
    // Stands before both branches, so an edit is checked like a new record; a missing number
    // counts as ''.
    if (!form.name || !idCards.isIdCard(form.idCard ?? '')) throw new Refusal('患者信息有误，请重新填写');
    const { world, account } = call;
    // `id` and `userId` follow the spread, so the form cannot move a record to another user. The
    // record changes in place, and an order that holds it shows the edit.
    if (form.id)
      return Object.assign(ownRelative(call, form.id), { ...form, id: Number(form.id), userId: account.userId });
    const added = { ...form, id: world.newId(), userId: account.userId };
    relatives(world).push(added);
    return added;
  }),

  answer('deletePatientFamily', 'POST', 'o', 'hmPatientFamily/', (params, call) => {
    const list = relatives(call.world);
    // `ownRelative` refuses an unknown id before `splice` runs; an index of -1 would remove the
    // last record.
    list.splice(list.indexOf(ownRelative(call, required(params, 'id'))), 1);
  }),
];
