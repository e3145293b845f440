import { Component, EventEmitter, Input, Output } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import type { ExpertCircle, MyCircles } from '../../community';
import { JoinedGroupListComponent } from '../joined-group-list/joined-group-list.component';

/**
 * The communities that a patient has joined, and below them those that would suit. What stands inside shows below the
 * hint that nothing is joined yet.
 */
@Component({
  selector: 'patient-groups-component',
  imports: [AppSharedModule, JoinedGroupListComponent],
  templateUrl: './patient-groups.component.html',
  styleUrl: './patient-groups.component.css',
})
export class PatientGroupsComponent {
  /** Missing until they have come. */
  @Input() circles?: MyCircles;
  @Input() recommended?: ExpertCircle[] | null;
  /** Say why these are recommended. */
  @Input() explained = true;
  @Output() readonly itemSelected = new EventEmitter<ExpertCircle>();
}
