/*
 * Shows one community's members, reloaded whenever the page comes into view, and offers actions on
 * a single row or on a batch. The loader asks the server with the community's current tags and
 * yields both the full list and the patients grouped by name. Row actions are hung on the
 * `rowActions` of the base class, while the menu hands the loaded groups to the page that picks
 * members. A removal is confirmed first, then sent, and only then announced.
 */
import { Component, inject } from '@angular/core';
import { AppEvents } from '@core/events/app-events';
import { AlertUtils } from '@core/overlays/alert-utils';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import { map } from 'rxjs';
import { CircleIdentity } from '../../../communities/community';
import { MemberFilterComponent } from '../../components/member-filter/member-filter.component';
import { MemberListByDateComponent } from '../../components/member-list-by-date/member-list-by-date.component';
import { MemberListComponent } from '../../components/member-list/member-list.component';
import type { CircleMember } from '../../member';
import { MemberServer } from '../../member.server';
import { MembersPage } from '../../members.page';

/** The members of the community that the opener passes as `item`. */
@Component({
  selector: 'member-page',
  imports: [AppSharedModule, MemberFilterComponent, MemberListByDateComponent, MemberListComponent],
  templateUrl: './member.page.html',
})
export class MemberPage extends MembersPage implements ViewWillEnter {
  readonly events = inject(AppEvents);
  readonly server = inject(MemberServer);
  readonly toastUtils = inject(ToastUtils);
  private readonly alertUtils = inject(AlertUtils);
  private readonly underLoading = underLoading();

  readonly item = this.appNavCtrl.getParams<'group/member'>()!.item;
  /** Kept in the community's record, so that it is still there when the page opens again. */
  readonly tagArray = (this.item.tagArray ??= []);

  /**
   * The tags are read anew at each refresh, so a change to the array counts from the next load.
   * Without tags the request has no `tagArray` at all.
   */
  readonly members = loaded(() => {
    const { expertCircleId } = this.item;
    const filter = this.tagArray.length ? { tagArray: this.tagArray } : {};
    return this.server.circleMembersList({ expertCircleId, type: 3, ...filter }).pipe(
      map(({ data }) => {
        // Each row is given the id of this community, over whatever the reply has under that name,
        // so that a row can be used without the page.
        const all = (data?.data ?? []).map((member): CircleMember => ({ ...member, expertCircleId }));
        // Guests stay in `all` but are left out of `groups`, and so out of what the menu hands on.
        // `Number` lets an identity that comes as text, such as "1", compare with the enum's
        // number.
        const patients = all.filter(({ identity }) => Number(identity) !== CircleIdentity.Guest);
        return { ...data, all, groups: this.sortUtils.pinyin(patients, 'patientName') };
      }),
    );
  });

  constructor() {
    // The base class has to be set up before its `rowActions` can be filled.
    super();
    this.rowActions.delete = (member) => this.delete(member);
    this.rowActions.editMemoName = ({ userId, memoName }) =>
      this.appNavCtrl.push('group/edit-memo-name', { patientId: userId, memoName });
  }

  /**
   * Ionic also calls this on the way back from a page above, so a name edited there shows up in
   * the reloaded list.
   */
  ionViewWillEnter(): void {
    void this.members.refresh();
  }

  async openMenu(event: Event): Promise<void> {
    const { expertCircleId, circleType } = this.item;
    const chosen = await this.chooseAction(event, circleType);
    if (!chosen) return;
    // Before the first load has come in, an empty list goes along. Left undefined, it would make
    // the next page search among all of the doctor's members.
    const data = this.members.value?.groups ?? [];
    await this.appNavCtrl.push('group/whole-member-edit', {
      data,
      expertCircleId,
      backPage: 'member',
      type: chosen.type,
    });
  }

  /**
   * Each step ends the method unless it succeeds: after a refusal nothing is sent, and after a
   * failed request the page stays open with no event and no toast.
   */
  private async delete({ userId }: CircleMember): Promise<void> {
    const question = { message: '请问您是否确定要删除该成员', okText: '删除' };
    if (!(await this.alertUtils.confirm(question))) return;
    const { expertCircleId } = this.item;
    const remove = () => this.server.outCircleByDoctor({ expertCircleId, userId });
    if (!(await this.underLoading(remove, { onlySets: true }))) return;
    // The communities' home counts the members.
    this.events.publish('groupList:update');
    this.appNavCtrl.pop();
    void this.toastUtils.showToast('已删除', 1800, 'bottom');
  }
}
