/*
 * Lists a community's doctors page by page and opens the viewer for the one that is tapped. The
 * community comes from the navigation params, and the whole record of the doctor is passed on.
 */
import { Component, inject } from '@angular/core';
import { accepted } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { GroupMemberListComponent } from '@shared/components/group-member-list/group-member-list.component';
import { pagedList } from '@shared/lists/paged-list';
import { map } from 'rxjs';
import type { CircleDoctor } from '../../../communities/community';
import { GroupServer } from '../../../group.server';

/** The doctors of the community `circleId`. */
@Component({
  selector: 'doctor-list-page',
  imports: [AppSharedModule, GroupMemberListComponent],
  templateUrl: './doctor-list.page.html',
})
export class DoctorListPage implements ViewWillEnter {
  readonly appNavCtrl = inject(AppNavController);
  readonly server = inject(GroupServer);

  /**
   * Read while the page is created, so it must stay below `appNavCtrl`, and above code that uses
   * it at once.
   */
  readonly circleId = this.appNavCtrl.getParams<'group/doctor-list'>()!.circleId;
  /**
   * A reply must carry a list to be accepted. An empty one passes, since `[]` is truthy; a missing
   * or null one does not.
   */
  readonly doctors = pagedList(
    (page) =>
      this.server
        .getCircleDoctorList({ circleId: this.circleId, ...page })
        .pipe(map((reply) => accepted(reply, ({ list }) => !!list, { inEnvelope: false }).list)),
    { pageSize: 30, end: 'empty page' },
  );

  ionViewWillEnter(): void {
    // Ionic calls this on coming back from the viewer too, so the list is then loaded anew.
    void this.doctors.refresh();
  }

  groupSelected(item: CircleDoctor): void {
    void this.appNavCtrl.push('group/group-doctor-viewer', { item });
  }
}
