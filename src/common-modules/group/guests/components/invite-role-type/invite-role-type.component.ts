import { Component, Input } from '@angular/core';

/** Picks the role of a guest doctor. A dialog that closes with a `GuestRole`, or with nothing. */
@Component({ selector: 'invite-role-type-component', template: '' })
export class InviteRoleTypeComponent {
  @Input() isInvite = false;
}
