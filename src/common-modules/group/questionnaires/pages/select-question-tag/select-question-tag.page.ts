import { Component, inject } from '@angular/core';
import { AppEvents } from '@core/events/app-events';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';
import { GroupServer } from '../../../group.server';

/** The tags of a template. */
@Component({
  selector: 'select-question-tag-page',
  imports: [AppSharedModule],
  templateUrl: './select-question-tag.page.html',
})
export class SelectQuestionTagPage {
  readonly appNavCtrl = inject(AppNavController);
  readonly server = inject(GroupServer);
  readonly events = inject(AppEvents);
}
