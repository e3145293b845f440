/*
 * Offers diseases as chips with two separate ways out. Choosing one asks for confirmation, records
 * it on the server and then tells the parent through `backEvent`; asking for an explanation only
 * emits a link item through `childEvent` and touches no server.
 */
import { Component, EventEmitter, Input, Output, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AlertUtils } from '@core/overlays/alert-utils';
import { underLoading } from '@core/overlays/under-loading';
import type { KeywordLinkItem } from '@shared/keyword-links/knowledge-pages';
import { DiagnosisServer } from '../../diagnosis.server';
import type { Disease } from '../../inquiry';
import { DiseaseChipComponent } from '../disease-chip/disease-chip.component';

/** Diseases, of which the doctor confirms one. */
@Component({
  selector: 'treatment-list-component',
  imports: [DiseaseChipComponent],
  template: `
    <div class="tags">
      @for (disease of items; track disease.diseaseId) {
        <disease-chip
          [name]="disease.diseaseName"
          (choose)="itemSelected(disease)"
          (explain)="diseaseSelected(disease)"
        />
      }
    </div>
  `,
})
export class TreatmentListComponent {
  private readonly server = inject(DiagnosisServer);
  private readonly alertUtils = inject(AlertUtils);
  private readonly underLoading = underLoading();

  @Input() items?: Disease[];
  @Input() patientUserId?: Id;
  @Output() readonly childEvent = new EventEmitter<KeywordLinkItem>();
  /** The disease that the doctor has confirmed. */
  @Output() readonly backEvent = new EventEmitter<Disease>();

  async itemSelected(disease: Disease): Promise<void> {
    const { diseaseId, diseaseName } = disease;
    // Declining ends here: no request is sent and the parent hears nothing.
    if (!(await this.alertUtils.confirm({ header: '提醒', message: `是否确诊为${diseaseName}` }))) return;
    // The assertion checks nothing at run time, so the parent has to set `patientUserId` before a
    // chip can be chosen.
    const diagnosis = { diseaseId, patientUserId: this.patientUserId! };
    // Wrapped in a function so that the request is made by `underLoading`, not before it.
    const confirmed = () => this.server.doctorDiagnosis(diagnosis);
    // The parent learns of the disease only after a truthy result, so `backEvent` never announces
    // a diagnosis whose request gave none.
    if (await this.underLoading(confirmed, { onlySets: true })) this.backEvent.emit(disease);
  }

  diseaseSelected({ diseaseId, diseaseName }: Disease): void {
    this.childEvent.emit({ show_id: diseaseId, show_msg: diseaseName, type: 'tDisease' });
  }
}
