import { Component, type OnInit, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import { type PinyinGroup, SortUtils } from '@core/person/sort-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { CircleType } from '../../../communities/community';
import { GroupServer } from '../../../group.server';
import { MemberChoiceComponent } from '../../components/member-choice/member-choice.component';
import { type CircleMember, HealthPublic } from '../../member';
import { MemberChoice, idsOf } from '../../member-choice';

type PageType = 'changeGroup' | 'followSocialGroup' | 'remind' | 'exportHealthRecord';

interface Params {
  data?: PinyinGroup<CircleMember>[];
  expertCircleId?: Id;
  /** To which page below "group/" the next one returns when it is done. */
  backPage?: string;
  type?: PageType;
}

const texts: Record<PageType, { title: string; button: string }> = {
  changeGroup: { title: '转群', button: '转群' },
  followSocialGroup: { title: '选择成员关注交流圈', button: '邀请关注交流圈' },
  remind: { title: '选择成员提醒', button: '提醒成员' },
  exportHealthRecord: { title: '导出健康档案', button: '导出健康档案' },
};

/** Picks members to move, to invite, to remind, or to export the records of. */
@Component({
  selector: 'whole-member-edit-page',
  imports: [AppSharedModule, MemberChoiceComponent],
  templateUrl: './whole-member-edit.page.html',
})
export class WholeMemberEditPage implements OnInit {
  readonly appNavCtrl = inject(AppNavController);
  readonly toastUtils = inject(ToastUtils);
  readonly sortUtils = inject(SortUtils);
  readonly groupServer = inject(GroupServer);
  private readonly underLoading = underLoading();

  private readonly params = this.appNavCtrl.getParams<Params>() ?? {};
  readonly pageType: PageType = this.params.type && this.params.type in texts ? this.params.type : 'remind';
  readonly texts = texts[this.pageType];

  /** Nobody can be moved out of an inquiry room, and a closed record not be exported. */
  readonly choice = new MemberChoice(({ circleType, healthPublic }) => {
    if (this.pageType === 'changeGroup') return circleType === CircleType.InquiryRoom;
    return this.pageType === 'exportHealthRecord' && healthPublic === HealthPublic.Closed;
  });

  ngOnInit(): void {
    if (this.params.data) this.choice.groups = this.params.data;
    else void this.load();
  }

  remarkOf({ memoName }: CircleMember): string {
    return memoName ? `(${memoName})` : '';
  }

  async goOn(): Promise<void> {
    const { chosen } = this.choice;
    const { expertCircleId, backPage } = this.params;
    if (!chosen.length) {
      void this.toastUtils.showToast('请选择成员');
      return;
    }
    const patientUserIds = idsOf(chosen);
    if (this.pageType === 'remind') {
      const item = { message: '', expertCircleId, patientUserIds };
      await this.appNavCtrl.push('group/send-msg', { item, backPage });
    } else if (this.pageType === 'followSocialGroup') {
      await this.appNavCtrl.push('group/circle-list', { patientUserIds, backPage });
    } else if (this.pageType === 'changeGroup') {
      await this.appNavCtrl.push('group/change-group', { items: chosen, fromCircleId: expertCircleId, backPage });
    } else {
      const batch = { patientUserIds, circleId: expertCircleId };
      await this.appNavCtrl.startModule('health-record/export-health-record', batch);
    }
  }

  private async load(): Promise<void> {
    const load = () => this.groupServer.searchFromMemberList('', 1, 1000);
    const members = await this.underLoading(load, { message: '正在读取全部成员，请稍等...' });
    this.choice.groups = this.sortUtils.pinyin(
      (members ?? []).map((member) => ({ ...member, checked: false })),
      'patientName',
    );
  }
}
