/*
 * Holds what a demo page needs: samples, pictures, rows, an audio address from the settings, and
 * helpers that move rows and open a record. Output takes one path: `tell` turns its argument into
 * JSON and shows it, and `openPlanPopover` ends there too.
 */
import { Component, inject } from '@angular/core';
import { PopoverUtils } from '@core/overlays/popover-utils';
import { ToastUtils } from '@core/overlays/toast-utils';
import { settings } from '@core/environment/settings';
import { AppSharedModule } from '@shared/app-shared.module';
import { HealthManagementPlanComponent } from '@shared/health-plan/health-management-plan.component';
import { AccessoryExaminationInputRowComponent } from '@shared/components/accessory-examination-input-row/accessory-examination-input-row.component';
import { RowMover } from '@shared/components/mutable-list-row/row-mover';
import { openPatientRecord } from '@shared/health-record/open-patient-record';
import { RecordKitComponentsModule } from '@shared/record-kit-components.module';
import * as samples from './samples';

/** Every component around the health record with sample data. What it tells its page is shown as a toast. */
@Component({
  selector: 'demo-record-kit-page',
  imports: [AppSharedModule, RecordKitComponentsModule, AccessoryExaminationInputRowComponent],
  templateUrl: './demo-record-kit.page.html',
})
export class DemoRecordKitPage {
  private readonly popoverUtils = inject(PopoverUtils);
  private readonly toastUtils = inject(ToastUtils);

  /**
   * The imported function is called once, while the page is built; the field keeps its result
   * under the same name.
   */
  readonly openPatientRecord = openPatientRecord();

  readonly samples = samples;
  readonly audioUrl = settings.demo.audioUrl;
  readonly pictures = ['assets/imgs/userFace.png', 'assets/imgs/doctorFace.png'];
  /**
   * Each row is an object of its own, so a changed `animation` stays with that row.
   */
  readonly rows = ['一', '二', '三'].map((name) => ({ name, animation: '' }));
  readonly mover = new RowMover();

  async openPlanPopover() {
    // A falsy result, such as undefined, shows no toast.
    if (await this.popoverUtils.openPopover(HealthManagementPlanComponent)) this.tell('评测');
  }

  tell(event: unknown) {
    // A string keeps its JSON quotes in the toast.
    void this.toastUtils.showToast(JSON.stringify(event));
  }
}
