/*
 * Lists the followed doctors page by page and opens the page of the one tapped. The server's rows
 * are reshaped on arrival, because their face and name fields are called differently from what the
 * list uses, while the id keeps its name for the tap handler.
 */
import { Component, type OnInit, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';
import { GroupMemberListComponent } from '@shared/components/group-member-list/group-member-list.component';
import { pagedList } from '@shared/lists/paged-list';
import { map } from 'rxjs';
import { ConsultationServer } from '../../consultation.server';

/** The doctors whom the patient follows. */
@Component({
  selector: 'doctor-list-page',
  imports: [AppSharedModule, GroupMemberListComponent],
  templateUrl: './doctor-list.page.html',
})
export class FollowedDoctorListPage implements OnInit {
  readonly appNavCtrl = inject(AppNavController);
  readonly server = inject(ConsultationServer);

  /**
   * Only two fields are renamed: `doctorFaceUrl` to `faceUrl` and `doctorName` to `name`. The
   * others pass through the rest spread, among them `doctorUserId`, without which `doctorSelected`
   * couldn't open anybody.
   */
  readonly doctors = pagedList((page) =>
    this.server.followList(page).pipe(
      map((list) =>
        list.map(({ doctorFaceUrl, doctorName, ...doctor }) => ({
          ...doctor,
          faceUrl: doctorFaceUrl,
          name: doctorName,
        })),
      ),
    ),
  );

  /** Once: on the way back from a doctor, the patient goes on where the list was left. */
  ngOnInit(): void {
    void this.doctors.refresh();
  }

  doctorSelected({ doctorUserId: userId }: { doctorUserId: Id }) {
    return this.appNavCtrl.push('text-image-inquiry/doctor-home', { userId });
  }
}
