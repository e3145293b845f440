import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import type { MdtGroupDoctor } from '../../mdt-team';
import { CheckboxMemberListComponent } from '../checkbox-member-list/checkbox-member-list.component';
import { MdtDoctorRowComponent } from '../mdt-doctor-row/mdt-doctor-row.component';

/** The same for what only one doctor can have: a tick takes the former one away. */
@Component({
  selector: 'radio-member-list-component',
  imports: [AppSharedModule, MdtDoctorRowComponent],
  templateUrl: '../checkbox-member-list/checkbox-member-list.component.html',
})
export class RadioMemberListComponent extends CheckboxMemberListComponent {
  override tick(doctor: MdtGroupDoctor, checked: boolean): void {
    for (const other of this.memberList) other.checked = false;
    super.tick(doctor, checked);
  }
}
