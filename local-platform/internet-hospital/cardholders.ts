/*
 * Keeps the cardholders of every account in one list per world and lets an account list, read and
 * save its own. Reads answer with enciphered data, and a save arrives enciphered. A save must
 * first match a patient file of the hospital by patient number and identity number; only then does
 * it change a known entry or add a new one.
 */
import type {
  MedicalCardholder,
  MedicalCardholderServer,
} from '../../src/common-modules/internet-hospital/medical-cardholder.server';
import type { Id } from '../../src/core/http/server-reply';
import { Refusal, findOrRefuse, operation, required } from '../framework/operation';
import { worldPart } from '../framework/world';
import { type Enciphered, decipher, encipher } from './cipher';
import { patientFiles } from './patient-files';

interface Cardholder extends MedicalCardholder {
  userId: number;
}

/** One who has a visit card, one who has none yet, and one who has fetched it and not told the app. */
const sampleHolders = [1001, 2001, 3001];

const cardholders = worldPart((world) =>
  sampleHolders.map((userId): Cardholder => {
    // The last four digits of the patient number tie the file to the account: user 1001 gets the
    // file 60001001.
    const { patid, hzxm, zjh, lxdh, sex, birth, bxh } = patientFiles(world).find(({ patid }) =>
      patid.endsWith(`${userId}`),
    )!;
    const holder = {
      userId,
      id: 7000 + userId,
      name: hzxm,
      idCard: zjh,
      phoneNo: lxdh,
      gender: sex,
      birthdayStr: birth,
    };
    // For the other holders the spread of false adds nothing, so patientIdCard is absent rather
    // than undefined.
    return { ...holder, patientId: patid, ...(userId === 1001 && { patientIdCard: bxh }) };
  }),
);

type Saved = Parameters<MedicalCardholderServer['updateMedicalCardholder']>[0];

export const cardholderOperations = [
  operation('PUT', 'k', 'recMedicalCardholder/read/list', (_params, { world, account }) =>
    encipher(cardholders(world).filter(({ userId }) => userId === account.userId)),
  ),

  operation<{ id: Id }>('PUT', 'k', 'recMedicalCardholder/read/detail', (params, { world, account }) =>
    encipher(
      findOrRefuse(cardholders(world), { id: required(params, 'id'), userId: account.userId }, '该持卡人不存在'),
    ),
  ),

  operation<Enciphered>('POST', 'k', 'recMedicalCardholder', (body, { world, account }) => {
    const record = decipher<Saved>(body);
    for (const name of ['name', 'idCard', 'phoneNo', 'gender', 'birthdayStr', 'patientId'] as const)
      required(record, name);
    const file = findOrRefuse(patientFiles(world), { patid: record.patientId }, '医院没有该患者的档案');
    // The patient number alone is not enough: the identity number has to be that of the same file.
    if (file.zjh !== record.idCard) throw new Refusal('持卡人与医院档案不符');
    const { userId } = account;
    // Only a null id stands for a new cardholder; any other has to be found among those of this
    // account.
    const known = record.id === null ? undefined : findOrRefuse(cardholders(world), { id: record.id, userId });
    // The userId is written last, so that the account wins over whatever the deciphered record
    // carries.
    if (known) Object.assign(known, record, { userId });
    else cardholders(world).push({ ...record, id: world.newId(), userId });
  }),
];
