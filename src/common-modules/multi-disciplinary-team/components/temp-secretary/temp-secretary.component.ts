import { Component, Input, type OnInit, inject } from '@angular/core';
import { isCode } from '@core/http/codes';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { AppSharedModule } from '@shared/app-shared.module';
import { Choice } from '@shared/lists/choice';
import { ChoiceButtonsComponent } from '@shared/lists/choice-buttons.component';
import { MdtRoleType } from '../../mdt-codes';
import type { MdtLaunchDoctor } from '../../mdt-launch';
import { MdtDoctorRowComponent } from '../mdt-doctor-row/mdt-doctor-row.component';

/**
 * Makes secretaries of a team's members, for one consultation. A dialog that closes with all the doctors it was given, marked
 * anew, or with nothing. Those given stay as they are.
 */
@Component({
  selector: 'temp-secretary-component',
  imports: [AppSharedModule, ChoiceButtonsComponent, MdtDoctorRowComponent],
  templateUrl: './temp-secretary.component.html',
  styles: `
    /* One button leaves room for all of it, also at the largest text. */
    ion-title {
      padding-inline: 80px;
    }
  `,
})
export class TempSecretaryComponent implements OnInit {
  private readonly dialog = inject(IonModalToken);

  @Input() items: readonly MdtLaunchDoctor[] = [];

  /** Who can be chosen: neither the leader and the secretaries, nor doctors from outside the team. */
  members: { doctor: MdtLaunchDoctor; checked: boolean }[] = [];
  readonly choice = new Choice(() => this.members);

  ngOnInit(): void {
    this.members = this.items
      .filter(({ roleType, inviteType }) => isCode(roleType, MdtRoleType.Member) && !inviteType)
      .map((doctor) => ({ doctor, checked: !!doctor.isTempSecretary }));
  }

  cancel(): void {
    void this.dialog.dismiss();
  }

  done(): void {
    const marked = new Map(this.members.map(({ doctor, checked }) => [doctor, checked]));
    const items = this.items.map((doctor) =>
      marked.has(doctor) ? { ...doctor, isTempSecretary: marked.get(doctor) } : doctor,
    );
    void this.dialog.dismiss(items);
  }
}
