import type { NewPatientFile } from '../../src/common-modules/internet-hospital/his-gateway.server';
import type { Id } from '../../src/core/http/server-reply';
import type { Call } from '../framework/operation';
import { worldPart } from '../framework/world';
import { identityNumber, people } from '../people/people';

/** What the hospital keeps of a patient. */
export interface PatientFile extends Omit<NewPatientFile, 'zjlx'> {
  patid: string;
  /** Number of the visit card; the identity number of somebody who has not come for one yet. */
  bxh: string;
}

const withCard = [1001, 1002, 3001];
const withoutCard = [2001];

/** The hospital knows few of the sample people. */
export const patientFiles = worldPart(() => [...withCard, ...withoutCard].map(sampleFile));

function sampleFile(userId: number): PatientFile {
  const person = people.find((item) => item.userId === userId)!;
  const zjh = identityNumber(person);
  return {
    patid: `6000${userId}`,
    hzxm: person.name,
    zjh,
    lxdh: `138${String(userId).padStart(8, '0')}`,
    sex: person.sex,
    birth: person.birthday.replaceAll('-', ''),
    bxh: withCard.includes(userId) ? `VM20${userId}` : zjh,
  };
}

/**
 * Whose account has opened which file. Patient numbers are counted, so one alone opens nothing: whoever names the patient's
 * identity number opens the file, or who has it made.
 */
const opened = worldPart(() => new Set([...withCard, ...withoutCard].map((userId) => `${userId}/6000${userId}`)));

export const openFile = ({ world, account }: Call, { patid }: PatientFile): void =>
  void opened(world).add(`${account.userId}/${patid}`);

/** Those that the caller has opened. */
export const openFiles = ({ world, account }: Call): PatientFile[] =>
  patientFiles(world).filter(({ patid }) => opened(world).has(`${account.userId}/${patid}`));

/** Missing where the number and the name do not belong together. */
export const fileOf = (call: Call, { patid, hzxm }: { patid: Id; hzxm: string }) =>
  openFiles(call).find((file) => file.patid === String(patid) && file.hzxm === hzxm);
