/*
 * Binds the shared reminder pages to the schedule kind, as a list, a page to read one and a page
 * to write one. The last two share a template and a base class, and differ only in the lock.
 */
import { Component } from '@angular/core';
import { schedule } from '../reminder-kinds';
import { ReminderListPage, reminderListParts } from '../reminder-pages/reminder-list.page';
import { ReminderPage, reminderParts } from '../reminder-pages/reminder.page';

@Component({
  selector: 'schedule-list-page',
  imports: [reminderListParts],
  templateUrl: '../reminder-pages/reminder-list.page.html',
  styleUrl: '../reminder-pages/reminder-list.page.css',
})
export class ScheduleListPage extends ReminderListPage {
  constructor() {
    super(schedule);
  }
}

@Component({
  selector: 'schedule-detail-page',
  imports: [reminderParts],
  templateUrl: '../reminder-pages/reminder.page.html',
})
export class ScheduleDetailPage extends ReminderPage {
  constructor() {
    // Must be set here, as isLocked is false by default and the page would open as an editor.
    super(schedule, { isLocked: true });
  }
}

@Component({
  selector: 'schedule-update-page',
  imports: [reminderParts],
  templateUrl: '../reminder-pages/reminder.page.html',
})
export class ScheduleUpdatePage extends ReminderPage {
  constructor() {
    super(schedule);
  }
}
