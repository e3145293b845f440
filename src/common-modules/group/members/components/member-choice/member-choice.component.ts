import { Component, Input } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import { LetterListComponent } from '@shared/lists/letter-list.component';
import type { CircleMember } from '../../member';
import type { MemberChoice } from '../../member-choice';

/** Members to tick, under the initials of their names. Plain elements, for there may be a thousand. */
@Component({
  selector: 'member-choice-component',
  imports: [AppSharedModule, LetterListComponent],
  template: `
    <letter-list [groups]="choice.groups">
      <ng-template let-member>
        <label [class.checked]="member.checked">
          <input
            type="checkbox"
            [checked]="!!member.checked"
            [disabled]="choice.isBarred(member)"
            (change)="check(member, $event)"
          />
          <img loading="lazy" [src]="member.faceUrl" fallback="assets/imgs/userFace.png" alt="" />
          <span>
            {{ member.patientName }}{{ remarkOf(member) }}
            @if (showEnd) {
              <small>有效期至: {{ member.endTime }}</small>
            }
          </span>
        </label>
      </ng-template>
    </letter-list>
  `,
  styleUrl: './member-choice.component.css',
})
export class MemberChoiceComponent {
  @Input({ required: true }) choice!: MemberChoice;
  /** What stands behind a name. */
  @Input() remarkOf: (member: CircleMember) => string = () => '';
  /** Shows until when each is a member. */
  @Input() showEnd = false;

  check(member: CircleMember, { target }: Event): void {
    member.checked = (target as HTMLInputElement).checked;
  }
}
