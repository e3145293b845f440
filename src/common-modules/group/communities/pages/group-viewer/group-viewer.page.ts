import { Component, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { AppEvents } from '@core/events/app-events';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { GroupServer } from '../../../group.server';

/** A community for those who join it or think about it, and for its owner as a preview. */
@Component({
  selector: 'group-viewer-page',
  imports: [AppSharedModule],
  templateUrl: './group-viewer.page.html',
})
export class GroupViewerPage {
  readonly route = inject(ActivatedRoute);
  readonly appNavCtrl = inject(AppNavController);
  readonly groupServer = inject(GroupServer);
  readonly toastUtils = inject(ToastUtils);
  readonly events = inject(AppEvents);
}
