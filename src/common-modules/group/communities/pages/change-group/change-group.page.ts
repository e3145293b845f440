import { Component, inject } from '@angular/core';
import { AppEvents } from '@core/events/app-events';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { GroupServer } from '../../../group.server';

/** Moves the patients whom the opener passes to another of the doctor’s communities. */
@Component({
  selector: 'change-group-page',
  imports: [AppSharedModule],
  templateUrl: './change-group.page.html',
})
export class ChangeGroupPage {
  readonly appNavCtrl = inject(AppNavController);
  readonly groupServer = inject(GroupServer);
  readonly events = inject(AppEvents);
  readonly toastUtils = inject(ToastUtils);
}
