import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { StateService } from '@core/state/state.service';
import { AppSharedModule } from '@shared/app-shared.module';
import { GroupServer } from '../../../group.server';

/** Finds patients, conversations and articles. */
@Component({
  selector: 'search-content-page',
  imports: [AppSharedModule],
  templateUrl: './search-content.page.html',
})
export class SearchContentPage {
  readonly stateService = inject(StateService);
  readonly groupServerProvider = inject(GroupServer);
  readonly appNavCtrl = inject(AppNavController);
}
