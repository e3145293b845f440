import { Component, ElementRef, ViewChild, inject } from '@angular/core';
import { InAppBrowserService } from '@core/device/in-app-browser';
import { settings } from '@core/environment/settings';
import { mapAroundUser } from '@core/map/map-around-user';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { LabDiagnosisComponent } from '@shared/lab-diagnosis/lab-diagnosis.component';
import { loaded } from '@shared/loading/loaded';
import { firstValueFrom } from 'rxjs';
import { type NearbyHospital, SelfDiagnosisServer } from '../../self-diagnosis.server';

/** The diagnosis that the server makes from the lab values in the user's own record, and the hospitals nearby. */
@Component({
  selector: 'self-diagnosis-info-page',
  imports: [AppSharedModule, LabDiagnosisComponent],
  templateUrl: './self-diagnosis-info.page.html',
  styleUrl: './self-diagnosis-info.page.css',
})
export class SelfDiagnosisInfoPage implements ViewWillEnter {
  private readonly inAppBrowser = inject(InAppBrowserService);
  private readonly server = inject(SelfDiagnosisServer);
  private readonly mapAroundUser = mapAroundUser({ overlay: false, toldFor: 2500 });
  /** The map service finds the user only by a map. Nobody sees this one. */
  @ViewChild('map') private readonly mapElement!: ElementRef<HTMLElement>;

  readonly diagnosis = loaded(() => this.server.diagnosisByLeboratory());
  readonly doctor = loaded(() => this.server.myMainDoctorId());
  readonly hospitals = loaded(() => this.findHospitals());

  /** The user may come back from adding lab values. */
  ionViewWillEnter(): void {
    void this.diagnosis.refresh();
    void this.doctor.refresh();
    void this.hospitals.refresh();
  }

  private async findHospitals(): Promise<NearbyHospital[] | null> {
    const around = await this.mapAroundUser(this.mapElement.nativeElement);
    if (!around) return null;
    const { lat: latitude, lng: longitude } = around.point;
    const found = await firstValueFrom(this.server.findNearbyHospitalList({ hospitalType: 1, latitude, longitude }));
    return found?.rows?.length ? found.rows : null;
  }

  /** The map service's own page, with the way there. */
  openHospital({ hospitalName, latitude, longitude }: NearbyHospital): void {
    const query = { location: `${latitude},${longitude}`, title: hospitalName, content: hospitalName, output: 'html' };
    const pairs = Object.entries(query).map(([name, value]) => `${name}=${encodeURIComponent(value)}`);
    void this.inAppBrowser.open(`${settings.map.hospitalMarkerUrl}?${pairs.join('&')}`);
  }
}
