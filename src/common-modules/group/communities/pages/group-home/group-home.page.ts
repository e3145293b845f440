import { Component, inject } from '@angular/core';
import { AppEvents } from '@core/events/app-events';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { StateService } from '@core/state/state.service';
import { AppSharedModule } from '@shared/app-shared.module';
import { GroupServer } from '../../../group.server';

/** The communities that the user leads, helps in and has joined, and those that would suit them. */
@Component({
  selector: 'group-home-page',
  imports: [AppSharedModule],
  templateUrl: './group-home.page.html',
})
export class GroupHomePage {
  readonly appNavCtrl = inject(AppNavController);
  readonly groupServer = inject(GroupServer);
  readonly toastUtils = inject(ToastUtils);
  readonly events = inject(AppEvents);
  readonly stateService = inject(StateService);
}
