import { Injectable } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';
import { type Id, type ServerReply, required } from '@core/http/server-reply';
import type { PageRequest } from '@shared/lists/paged-list';
import { type Observable, map } from 'rxjs';
import type { PatientFamily, VideoLine, VideoOrderMain } from './video-order';

/** Whose orders are listed: a patient's, or a doctor's. */
type OrderQuery = PageRequest & { userId?: Id; doctorId?: Id };
type Questionnaire = Pick<VideoOrderMain, 'id' | 'symptom' | 'pathogenesis' | 'consultation'>;

/** Video consultations, the queue before them, and the people for whom they are held. */
@Injectable({ providedIn: 'root' })
export class VideoDoctorServer extends ServerApis {
  /** The user's present order; a new one where there is none. */
  saveOrGetPVOrderMain() {
    return this.found<VideoOrderMain>('hmPhoneVideoOrderMain/saveOrGetPVOrderMain');
  }

  getPVOrderMainDetail(id: Id) {
    return this.found<VideoOrderMain>('hmPhoneVideoOrderMain/getPVOrderMainDetail', { id });
  }

  getPhoneVideoOrderMainList(query: OrderQuery): Observable<VideoOrderMain[]> {
    const path = 'hmPhoneVideoOrderMain/getPhoneVideoOrderMainList';
    return this.data<{ records?: VideoOrderMain[] | null }>('POST', 'o', path, query).pipe(
      map((page) => page?.records ?? []),
    );
  }

  /** The order is for this person from now on. */
  updatePVOrderMainPatient(binding: { id: Id; patientFamilyId: Id }) {
    return this.found('hmPhoneVideoOrderMain/updatePVOrderMainPatient', binding);
  }

  saveHmPhoneVideoOrderMain(questionnaire: Questionnaire) {
    return this.found('hmPhoneVideoOrderMain/saveHmPhoneVideoOrderMain', questionnaire);
  }

  /** Gives what the server has to say of it, which may be nothing. */
  saveDoctorDiagnose(doctorDiagnose: string, id: Id): Observable<string> {
    const path = 'hmPhoneVideoOrderMain/saveDoctorDiagnose';
    return this.reply<{ msg?: string }>('POST', 'o', path, { doctorDiagnose, id }).pipe(
      map(({ data }) => data?.msg ?? ''),
    );
  }

  /** Enters the queue at first, and asks after the place in it from then on. */
  saveOrUpdateLineDetail(userId: Id, orderMainId: Id) {
    return this.found<VideoLine>('hmPhoneVideoLine/saveOrUpdateLineDetail', { userId, orderMainId });
  }

  cancelPhoneVideoLine(lineId: Id) {
    return this.found('hmPhoneVideoLine/cancelPhoneVideoLine', { lineId });
  }

  getPatientFamilyList(): Observable<PatientFamily[]> {
    return this.found<PatientFamily[]>('hmPatientFamily/getPatientFamilyList').pipe(map((list) => list ?? []));
  }

  getPatientFamilyDetail(id: Id) {
    return this.found<PatientFamily>('hmPatientFamily/getPatientFamilyDetail', { id });
  }

  /** Changes the record that has an `id`, and adds any other. */
  saveHmPatientFamily(record: PatientFamily): Observable<{ id: Id }> {
    return this.found<{ id: Id }>('hmPatientFamily/saveHmPatientFamily', record).pipe(map(required));
  }

  deletePatientFamily(id: Id) {
    return this.found('hmPatientFamily/deletePatientFamily', { id });
  }

  /** The record stands inside the reply's `data`, beside a message. */
  private found<T>(path: string, params?: object): Observable<T | null> {
    return this.data<Pick<ServerReply, 'data' | 'msg'>>('POST', 'o', path, params).pipe(
      map((result) => (result?.data ?? null) as T | null),
    );
  }
}
