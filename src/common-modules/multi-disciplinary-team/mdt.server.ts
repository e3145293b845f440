import { Injectable } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';
import { type Id, isNotRefused } from '@core/http/server-reply';
import type { MdtAnswer } from './mdt-notice';

@Injectable({ providedIn: 'root' })
export class MdtServerApis extends ServerApis {
  /** Answers the invitation into a team. */
  joinGroupOrNot(answer: { mdtGroupId?: Id; type: MdtAnswer }) {
    return this.outcome('POST', 'g', 'mdtGroupDoctor/joinGroupOrNot', answer, isNotRefused);
  }

  /** Answers the invitation to a patient's consultation; a refusal gives its reason. */
  joinPatientGroupOrNot(answer: { patientInfoId?: Id; type: MdtAnswer; refuseReason?: string }) {
    return this.outcome('POST', 'g', 'mdtPatientDoctor/joinPatientGroupOrNot', answer);
  }
}
