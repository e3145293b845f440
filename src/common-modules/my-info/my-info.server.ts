import { Injectable } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';
import type { Id } from '@core/http/server-reply';

/** The one field of a doctor's record that is to change. */
type DoctorChange = { id: Id | undefined } & ({ faceUrl: string } | { phone: string } | { workExperience: string });

export interface PatientForm {
  faceUrl: string;
  name: string;
  phone: string;
  /** Proves a new phone number; empty as long as it is the old one. */
  verificationCode: string;
}

/** What the user changes of the own account. The rest of a doctor's data goes by `DoctorAuthenticationServerApis`. */
@Injectable({ providedIn: 'root' })
export class MyInfoServer extends ServerApis {
  /** How many reminders the user has not read. */
  getMessageReminder() {
    return this.data<{ total: number }>('POST', 'h', 'messageReminder/getMessageReminder', { noRead: true });
  }

  saveOrUpdateDoctor(params: DoctorChange) {
    return this.reply('POST', 'h', 'doctor/saveOrUpdateDoctor', params);
  }

  saveOrUpdatPatient(form: PatientForm) {
    return this.reply('POST', 'h', 'user/saveOrUpdatePatient', form);
  }

  /** Who has invited the user to the platform, as a line to show. */
  getInviterInfo() {
    return this.data<{ inviterInfoFlag: boolean; msg?: string }>('POST', 'h', 'inviteRelation/getInviterInfo');
  }
}
