import { Component, Input } from '@angular/core';
import type { PinyinGroup } from '@core/person/sort-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { LetterListComponent } from '@shared/lists/letter-list.component';
import type { ExpertCircle } from '../../../communities/community';
import type { PatientTag } from '../../../tags/tag';
import type { CircleMember } from '../../member';
import { MemberRowComponent } from '../member-row/member-row.component';
import { MemberRows } from '../member-rows';

/** Members under the initials of their names. */
@Component({
  selector: 'member-list-component',
  imports: [AppSharedModule, LetterListComponent, MemberRowComponent],
  templateUrl: './member-list.component.html',
  styleUrl: '../member-lines.css',
})
export class MemberListComponent extends MemberRows {
  @Input() data?: PinyinGroup<CircleMember>[];
  @Input() item?: ExpertCircle;
  @Input() hideMemo = false;
  /** Offers to remove those who joined without paying. */
  @Input() canRemove = true;
  /** Hides the buttons below each member. */
  @Input() noOption = false;

  /** The tags for which a row has room. */
  slice(tags: PatientTag[]): PatientTag[] {
    return tags.slice(0, 3);
  }
}
