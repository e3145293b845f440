import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { SortUtils } from '@core/person/sort-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { GroupServer } from '../../../group.server';

/** Picks members to move, to invite, to remind, or to export the records of. */
@Component({
  selector: 'whole-member-edit-page',
  imports: [AppSharedModule],
  templateUrl: './whole-member-edit.page.html',
})
export class WholeMemberEditPage {
  readonly appNavCtrl = inject(AppNavController);
  readonly toastUtils = inject(ToastUtils);
  readonly sortUtils = inject(SortUtils);
  readonly groupServer = inject(GroupServer);
}
