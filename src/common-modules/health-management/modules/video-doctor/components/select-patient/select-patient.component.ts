import { Component, Input, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { PopoverController } from '@core/overlays/popover-controller';
import { AppSharedModule } from '@shared/app-shared.module';
import type { PatientFamily } from '../../video-order';

/** What the user wants with one of the people, or with a new one. */
export type PatientChoice =
  { state: 'select'; patientId: Id; name: string } | { state: 'update' | 'del'; patientId: Id } | { state: 'add' };

/** A popover with the people for whom the user books video consultations. Its page does what is chosen. */
@Component({
  selector: 'slect-patient-component',
  imports: [AppSharedModule],
  templateUrl: './select-patient.component.html',
  styleUrl: './select-patient.component.css',
})
export class SelectPatientComponent {
  private readonly popoverController = inject(PopoverController);

  @Input() patientList: readonly PatientFamily[] = [];

  close(choice?: PatientChoice): void {
    void this.popoverController.dismiss(choice);
  }
}
