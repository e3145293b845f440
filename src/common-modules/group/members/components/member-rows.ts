import { Directive, EventEmitter, Input, Output, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { openPatientRecord } from '@shared/health-record/open-patient-record';
import { type CircleMember, type MemberEvent, hasClosedRecord } from '../member';

/** What the boxes before the rows show; without one of these, none is ticked. */
enum CheckAllState {
  All = 1,
  EachByItself = 2,
}

/** What the lists of members have in common. Rows are plain elements: there may be a thousand of them. */
@Directive()
export abstract class MemberRows {
  /** Shows a box before each row. */
  @Input() editState = false;
  @Input() checkAllState?: CheckAllState | number;
  /** Marks those who have closed their health record to doctors. */
  @Input() showHealthPublic = false;
  /** What the page is to do, and for whom. */
  @Output() readonly childEvent = new EventEmitter<MemberEvent>();

  /** What stands before a name. */
  readonly marks = { closed: '未公开', moving: '转群待确认' };

  readonly openRecord = openPatientRecord();
  private readonly appNavCtrl = inject(AppNavController);

  itemSelected(handleName: MemberEvent['handleName'], item: MemberEvent['item']): void {
    this.childEvent.emit({ handleName, item });
  }

  healthRecord({ userId }: CircleMember): Promise<void> {
    return this.openRecord(userId);
  }

  async settingTag({ userId, tagList }: CircleMember): Promise<void> {
    await this.appNavCtrl.push('group/setting-tag-list', { patientUserId: userId, patientTaglist: tagList });
  }

  isClosed(member: CircleMember): boolean {
    return this.showHealthPublic && hasClosedRecord(member);
  }

  isChecked({ checked }: CircleMember): boolean {
    if (this.checkAllState === CheckAllState.EachByItself) return !!checked;
    return this.checkAllState === CheckAllState.All;
  }

  check(member: CircleMember, event: CustomEvent<{ checked: boolean }>): void {
    member.checked = event.detail.checked;
    this.itemSelected('checkOnChange', event);
  }
}
