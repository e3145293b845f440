import { Component, Input } from '@angular/core';
import type { PinyinGroup } from '@core/person/sort-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import type { Choice } from '@shared/lists/choice';
import { LetterListComponent } from '@shared/lists/letter-list.component';
import { type CircleMember, hasClosedRecord } from '../../member';

/** Members to tick, under the initials of their names. Plain elements, for there may be a thousand. */
@Component({
  selector: 'member-choice-component',
  imports: [AppSharedModule, LetterListComponent],
  template: `
    @if (isExport) {
      <section class="card">为了保护用户的隐私，只有公开健康档案的成员才能有权限导出其健康档案</section>
    }
    @if (!groups.length) {
      <empty-state text="没有患者哟" />
    }
    <letter-list [groups]="groups">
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
            {{ member.patientName }}{{ showMemo && member.memoName ? '(' + member.memoName + ')' : '' }}
            @if (isExport && hasClosedRecord(member)) {
              [未公开]
            }
            @if (member.circleName) {
              <small>{{ member.circleName }}</small>
            }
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
  @Input({ required: true }) groups!: PinyinGroup<CircleMember>[];
  @Input({ required: true }) choice!: Choice<CircleMember>;
  /** Their health records are to be exported: says who is left out, and why. */
  @Input() isExport = false;
  /** Shows the doctor's names for them. */
  @Input() showMemo = false;
  /** Shows until when each is a member. */
  @Input() showEnd = false;

  readonly hasClosedRecord = hasClosedRecord;

  check(member: CircleMember, { target }: Event): void {
    member.checked = (target as HTMLInputElement).checked;
  }
}
