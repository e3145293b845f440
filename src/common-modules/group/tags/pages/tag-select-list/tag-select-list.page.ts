import { Component, inject } from '@angular/core';
import { AppEvents } from '@core/events/app-events';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';

/** The tags below one that has too many for a dialog. */
@Component({
  selector: 'tag-select-list-page',
  imports: [AppSharedModule],
  templateUrl: './tag-select-list.page.html',
})
export class TagSelectListPage {
  readonly events = inject(AppEvents);
  readonly appNavCtrl = inject(AppNavController);
}
