/*
 * Lists the hospitals as cards and closes with the one that is tapped. The list loads again on
 * each entry. A tap turns the hospital into a choice with `choiceOf` and pops the page with it,
 * which is how the order page gets its answer.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { pagedList } from '@shared/lists/paged-list';
import { type ExamHospital, MedicalExamPackageServerApis, choiceOf } from '../../medical-exam-package.server';

/** Where to be examined. The page is closed with an `ExamHospitalChoice`. */
@Component({
  selector: 'medical-exam-hospital-page',
  imports: [AppSharedModule],
  template: `
    <ion-header heading="选择医院" />

    <ion-content>
      @for (hospital of hospitals.rows; track hospital.id) {
        <ion-list class="card">
          <ion-item button (click)="selectHospital(hospital)">
            <ion-label>
              <h3>{{ hospital.name }}</h3>
              <p>{{ hospital.address }}</p>
            </ion-label>
          </ion-item>
        </ion-list>
      }
      <more-rows [list]="hospitals" empty="空空如也" />
    </ion-content>
  `,
})
export class MedicalExamHospitalPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly server = inject(MedicalExamPackageServerApis);

  /**
   * The request takes no page number, so the list ends with its first answer.
   */
  readonly hospitals = pagedList(() => this.server.getHospitalInfo(), { end: 'first page' });

  ionViewWillEnter(): void {
    void this.hospitals.refresh();
  }

  selectHospital(hospital: ExamHospital): void {
    // The opener awaits this value after its push, and changes nothing when the page closes
    // without one.
    this.appNavCtrl.pop(choiceOf(hospital));
  }
}
