import { Injectable } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';
import type { Id } from '@core/http/server-reply';
import type { LabDiagnosisResult, MainDoctor } from '@shared/lab-diagnosis/lab-diagnosis';
import { map } from 'rxjs';

export interface NearbyHospital {
  id?: Id;
  hospitalId?: Id;
  hospitalName: string;
  hospitalAddress?: string;
  latitude: number | string;
  longitude: number | string;
}

@Injectable({ providedIn: 'root' })
export class SelfDiagnosisServer extends ServerApis {
  /** An empty record says neither that there is a doctor nor that there is none. */
  myMainDoctorId() {
    return this.data<MainDoctor>('POST', 'h', 'user/myMainDoctorId').pipe(
      map((doctor) => (doctor && Object.keys(doctor).length ? doctor : null)),
    );
  }

  /** What the lab values in the user's own record come to. */
  diagnosisByLeboratory() {
    return this.data<LabDiagnosisResult>('POST', 'm', 'diagnosis/read/diagnosisByLeboratory');
  }

  findNearbyHospitalList(query: { hospitalType: 1; latitude: number; longitude: number }) {
    return this.data<{ rows?: NearbyHospital[] | null }>('PUT', 'q', 'hospital/findNearbyHospitalList', query);
  }
}
