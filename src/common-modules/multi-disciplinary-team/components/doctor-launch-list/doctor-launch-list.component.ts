/*
 * Shows patients grouped by initial, each with a button to begin, and passes the chosen one up to
 * the parent. It keeps no state and starts nothing itself.
 */
import { Component, EventEmitter, Input, Output } from '@angular/core';
import type { PinyinGroup } from '@core/person/sort-utils';
import { EmptyStateComponent } from '@shared/components/empty-state/empty-state.component';
import { LetterListComponent } from '@shared/lists/letter-list.component';
import type { MdtPatient } from '../../mdt-launch';
import { MdtPatientRowComponent } from '../mdt-patient-row/mdt-patient-row.component';

/**
 * The patients for whom a doctor can begin a consultation, under the initials of their names:
 *
 *     <doctor-launch-list-component [data]="groups" (childEvent)="choose($event)" />
 */
@Component({
  selector: 'doctor-launch-list-component',
  imports: [EmptyStateComponent, LetterListComponent, MdtPatientRowComponent],
  template: `
    @if (data?.length) {
      <letter-list [groups]="data">
        <ng-template let-patient>
          <mdt-patient-row [patient]="patient" (begin)="childEvent.emit(patient)" />
        </ng-template>
      </letter-list>
    } @else {
      <empty-state text="没有患者哟" />
    }
  `,
  styles: `
    /* Leaves the bar of initials its place. */
    mdt-patient-row {
      padding-inline-end: 44px;
    }
  `,
})
export class DoctorLaunchListComponent {
  /**
   * Null, undefined and an empty array all lead to the empty state, so that text also shows while
   * the parent has no data yet.
   */
  @Input({ required: true }) data?: PinyinGroup<MdtPatient>[] | null;
  /**
   * The row's own `begin` carries no value, so the template adds the patient of that row here.
   */
  @Output() readonly childEvent = new EventEmitter<MdtPatient>();
}
