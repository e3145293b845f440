/*
 * Lets a doctor pick one of their communities and invites the patients chosen earlier into it. The
 * patients and their circle come in through the params and go to the server together with the
 * picked community. The doctor confirms first; the server's answer is then shown, and the params
 * decide whether the page closes.
 */
import { Component, inject } from '@angular/core';
import type { ExpertCircle } from '@common-modules/group/communities/community';
import { GroupListComponent } from '@common-modules/group/communities/components/group-list/group-list.component';
import { GroupServer } from '@common-modules/group/group.server';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AlertUtils } from '@core/overlays/alert-utils';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { pagedList } from '@shared/lists/paged-list';
import { map } from 'rxjs';
import { SocialServer } from '../../social.server';

/**
 * What the opening page must hand over. The contents of outSocialData go into the request as they
 * are, with the patients' ids already in one string.
 */
export interface SocialJoinCircleListParams {
  outSocialData: { socialCircleId: Id; userIds: string };
  /** The page below has nothing left to do, and closes as well. */
  backIndex?: number;
}

/** The doctor's own communities, into one of which patients of a circle are invited. */
@Component({
  selector: 'social-join-circle-list-page',
  imports: [AppSharedModule, GroupListComponent],
  templateUrl: './social-join-circle-list.page.html',
})
export class SocialJoinCircleListPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly alertUtils = inject(AlertUtils);
  private readonly groupServer = inject(GroupServer);
  private readonly server = inject(SocialServer);
  private readonly toastUtils = inject(ToastUtils);
  private readonly underLoading = underLoading();

  private readonly params = this.appNavCtrl.getParams<'social/social-join-circle-list'>()!;
  /**
   * Replies wrap the rows in data.list, while the paged list wants a plain array; a missing part
   * becomes an empty page.
   */
  readonly communities = pagedList(
    (page) => this.groupServer.getCircleList(page).pipe(map(({ data }) => data?.list ?? [])),
    { pageSize: 30, end: 'never', idOf: ({ expertCircleId }: ExpertCircle) => expertCircleId },
  );

  ionViewWillEnter(): void {
    void this.communities.refresh();
  }

  async invite({ expertCircleId, name }: ExpertCircle): Promise<void> {
    const message = `您是否确定邀请选中的患者加入你的智慧社区【${name}】`;
    // Nothing has been sent up to here, so declining leaves everything as it was.
    if (!(await this.alertUtils.confirm({ header: '提示', message, okText: '确认' }))) return;
    const { outSocialData, backIndex } = this.params;
    const invite = () => this.server.inviteEccCircle({ expertCircleId, ...outSocialData });
    const texts = { message: '正在邀请中，请稍等...', failure: '邀请失败', to: expertCircleId };
    const answer = await this.underLoading(invite, texts);
    // Without an answer there is nothing to show, and the page stays open for another choice.
    if (!answer) return;
    void this.toastUtils.showToast(answer);
    // Any value but 0 closes two pages, this one and the one below: backIndex 1 and backIndex 5 do
    // the same. Left out, the page stays and a further community can be invited.
    if (backIndex) this.appNavCtrl.backPages(2);
  }
}
