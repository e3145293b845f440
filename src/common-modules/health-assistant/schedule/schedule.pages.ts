import { Component } from '@angular/core';
import { schedule } from '../reminder-kinds';
import { ReminderListPage, reminderListParts } from '../reminder-pages/reminder-list.page';
import { ReminderDetailPage, reminderDetailParts } from '../reminder-pages/reminder-detail.page';
import { ReminderUpdatePage, reminderUpdateParts } from '../reminder-pages/reminder-update.page';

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
  imports: [reminderDetailParts],
  templateUrl: '../reminder-pages/reminder-detail.page.html',
})
export class ScheduleDetailPage extends ReminderDetailPage {
  constructor() {
    super(schedule);
  }
}

@Component({
  selector: 'schedule-update-page',
  imports: [reminderUpdateParts],
  templateUrl: '../reminder-pages/reminder-update.page.html',
})
export class ScheduleUpdatePage extends ReminderUpdatePage {
  constructor() {
    super(schedule);
  }
}
