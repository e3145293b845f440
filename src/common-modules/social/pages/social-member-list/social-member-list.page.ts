/*
 * Shows the doctors and the patients who follow a circle, as two paged lists over one server call
 * that differ only in the role asked for. Both lists refresh on each entry, whichever shows. The
 * right to tag, remove and invite patients is settled once, while the page is built, from the
 * page's params and the signed-in user.
 */
import { Component, ViewChild, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { isVerified, userDetailInfoState } from '@core/login/user-detail-info';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { StateService } from '@core/state/state.service';
import type { ViewWillEnter } from '@ionic/angular';
import { IonContent } from '@ionic/angular/ion-content';
import { AppSharedModule } from '@shared/app-shared.module';
import { confirmDelete } from '@shared/dialogs/confirm-delete';
import { type PagedList, pagedList } from '@shared/lists/paged-list';
import type { Loading } from '@shared/loading/load-state.component';
import { map } from 'rxjs';
import { PersonItemComponent } from '../../components/person-item.component';
import { followPerson } from '../../follow';
import { type SocialCircleUser, tagLine } from '../../person';
import { SocialServer } from '../../social.server';
import { SocialUser } from '../../social-user';

export interface SocialMemberListParams {
  circleId: Id;
  /** 1: the viewer follows the circle. */
  concerns?: number;
}

/** Those who follow a circle. Verified doctors and assistants among them look after its patients. */
@Component({
  selector: 'social-member-list-page',
  imports: [AppSharedModule, PersonItemComponent],
  templateUrl: './social-member-list.page.html',
  styles: `
    p > button {
      min-height: 44px;
      margin-block: -10px;
      color: var(--accent);
    }
  `,
})
export class SocialMemberListPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly server = inject(SocialServer);
  private readonly confirmDelete = confirmDelete();
  private readonly followPerson = followPerson({ followed: '已关注', left: '取消关注' });

  /**
   * Has to stand above `canEdit`, `doctors` and `patients`: fields are set in order, and the
   * methods that fill those three read it.
   */
  private readonly params = this.appNavCtrl.getParams<'social/social-member-list'>()!;
  readonly canEdit = this.mayEdit();
  readonly tagLine = tagLine;

  /** Whose list shows. */
  roleType: 'doctor' | 'patient' = 'doctor';
  /** What patients are searched for. */
  keyword = '';
  readonly doctors = this.members('doctor');
  readonly patients = this.members('patient');

  @ViewChild(IonContent) private readonly content!: IonContent;

  ionViewWillEnter(): void {
    this.refresh();
  }

  loadingText({ isThere }: Loading): string {
    return isThere ? '正在加载中...' : '正在加载哟';
  }

  /**
   * Changes the row only after the request has gone through. Following also scrolls up and loads
   * both lists again, while after unfollowing the member stays in place with the flag turned off.
   */
  async follow(member: SocialCircleUser): Promise<void> {
    const followFlag = !member.followFlag;
    if (!(await this.followPerson(member.userId, followFlag))) return;
    member.followFlag = followFlag;
    if (!followFlag) return;
    void this.content.scrollToTop();
    this.refresh();
  }

  setTags({ userId: patientUserId, tagList: patientTaglist }: SocialCircleUser) {
    return this.appNavCtrl.startModule('group/setting-tag-list', { patientUserId, patientTaglist });
  }

  /**
   * Sends a single id under the plural name `userIds`. The patients' list is renewed only when the
   * deletion was confirmed and done; the doctors' list is left alone.
   */
  async remove({ userId: userIds }: SocialCircleUser): Promise<void> {
    const { circleId: socialCircleId } = this.params;
    const remove = () => this.server.outSocialCircle({ socialCircleId, userIds });
    const texts = { header: '提示?', question: '您确定要删除该患者吗？', okText: '删除', success: '已删除' };
    if (await this.confirmDelete(remove, texts)) await this.patients.renew();
  }

  /**
   * Hands the search word on, so the next page starts with the same keyword, from its first page.
   */
  invite() {
    const postData = { socialCircleId: this.params.circleId, keyword: this.keyword, pageNum: 1, pageSize: 30 };
    return this.appNavCtrl.push('social/social-circle-patient-operate', { postData });
  }

  private refresh(): void {
    void this.doctors.refresh();
    void this.patients.refresh();
  }

  /** A reply without data changes nothing: those who show stay, and there may be more. */
  private members(roleType: 'doctor' | 'patient') {
    const { circleId } = this.params;
    const list: PagedList<SocialCircleUser, string> = pagedList(
      (page, keyword: string) => {
        // With ten rows a page, page 2 ends at 20. If its reply is null, rows 10 to 19 that
        // already show are given back as that page, and `pages` is set to 3 so that the list goes
        // on asking. An empty array is not null and passes through as it is.
        const end = page.pageNum * page.pageSize;
        return this.server
          .socialCircleUserList({ circleId, roleType, keyword, ...page })
          .pipe(
            map((members) => members ?? { rows: list.rows.slice(end - page.pageSize, end), pages: page.pageNum + 1 }),
          );
      },
      { query: '', idOf: ({ userId }) => userId },
    );
    // The request function reads `list` only when a reply comes in, by which time this assignment
    // has been made.
    return list;
  }

  /**
   * Calls `inject`, so it may run only while the page is being built, as it does for `canEdit`.
   * All three conditions must hold, and `concerns` must be the number 1: a text '1' or a missing
   * value gives no right to edit.
   */
  private mayEdit(): boolean {
    const { authentication } = inject(StateService).getState(userDetailInfoState.stateName);
    return this.params.concerns === 1 && isVerified(authentication) && inject(SocialUser).roleType !== 'patient';
  }
}
