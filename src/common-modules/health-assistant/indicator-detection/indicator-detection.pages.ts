import { Component } from '@angular/core';
import { indicatorCheck } from '../reminder-kinds';
import { ReminderListPage, reminderListParts } from '../reminder-pages/reminder-list.page';
import { ReminderDetailPage, reminderDetailParts } from '../reminder-pages/reminder-detail.page';
import { ReminderUpdatePage, reminderUpdateParts } from '../reminder-pages/reminder-update.page';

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
  imports: [reminderDetailParts],
  templateUrl: '../reminder-pages/reminder-detail.page.html',
})
export class IndicatorDetectionDetailPage extends ReminderDetailPage {
  constructor() {
    super(indicatorCheck);
  }
}

@Component({
  selector: 'indicator-detection-update-page',
  imports: [reminderUpdateParts],
  templateUrl: '../reminder-pages/reminder-update.page.html',
})
export class IndicatorDetectionUpdatePage extends ReminderUpdatePage {
  constructor() {
    super(indicatorCheck);
  }
}
