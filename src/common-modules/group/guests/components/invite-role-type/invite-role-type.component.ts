/*
 * Loads the roles for guest doctors when the dialog opens and shows each as a button. A click
 * closes the dialog with that role, which is how `inviteGuest` gets it; a load without a reply
 * closes it with nothing, and then nothing is shared.
 */
import { Component, Input, type OnInit, ViewChild, inject } from '@angular/core';
import { underLoading } from '@core/overlays/under-loading';
import { DialogCardComponent } from '@shared/dialogs/dialog-card.component';
import type { GuestRole } from '../../guest';
import { GuestServer } from '../../guest.server';

/** Picks the role of a guest doctor. A dialog that closes with a `GuestRole`, or with nothing. */
@Component({
  selector: 'invite-role-type-component',
  imports: [DialogCardComponent],
  template: `
    <dialog-card header="选择角色">
      @if (isInvite) {
        <p class="muted">请选择您邀请嘉宾医生所属角色</p>
      }
      <div class="tags">
        @for (role of roles; track role.id) {
          <button type="button" class="tag" (click)="card.close(role)">{{ role.roleName }}</button>
        }
      </div>
    </dialog-card>
  `,
  styles: `
    p {
      margin: 0;
      text-align: center;
    }
    .tags {
      display: grid;
      grid-template-columns: repeat(auto-fit, minmax(7.5rem, 1fr));
    }
  `,
})
export class InviteRoleTypeComponent implements OnInit {
  /** A doctor is being invited; otherwise a guest gets another role. */
  @Input() isInvite = false;
  /**
   * Not set yet when `ngOnInit` starts, as the view is still to be built. It is there once the
   * request has been awaited, so don't use it before the `await`.
   */
  @ViewChild(DialogCardComponent) card!: DialogCardComponent;

  roles: GuestRole[] = [];

  private readonly server = inject(GuestServer);
  private readonly underLoading = underLoading();

  async ngOnInit(): Promise<void> {
    const reply = await this.underLoading(() => this.server.doctorRoleList(), {
      failure: '服务器出错啦~~',
      onlyReads: true,
    });
    // A reply without a list leaves the dialog open with no roles to pick; only a missing reply
    // closes it.
    if (reply) this.roles = reply.data?.list ?? [];
    else this.card.close();
  }
}
