import { Component, Input } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import type { CircleMember } from '../../member';
import type { MemberRows } from '../member-rows';

/**
 * A member in one of the lists, which does what is tapped. What else the list says of the member stands inside:
 *
 *     <member-row [list]="this" [member]="member"><p>有效期至:{{ member.endTime }}</p></member-row>
 */
@Component({
  selector: 'member-row',
  imports: [AppSharedModule],
  templateUrl: './member-row.component.html',
  styleUrls: ['./member-row.component.css', '../member-lines.css'],
})
export class MemberRowComponent {
  @Input({ required: true }) list!: MemberRows;
  @Input({ required: true }) member!: CircleMember;
  /** Shows the doctor's own name for the member, which can be changed here. */
  @Input() hasMemo = false;
  @Input() hasButtons = true;
  @Input() mayBeRemoved = false;
}
