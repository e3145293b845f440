import { Component } from '@angular/core';
import { DialogCardComponent } from '@shared/dialogs/dialog-card.component';
import { MdtRoleType } from '../../mdt-codes';

/** Picks the role in which a doctor is invited. A dialog that closes with the role's code as text, or with nothing. */
@Component({
  selector: 'mdt-invite-role-type-component',
  imports: [DialogCardComponent],
  template: `
    <dialog-card #card header="选择角色">
      <div class="tags">
        @for (role of roles; track role.roleType) {
          <button type="button" class="tag" (click)="card.close(role.roleType)">{{ role.roleName }}</button>
        }
      </div>
    </dialog-card>
  `,
  styles: `
    .tags {
      display: grid;
      grid-template-columns: 1fr 1fr;
    }
  `,
})
export class MdtInviteRoleTypeComponent {
  readonly roles = [
    { roleType: String(MdtRoleType.Member), roleName: '成员' },
    { roleType: String(MdtRoleType.Secretary), roleName: '秘书' },
  ];
}
