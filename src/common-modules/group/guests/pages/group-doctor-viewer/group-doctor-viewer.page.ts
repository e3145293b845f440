/*
 * Shows the doctor it was given and loads the communities for that doctor's `userId`. The record
 * itself is taken as passed, so only the communities are refreshed when the page is entered.
 * Tapping one leads on to that community's own page.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { GroupMemberListComponent } from '@shared/components/group-member-list/group-member-list.component';
import { loaded } from '@shared/loading/loaded';
import { map } from 'rxjs';
import type { ExpertCircle } from '../../../communities/community';
import { JoinedGroupListComponent } from '../../../communities/components/joined-group-list/joined-group-list.component';
import { GroupServer } from '../../../group.server';

/** A doctor, passed as `item`, with the first of the communities that the doctor serves. */
@Component({
  selector: 'group-doctor-viewer-page',
  imports: [AppSharedModule, GroupMemberListComponent, JoinedGroupListComponent],
  templateUrl: './group-doctor-viewer.page.html',
})
export class GroupDoctorViewerPage implements ViewWillEnter {
  readonly appNavCtrl = inject(AppNavController);
  readonly groupServer = inject(GroupServer);

  readonly item = this.appNavCtrl.getParams<'group/group-doctor-viewer'>()!.item;
  /**
   * One request for at most ten; no further page is asked for. A missing, null or empty list all
   * become null, so the template has a single case for "none" and never gets an empty array.
   */
  readonly circleList = loaded(() =>
    this.groupServer
      .getCircleList({ userId: this.item.userId, pageNum: 1, pageSize: 10 })
      .pipe(map(({ data }) => (data?.list?.length ? data.list : null))),
  );

  ionViewWillEnter(): void {
    void this.circleList.refresh();
  }

  itemSelected({ expertCircleId }: ExpertCircle): void {
    // The id travels in the path rather than in a params object, so 501 gives
    // "group/group-viewer/501/doctor".
    void this.appNavCtrl.push(`group/group-viewer/${expertCircleId}/doctor`);
  }
}
