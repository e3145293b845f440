import type { NewPatientFile } from '../../src/common-modules/internet-hospital/his-gateway.server';
import type { Id } from '../../src/core/http/server-reply';
import { type World, worldPart } from '../framework/world';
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

/** Missing where the number and the name do not belong together. */
export const fileOf = (world: World, { patid, hzxm }: { patid: Id; hzxm: string }) =>
  patientFiles(world).find((file) => file.patid === String(patid) && file.hzxm === hzxm);
