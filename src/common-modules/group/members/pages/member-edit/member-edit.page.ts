/*
 * Lets the doctor tick some of the members that the opener hands over, and passes the ticked ones
 * on. The opener's menu entry decides once, as the page is built, between an export of health
 * records and a move to another group. The members are the opener's own objects, grouped for
 * display and flattened for the choice, so a tick here is written on shared records.
 */
import { Component, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import type { PinyinGroup } from '@core/person/sort-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { Choice } from '@shared/lists/choice';
import { ChoiceButtonsComponent } from '@shared/lists/choice-buttons.component';
import { MemberChoiceComponent } from '../../components/member-choice/member-choice.component';
import { type CircleMember, type MemberMenuItem, hasClosedRecord, idsOf } from '../../member';

export interface MemberEditParams {
  /** The chosen entry of the member menu, of which the id counts. */
  memberData?: MemberMenuItem;
  data?: PinyinGroup<CircleMember>[];
  expertCircleId?: Id;
}

/**
 * The menu entry with this id makes the page an export; another entry, or none, leaves it on
 * moving.
 */
const exportId = 2;

/** Picks among the members whom the opener passes, to move them or to export their records. */
@Component({
  selector: 'member-edit-page',
  imports: [AppSharedModule, ChoiceButtonsComponent, MemberChoiceComponent],
  templateUrl: './member-edit.page.html',
})
export class MemberEditPage {
  readonly appNavCtrl = inject(AppNavController);
  readonly toastUtils = inject(ToastUtils);

  /**
   * Must stand above the fields below, which read it as they are initialised. Opened without
   * parameters, the page is a move with no members.
   */
  private readonly params = this.appNavCtrl.getParams<'group/member-edit'>() ?? {};
  readonly isExport = this.params.memberData?.id === exportId;

  readonly groups = this.params.data ?? [];
  private readonly members = this.groups.flatMap(({ list }) => list);
  readonly choice = new Choice(
    () => this.members,
    (member) => this.isExport && hasClosedRecord(member),
    hasClosedRecord,
  );

  constructor() {
    // The same objects may carry ticks from an earlier choice, which would otherwise count as
    // chosen here.
    for (const member of this.members) member.checked = false;
  }

  async goOn(): Promise<void> {
    const { chosen } = this.choice;
    const { expertCircleId } = this.params;
    if (!chosen.length) {
      void this.toastUtils.showToast('请先选择成员');
    } else if (this.isExport) {
      // An export takes the ids alone, whereas the move below passes on the whole member records.
      const batch = { patientUserIds: idsOf(chosen), circleId: expertCircleId };
      await this.appNavCtrl.startModule('health-record/export-health-record', batch);
    } else {
      await this.appNavCtrl.push('group/change-group', { items: chosen, fromCircleId: expertCircleId });
    }
  }
}
