import { Component, inject } from '@angular/core';
import { AppEvents } from '@core/events/app-events';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { GroupServer } from '../../../group.server';

/** Founds a community, or changes the settings of the one that the opener passes as `item`. */
@Component({
  selector: 'create-group-page',
  imports: [AppSharedModule],
  templateUrl: './create-group.page.html',
})
export class CreateGroupPage {
  readonly appNavCtrl = inject(AppNavController);
  readonly groupServer = inject(GroupServer);
  readonly toastUtils = inject(ToastUtils);
  readonly events = inject(AppEvents);
}
