import { Directive } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import { ChosenProjectsComponent } from '../components/chosen-projects.component';
import { ReminderPage } from './reminder.page';

export const reminderDetailParts = [AppSharedModule, ChosenProjectsComponent] as const;

/** A stored reminder, to read. Its editor leads back to the list. */
@Directive()
export abstract class ReminderDetailPage extends ReminderPage {
  edit() {
    return this.appNavCtrl.push(this.kind.pages.update, { [this.kind.idName]: this.id });
  }
}
