/*
 * Binds the shared reminder pages to the `indicatorCheck` kind. The list has its own base class;
 * detail and update extend the same one and share its template, so they differ by constructor
 * options alone. Choosing the index itself happens on a separate page,
 * `IndicatorDetectionIndexTreePage`.
 */
import { Component } from '@angular/core';
import { indicatorCheck } from '../reminder-kinds';
import { ReminderListPage, reminderListParts } from '../reminder-pages/reminder-list.page';
import { ReminderPage, reminderParts } from '../reminder-pages/reminder.page';

@Component({
  selector: 'indicator-detection-list-page',
  imports: [reminderListParts],
  templateUrl: '../reminder-pages/reminder-list.page.html',
  styleUrl: '../reminder-pages/reminder-list.page.css',
})
export class IndicatorDetectionListPage extends ReminderListPage {
  constructor() {
    super(indicatorCheck);
  }
}

@Component({
  selector: 'indicator-detection-detail-page',
  imports: [reminderParts],
  templateUrl: '../reminder-pages/reminder.page.html',
})
export class IndicatorDetectionDetailPage extends ReminderPage {
  constructor() {
    // Without `isLocked` this would be the update page under another selector.
    super(indicatorCheck, { isLocked: true });
  }
}

@Component({
  selector: 'indicator-detection-update-page',
  imports: [reminderParts],
  templateUrl: '../reminder-pages/reminder.page.html',
})
export class IndicatorDetectionUpdatePage extends ReminderPage {
  constructor() {
    super(indicatorCheck);
  }
}
