import { Component, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { GroupServer } from '../../../group.server';

/** A community for its doctors: invitations, guests, settings and what is new. */
@Component({
  selector: 'group-admin-viewer-page',
  imports: [AppSharedModule],
  templateUrl: './group-admin-viewer.page.html',
})
export class GroupAdminViewerPage {
  readonly route = inject(ActivatedRoute);
  readonly appNavCtrl = inject(AppNavController);
  readonly groupServer = inject(GroupServer);
  readonly toastUtils = inject(ToastUtils);
}
