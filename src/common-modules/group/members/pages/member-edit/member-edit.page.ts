import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { AppSharedModule } from '@shared/app-shared.module';

/** Picks among the members whom the opener passes. */
@Component({
  selector: 'member-edit-page',
  imports: [AppSharedModule],
  templateUrl: './member-edit.page.html',
})
export class MemberEditPage {
  readonly appNavCtrl = inject(AppNavController);
  readonly toastUtils = inject(ToastUtils);
}
