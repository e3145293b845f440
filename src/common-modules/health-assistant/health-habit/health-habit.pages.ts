import { Component } from '@angular/core';
import { healthHabit } from '../reminder-kinds';
import { ReminderListPage, reminderListParts } from '../reminder-pages/reminder-list.page';
import { ReminderDetailPage, reminderDetailParts } from '../reminder-pages/reminder-detail.page';
import { ReminderUpdatePage, reminderUpdateParts } from '../reminder-pages/reminder-update.page';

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
  imports: [reminderDetailParts],
  templateUrl: '../reminder-pages/reminder-detail.page.html',
})
export class HealthHabitDetailPage extends ReminderDetailPage {
  constructor() {
    super(healthHabit);
  }
}

@Component({
  selector: 'health-habit-update-page',
  imports: [reminderUpdateParts],
  templateUrl: '../reminder-pages/reminder-update.page.html',
})
export class HealthHabitUpdatePage extends ReminderUpdatePage {
  constructor() {
    super(healthHabit);
  }
}
