import { Component, inject } from '@angular/core';
import { inTurn } from '@core/timing/in-turn';
import { underLoading } from '@core/overlays/under-loading';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { type Loaded, loaded } from '@shared/loading/loaded';
import { type Observable, map, tap } from 'rxjs';
import { type ListedDoctor, PublicFlag } from '../../health-permission';
import { HealthPermissionServer } from '../../health-permission.server';

/** A doctor with the switch on the screen. */
type DoctorRow = ListedDoctor & { permission: boolean };

/** Who may look at the user's health record. Once the server has answered, every switch shows what it has. */
@Component({
  selector: 'health-permission-page',
  imports: [AppSharedModule],
  templateUrl: './health-permission.page.html',
  styleUrl: './health-permission.page.css',
})
export class HealthPermissionPage implements ViewWillEnter {
  private readonly serverApis = inject(HealthPermissionServer);
  private readonly underLoading = underLoading();
  /** Users flip one switch after the other, and none of them may be dropped. */
  private readonly inTurn = inTurn();

  /** The switch for all doctors, on as long as one of them has access. */
  togglePermission = false;

  readonly doctors = loaded(() =>
    this.serverApis.getJoinCircleDoctorList().pipe(
      map((list) => list.map((doctor): DoctorRow => ({ ...doctor, permission: isGranted(doctor) }))),
      tap((list) => (this.togglePermission = list.some(isGranted))),
    ),
  );
  readonly socialHealth = loaded(() =>
    this.serverApis.getSocialHealthAuthentication().pipe(map((setting) => ({ isOpen: !!setting?.authentication }))),
  );

  get doctorList(): DoctorRow[] {
    return this.doctors.value ?? [];
  }

  ionViewWillEnter(): void {
    void this.doctors.refresh();
    void this.socialHealth.refresh();
  }

  /** `permission` is what the user has just chosen. With the last doctor, access ends for all that are listed. */
  setSinglePermission(doctor: DoctorRow): Promise<void> {
    this.togglePermission = this.doctorList.some(({ permission }) => permission);
    return this.togglePermission ? this.setPublic([doctor], doctor.permission) : this.setAllPermission();
  }

  async setAllPermission(): Promise<void> {
    const isOpen = this.togglePermission;
    for (const doctor of this.doctorList) doctor.permission = isOpen;
    await this.setPublic(this.doctorList, isOpen, { readsAgain: true });
  }

  /** `isOpen` is what the user has just chosen. */
  setHealthAuthentication(shown: { isOpen: boolean }): Promise<void> {
    const { isOpen: socialCircleOpen } = shown;
    return this.inTurn(async () => {
      const request = this.serverApis.setHealthAuthentication({ socialCircleOpen });
      if (await this.send(request, this.socialHealth)) await this.socialHealth.refresh();
      else shown.isOpen = !socialCircleOpen;
    });
  }

  private setPublic(doctors: DoctorRow[], isOpen: boolean, { readsAgain = false } = {}): Promise<void> {
    const ids = doctors.map(({ doctorUserId }) => doctorUserId);
    const publicFlag = isOpen ? PublicFlag.Granted : PublicFlag.Withdrawn;
    return this.inTurn(async () => {
      const request = this.serverApis.setHealthPublicByDoctors({ doctorIds: ids.join(), publicFlag });
      const isDone = await this.send(request, this.doctors);
      // The list may have been read again since the tap.
      for (const doctor of this.doctorList.filter(({ doctorUserId }) => ids.includes(doctorUserId))) {
        if (isDone) doctor.publicFlag = publicFlag;
        doctor.permission = isGranted(doctor);
      }
      this.togglePermission = this.doctorList.some(({ permission }) => permission);
      if (isDone && readsAgain) await this.doctors.refresh();
    });
  }

  /** Says whether the server has done it. Where nobody knows, no switch may say "off". */
  private async send(request: Observable<object>, changed: Loaded<unknown>): Promise<boolean> {
    const options = { failure: '服务器出错啦~~', onlySets: true, isMinor: true, look: () => changed.renew() };
    return !!(await this.underLoading(() => request, options));
  }
}

const isGranted = ({ publicFlag }: ListedDoctor) => Number(publicFlag) === PublicFlag.Granted;
