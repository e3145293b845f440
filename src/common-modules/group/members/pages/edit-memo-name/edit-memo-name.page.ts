import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { GroupServer } from '../../../group.server';

/** The doctor’s name for a patient. */
@Component({
  selector: 'edit-memo-name-page',
  imports: [AppSharedModule],
  templateUrl: './edit-memo-name.page.html',
})
export class EditMemoNamePage {
  readonly appNavCtrl = inject(AppNavController);
  readonly groupServer = inject(GroupServer);
  readonly toastUtils = inject(ToastUtils);
}
