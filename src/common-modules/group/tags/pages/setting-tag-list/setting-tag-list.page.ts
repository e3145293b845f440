import { Component, inject } from '@angular/core';
import { AppEvents } from '@core/events/app-events';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { GroupServer } from '../../../group.server';

/** The tags that a doctor gives a patient. */
@Component({
  selector: 'setting-tag-list-page',
  imports: [AppSharedModule],
  templateUrl: './setting-tag-list.page.html',
})
export class SettingTagListPage {
  readonly events = inject(AppEvents);
  readonly server = inject(GroupServer);
  readonly toastUtils = inject(ToastUtils);
  readonly appNavCtrl = inject(AppNavController);
}
