/*
 * Binds the shared reminder pages to the `healthHabit` kind. The base classes do the work with the
 * kind that each constructor passes on; what is declared here is the selector and which shared
 * template and styles to use. Detail and update render the same template.
 */
import { Component } from '@angular/core';
import { healthHabit } from '../reminder-kinds';
import { ReminderListPage, reminderListParts } from '../reminder-pages/reminder-list.page';
import { ReminderPage, reminderParts } from '../reminder-pages/reminder.page';

@Component({
  selector: 'health-habit-list-page',
  imports: [reminderListParts],
  templateUrl: '../reminder-pages/reminder-list.page.html',
  styleUrl: '../reminder-pages/reminder-list.page.css',
})
export class HealthHabitListPage extends ReminderListPage {
  constructor() {
    super(healthHabit);
  }
}

@Component({
  selector: 'health-habit-detail-page',
  imports: [reminderParts],
  templateUrl: '../reminder-pages/reminder.page.html',
})
export class HealthHabitDetailPage extends ReminderPage {
  constructor() {
    // Same kind and template as the update page; the `isLocked` option alone makes this the detail
    // page.
    super(healthHabit, { isLocked: true });
  }
}

@Component({
  selector: 'health-habit-update-page',
  imports: [reminderParts],
  templateUrl: '../reminder-pages/reminder.page.html',
})
export class HealthHabitUpdatePage extends ReminderPage {
  constructor() {
    super(healthHabit);
  }
}
