import { Component, EventEmitter, Input, type OnDestroy, Output } from '@angular/core';
import { isCode } from '@core/http/codes';
import { AppSharedModule } from '@shared/app-shared.module';
import { MdtRoleType } from '../../mdt-codes';
import type { MdtGroupDoctor } from '../../mdt-team';
import { MdtDoctorRowComponent } from '../mdt-doctor-row/mdt-doctor-row.component';

/**
 * The doctors of a team, to be ticked, but for the leader. Tells the user ids of those who are, joined by ",":
 *
 *     <checkbox-member-list-component [memberList]="doctors" (onchange)="doctorIds = $event" />
 */
@Component({
  selector: 'checkbox-member-list-component',
  imports: [AppSharedModule, MdtDoctorRowComponent],
  templateUrl: './checkbox-member-list.component.html',
})
export class CheckboxMemberListComponent implements OnDestroy {
  @Input({ required: true }) memberList: MdtGroupDoctor[] = [];
  @Output() readonly onchange = new EventEmitter<string>();

  /** The records are the page's own. */
  ngOnDestroy(): void {
    for (const doctor of this.memberList) doctor.checked = false;
  }

  isLeader({ userRoleType }: MdtGroupDoctor): boolean {
    return isCode(userRoleType, MdtRoleType.Leader);
  }

  tick(doctor: MdtGroupDoctor, checked: boolean): void {
    doctor.checked = checked;
    this.takeCheckedList();
  }

  takeCheckedList(): void {
    const ticked = this.memberList.filter(({ checked }) => checked);
    this.onchange.emit(ticked.map(({ userId }) => userId).join());
  }
}
