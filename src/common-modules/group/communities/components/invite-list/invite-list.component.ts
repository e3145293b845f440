import { Component, Input } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import type { ExpertCircle } from '../../community';

/** Invites others to a community or a circle of friends. A popover that closes with `{ itemSelectedName }` where its page is to go on. */
@Component({ selector: 'invite-list-component', template: '' })
export class InviteListComponent {
  @Input() data?: Partial<ExpertCircle> & { id?: Id; module?: string };
  @Input() type: number = 1;
}
