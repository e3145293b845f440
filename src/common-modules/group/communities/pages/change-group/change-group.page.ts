/*
 * Lets a doctor pick the community to which the passed patients move. The page loads the possible
 * targets on entering; choosing one asks for confirmation, sends the request and announces the
 * change to the rest of the app. It then returns to the named page, or one step back where none is
 * named.
 */
import { Component, inject } from '@angular/core';
import { AppEvents } from '@core/events/app-events';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AlertUtils } from '@core/overlays/alert-utils';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import { map, tap } from 'rxjs';
import type { ExpertCircle } from '../../community';
import { GroupListComponent } from '../../components/group-list/group-list.component';
import type { ChangeCircleRequest } from '../../membership';
import { MembershipServer } from '../../membership.server';

/**
 * Both the list and the common origin are optional, and the origin decides the form of the
 * request.
 */
export interface MoveParams {
  items?: { userId: Id; expertCircleId?: Id }[];
  /** The community that all of them leave. Without it, each leaves the own one. */
  fromCircleId?: Id;
  /** A page of the communities, to return to once they have been moved: "member" for "group/member". */
  backPage?: string;
}

/** Moves the patients whom the opener passes to another of the doctor’s communities. */
@Component({
  selector: 'change-group-page',
  imports: [AppSharedModule, GroupListComponent],
  templateUrl: './change-group.page.html',
})
export class ChangeGroupPage implements ViewWillEnter {
  readonly appNavCtrl = inject(AppNavController);
  readonly server = inject(MembershipServer);
  readonly alertUtils = inject(AlertUtils);
  readonly events = inject(AppEvents);
  readonly toastUtils = inject(ToastUtils);
  private readonly underLoading = underLoading();

  private readonly params = this.appNavCtrl.getParams<'group/change-group'>() ?? {};
  /**
   * An empty or missing list becomes `null`, so both are handled as one case.
   */
  readonly articleGroups = loaded(() =>
    this.server
      .myChangeCircleList()
      .pipe(map(({ data }) => (data?.ownerCircleList?.length ? data.ownerCircleList : null))),
  );

  ionViewWillEnter(): void {
    void this.articleGroups.refresh();
  }

  /**
   * Takes only the id from the chosen community; who moves is fixed by the parameters.
   */
  async itemSelected({ expertCircleId }: ExpertCircle): Promise<void> {
    const message = '您是否确定将选中的患者转群？转群后提问费用将按照新群计算。';
    if (!(await this.alertUtils.confirm({ header: '警告', message }))) return;
    const moved = () => this.events.publish('member:update');
    // `tap` publishes when the reply arrives, before the page is left, so listeners can update by
    // the time the user is back. A call that fails with an error announces nothing.
    const move = () => this.server.changeCircle(this.request(expertCircleId)).pipe(tap(moved));
    const reply = await this.underLoading(move, { refused: '转群失败' });
    // Without a reply the page stays open, and another community can be chosen.
    if (!reply) return;
    // The server's own words come first; the fixed text stands in when they are missing or empty.
    void this.toastUtils.showToast(reply.msg || '转群成功');
    const { backPage } = this.params;
    if (backPage) this.appNavCtrl.back(`group/${backPage}`);
    else this.appNavCtrl.pop();
  }

  /**
   * Without items, the request carries an empty list rather than failing here.
   */
  private request(toCircleId: Id): ChangeCircleRequest {
    const { items = [], fromCircleId } = this.params;
    // With users 11 and 12 leaving community 501, the ids are joined to "11,12". Without a common
    // origin, each entry names its own, and the mapping drops further fields that the opener may
    // have left on the items.
    return fromCircleId
      ? { toCircleId, fromCircleId, patientUserIds: items.map(({ userId }) => userId).join() }
      : { toCircleId, array: items.map(({ userId, expertCircleId }) => ({ userId, expertCircleId })) };
  }
}
