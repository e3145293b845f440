import { Component, EventEmitter, Input, Output } from '@angular/core';
import type { Hospital } from '@core/doctor/hospital';
import { AppSharedModule } from '@shared/app-shared.module';
import type { PagedList } from '@shared/lists/paged-list';

/** For the reports of a hospital that the platform does not know. */
const otherHospital: Hospital = { hospitalName: '其它医院', hospitalId: 20819, address: '' };

/**
 * A whole page on which the user finds a hospital by its name:
 *
 *     <hospital-search [list]="hospitalList" (chosen)="hospitalSelect($event)" />
 */
@Component({
  selector: 'hospital-search',
  imports: [AppSharedModule],
  templateUrl: './hospital-search.component.html',
  // The framework slides it in as a whole.
  host: { class: 'ion-page' },
})
export class HospitalSearchComponent {
  @Input({ required: true }) list!: PagedList<Hospital, string>;
  /** A lab report cannot be saved without a hospital. */
  @Input() isForReport = false;
  @Output() readonly chosen = new EventEmitter<Hospital>();

  readonly otherHospital = otherHospital;
}
