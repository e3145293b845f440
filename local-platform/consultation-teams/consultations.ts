import { MdtDoctorState } from '../../src/common-modules/multi-disciplinary-team/mdt-codes';
import type { MdtConsultationAnswer } from '../../src/common-modules/multi-disciplinary-team/mdt-consultation';
import { MdtAnswer } from '../../src/common-modules/multi-disciplinary-team/mdt-notice';
import type { MdtServerApis } from '../../src/common-modules/multi-disciplinary-team/mdt.server';
import { operation, required } from '../framework/operation';
import { consultationOf, placeOf } from './records';

/** Consultations as those who take part in them know them. */
export const consultationOperations = [
  operation<MdtConsultationAnswer, MdtServerApis['joinPatientGroupOrNot']>(
    'POST',
    'g',
    'mdtPatientDoctor/joinPatientGroupOrNot',
    (params, { world, account }) => {
      const { type, refuseReason } = params;
      const consultation = consultationOf(world, required(params, 'patientInfoId'));
      const place = placeOf(consultation, account.userId);
      if (place?.answer !== MdtDoctorState.Invited) return { code: -1, msg: '该邀请已失效' };
      if (type === MdtAnswer.Refuse && !refuseReason) return { code: -1, msg: '请填写拒绝理由' };
      const answer = type === MdtAnswer.Agree ? MdtDoctorState.Joined : MdtDoctorState.Refused;
      Object.assign(place, { answer, refuseReason });
      return { code: 0 };
    },
  ),
];
