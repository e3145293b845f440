import { Injectable } from '@angular/core';
import { userChanges } from '@core/login/session';
import type { WrittenDiagnosis, PrescribedDrug, PrescriptionPatient } from './prescription';

interface Pool {
  diagnosis: { value: WrittenDiagnosis[] };
  drugs: { value: PrescribedDrug[] };
  patientInfo: PrescriptionPatient;
}

/**
 * The prescription that is being written, from one step to the next; the platform does not keep it. Whoever takes a list
 * out changes the stored one.
 */
@Injectable({ providedIn: 'root' })
export class PrescriptionStorage {
  private pool: Partial<Pool> = {};

  constructor() {
    userChanges().subscribe(() => this.clearStorage());
  }

  setStorage<Key extends keyof Pool>(key: Key, value: Pool[Key]): void {
    this.pool[key] = value;
  }

  getStorage<Key extends keyof Pool>(key: Key): Pool[Key] | null {
    return (this.pool as Pool)[key] ?? null;
  }

  /** For the next prescription. */
  clearStorage(): void {
    this.pool = {};
  }

  /**
   * For the page of a step, which may come to lie below another patient's prescription. The returned function brings back
   * the one that the page belongs to:
   *
   *     readonly ionViewWillEnter = this.prescriptionStorage.keep();
   */
  keep(): () => void {
    const { pool } = this;
    return () => void (this.pool = pool);
  }
}
