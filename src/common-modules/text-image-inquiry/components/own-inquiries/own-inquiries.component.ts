/*
 * Two outlined buttons in a toolbar, one for the list of the patient's inquiries and one for the
 * list of doctors. Each pushes its page by path, so the present page stays beneath it to come back
 * to. Both methods return what `push` gives back.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';

/** The foot of the pages about doctors: to the patient's own inquiries and followed doctors. */
@Component({
  selector: 'own-inquiries',
  imports: [AppSharedModule],
  template: `
    <ion-toolbar>
      <div class="button-row">
        <ion-button fill="outline" (click)="routerConsultation()">问诊记录</ion-button>
        <ion-button fill="outline" (click)="routerDoctorList()">我的医生</ion-button>
      </div>
    </ion-toolbar>
  `,
})
export class OwnInquiriesComponent {
  private readonly appNavCtrl = inject(AppNavController);

  routerConsultation() {
    return this.appNavCtrl.push('text-image-inquiry/consultation-list');
  }

  routerDoctorList() {
    return this.appNavCtrl.push('text-image-inquiry/doctor-list');
  }
}
