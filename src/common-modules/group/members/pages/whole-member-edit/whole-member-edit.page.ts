/*
 * Picks several members and hands them to whichever page carries out the batch: moving, inviting,
 * reminding or exporting. The list is the opener's when one is given; otherwise it is searched
 * page by page and grouped by initials. The page type, settled once from the parameters, sets the
 * texts, who is barred and where `goOn` leads. `backPage` is not used here but travels along, so
 * that the last page of the batch knows where to return.
 */
import { Component, type OnInit, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { type PinyinGroup, SortUtils } from '@core/person/sort-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { CircleType } from '@shared/conversation/conversation';
import { allRows } from '@shared/lists/all-rows';
import { Choice } from '@shared/lists/choice';
import { ChoiceButtonsComponent } from '@shared/lists/choice-buttons.component';
import { loaded } from '@shared/loading/loaded';
import { map } from 'rxjs';
import { SearchServer } from '../../../communities/search.server';
import { MemberChoiceComponent } from '../../components/member-choice/member-choice.component';
import { type CircleMember, type MemberAction, hasClosedRecord, idsOf } from '../../member';

export interface WholeMemberEditParams {
  data?: PinyinGroup<CircleMember>[];
  expertCircleId?: Id;
  /** To which page below "group/" the next one returns when it is done. */
  backPage?: string;
  type?: MemberAction;
}

/**
 * The keys count as well as the texts: a type from the opener is accepted only if it stands here.
 * The `Record` type makes the compiler demand an entry for each new action.
 */
const texts: Record<MemberAction, { title: string; button: string }> = {
  changeGroup: { title: '转群', button: '转群' },
  followSocialGroup: { title: '选择成员关注交流圈', button: '邀请关注交流圈' },
  remind: { title: '选择成员提醒', button: '提醒成员' },
  exportHealthRecord: { title: '导出健康档案', button: '导出健康档案' },
};

/** Picks members to move, to invite, to remind, or to export the records of. */
@Component({
  selector: 'whole-member-edit-page',
  imports: [AppSharedModule, ChoiceButtonsComponent, MemberChoiceComponent],
  templateUrl: './whole-member-edit.page.html',
})
export class WholeMemberEditPage implements OnInit {
  readonly appNavCtrl = inject(AppNavController);
  readonly toastUtils = inject(ToastUtils);
  readonly sortUtils = inject(SortUtils);
  readonly server = inject(SearchServer);

  private readonly params = this.appNavCtrl.getParams<'group/whole-member-edit'>() ?? {};
  /**
   * A missing or unknown type falls back to reminding, so the lookup of the texts below finds an
   * entry.
   */
  readonly pageType = this.params.type && this.params.type in texts ? this.params.type : 'remind';
  readonly texts = texts[this.pageType];

  /** Under their initials. All of the doctor's, where the opener passes none. */
  readonly members = loaded(
    () =>
      allRows<CircleMember>(
        ({ pageNum, pageSize }) => this.server.searchFromMemberList('', pageNum, pageSize),
        ({ userId }) => userId,
      ).pipe(map((found) => this.sortUtils.pinyin(found, 'patientName'))),
    { given: this.params.data },
  );
  /**
   * The rows are read through a function because they may arrive after this field is built; until
   * then the choice has an empty list.
   */
  readonly choice = new Choice(
    () => this.members.value?.flatMap(({ list }) => list) ?? [],
    (member) => this.isBarred(member),
  );

  /**
   * Ticks are cleared on the opener's rows only. Rows that this page loads itself arrive later, as
   * fresh objects.
   */
  ngOnInit(): void {
    // The opener's rows may still be those in which another batch was ticked.
    for (const { list } of this.params.data ?? []) for (const member of list) member.checked = false;
    // Rows from the opener are used as they are, without a request.
    if (!this.members.isThere) void this.members.refresh();
  }

  async goOn(): Promise<void> {
    const { chosen } = this.choice;
    const { expertCircleId, backPage } = this.params;
    if (!chosen.length) {
      void this.toastUtils.showToast('请选择成员');
      return;
    }
    // The ids as one string, the form in which the message page takes several recipients.
    const patientUserIds = idsOf(chosen);
    if (this.pageType === 'remind') {
      // The next page edits `message` in place and appends phrases to it, so it has to start as a
      // string.
      const item = { message: '', expertCircleId, patientUserIds };
      await this.appNavCtrl.push('group/send-msg', { item, backPage });
    } else if (this.pageType === 'followSocialGroup') {
      await this.appNavCtrl.push('group/circle-list', { patientUserIds, backPage });
    } else if (this.pageType === 'changeGroup') {
      // The move needs the member records themselves, not just their ids. Without a community from
      // the opener, `fromCircleId` is undefined.
      await this.appNavCtrl.push('group/change-group', { items: chosen, fromCircleId: expertCircleId, backPage });
    } else {
      // What remains is `exportHealthRecord`, since `pageType` is limited to the keys of `texts`.
      // A new action needs its own branch above, or it would end up here as an export.
      const batch = { patientUserIds, circleId: expertCircleId };
      await this.appNavCtrl.startModule('health-record/export-health-record', batch);
    }
  }

  /** Nobody can be moved out of an inquiry room, and a closed record not be exported. */
  private isBarred(member: CircleMember): boolean {
    // A closed record does not hinder a move, nor an inquiry room an export; for reminding and
    // inviting nobody is barred.
    if (this.pageType === 'changeGroup') return Number(member.circleType) === CircleType.InquiryRoom;
    return this.pageType === 'exportHealthRecord' && hasClosedRecord(member);
  }
}
