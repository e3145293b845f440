import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { GroupServer } from '../../../group.server';

/** Whether the system suggests replies to the doctor. */
@Component({
  selector: 'reply-button-page',
  imports: [AppSharedModule],
  templateUrl: './reply-button.page.html',
})
export class ReplyButtonPage {
  readonly appNavCtrl = inject(AppNavController);
  readonly server = inject(GroupServer);
  readonly toastUtils = inject(ToastUtils);
}
