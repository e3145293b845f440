/*
 * Lets the user pick one department from a list loaded from the server. The choice is held in
 * `department`, which starts as what the opener passed in, changes with the radio buttons, and
 * leaves the dialog only through `done`. Cancelling closes with nothing, whatever has been ticked.
 */
import { Component, Input, type OnInit, inject } from '@angular/core';
import { DoctorAuthenticationServerApis } from '@core/doctor/doctor-authentication.server';
import type { Id } from '@core/http/server-reply';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { AppSharedModule } from '@shared/app-shared.module';
import { pagedList } from '@shared/lists/paged-list';

/**
 * Without an `id` nothing has been chosen, even if there is a name.
 */
export interface ChosenDepartment {
  id?: Id;
  name: string;
}

/** Picks a department. A dialog that closes with a `ChosenDepartment`, or with nothing. */
@Component({
  selector: 'group-department-list-component',
  imports: [AppSharedModule],
  template: `
    <ion-header>
      <ion-toolbar>
        <ion-buttons slot="start"><ion-button (click)="close()">取消</ion-button></ion-buttons>
        <ion-title>科室</ion-title>
        <ion-buttons slot="end"><ion-button strong (click)="done()">完成</ion-button></ion-buttons>
      </ion-toolbar>
    </ion-header>
    <ion-content>
      @if (departmentList.rows.length) {
        <ion-list class="card">
          <ion-radio-group [ngModel]="'' + department.id" (ngModelChange)="choose($event)">
            @for (item of departmentList.rows; track item.id) {
              <ion-item>
                <ion-radio [value]="'' + item.id">{{ item.name }}</ion-radio>
              </ion-item>
            }
          </ion-radio-group>
        </ion-list>
      }
      <more-rows [list]="departmentList" empty="没有找到科室" />
    </ion-content>
  `,
})
export class GroupDepartmentListComponent implements OnInit {
  private readonly dialog = inject(IonModalToken);
  private readonly doctorAuthenticationServerApis = inject(DoctorAuthenticationServerApis);

  @Input() checkedId?: Id;
  @Input() checkedName = '';

  readonly departmentList = pagedList(() => this.doctorAuthenticationServerApis.getDepartmentList(), {
    end: 'first page',
  });
  department: ChosenDepartment = { name: '' };

  ngOnInit(): void {
    // Inputs are not set yet when the fields are initialised, so the earlier choice is taken over
    // here. Pressing done without a tap then gives it back unchanged.
    this.department = { id: this.checkedId, name: this.checkedName };
    void this.departmentList.refresh();
  }

  choose(chosen: string): void {
    // The radio values are text, so the ids are compared as text: a row with id 7 is found by "7".
    // The row's own id is what gets stored, in its original type.
    const found = this.departmentList.rows.find(({ id }) => String(id) === chosen);
    if (found) this.department = { id: found.id, name: found.name };
  }

  done(): void {
    // With no department chosen, this ends like a cancel.
    this.close(this.department.id ? this.department : undefined);
  }

  close(department?: ChosenDepartment): void {
    void this.dialog.dismiss(department);
  }
}
