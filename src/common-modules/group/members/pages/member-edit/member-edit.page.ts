import { Component, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import type { PinyinGroup } from '@core/person/sort-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { MemberChoiceComponent } from '../../components/member-choice/member-choice.component';
import { type CircleMember, HealthPublic, type MemberMenuItem } from '../../member';
import { MemberChoice, idsOf } from '../../member-choice';

interface Params {
  /** The chosen entry of the member menu, of which the id counts. */
  memberData?: MemberMenuItem;
  data?: PinyinGroup<CircleMember>[];
  expertCircleId?: Id;
}

const exportId = 2;

/** Picks among the members whom the opener passes, to move them or to export their records. */
@Component({
  selector: 'member-edit-page',
  imports: [AppSharedModule, MemberChoiceComponent],
  templateUrl: './member-edit.page.html',
})
export class MemberEditPage {
  readonly appNavCtrl = inject(AppNavController);
  readonly toastUtils = inject(ToastUtils);

  private readonly params = this.appNavCtrl.getParams<Params>() ?? {};
  readonly isExport = this.params.memberData?.id === exportId;

  readonly choice = new MemberChoice((member) => this.isExport && isClosed(member), isClosed);

  constructor() {
    this.choice.groups = this.params.data ?? [];
    for (const { list } of this.choice.groups) for (const member of list) member.checked = false;
  }

  readonly remarkOf = (member: CircleMember) => (this.isExport && isClosed(member) ? ' [未公开]' : '');

  async goOn(): Promise<void> {
    const { chosen } = this.choice;
    const { expertCircleId } = this.params;
    if (!chosen.length) {
      void this.toastUtils.showToast('请先选择成员');
    } else if (this.isExport) {
      const batch = { patientUserIds: idsOf(chosen), circleId: expertCircleId };
      await this.appNavCtrl.startModule('health-record/export-health-record', batch);
    } else {
      await this.appNavCtrl.push('group/change-group', { items: chosen, fromCircleId: expertCircleId });
    }
  }
}

const isClosed = ({ healthPublic }: CircleMember) => healthPublic === HealthPublic.Closed;
