import { Component } from '@angular/core';
import { examinationPlan } from '../reminder-kinds';
import { ReminderListPage, reminderListParts } from '../reminder-pages/reminder-list.page';
import { ReminderDetailPage, reminderDetailParts } from '../reminder-pages/reminder-detail.page';
import { ReminderUpdatePage, reminderUpdateParts } from '../reminder-pages/reminder-update.page';

@Component({
  selector: 'examination-plan-list-page',
  imports: [reminderListParts],
  templateUrl: '../reminder-pages/reminder-list.page.html',
  styleUrl: '../reminder-pages/reminder-list.page.css',
})
export class ExaminationPlanListPage extends ReminderListPage {
  constructor() {
    super(examinationPlan);
  }
}

@Component({
  selector: 'examination-plan-detail-page',
  imports: [reminderDetailParts],
  templateUrl: '../reminder-pages/reminder-detail.page.html',
})
export class ExaminationPlanDetailPage extends ReminderDetailPage {
  constructor() {
    super(examinationPlan);
  }
}

@Component({
  selector: 'examination-plan-update-page',
  imports: [reminderUpdateParts],
  templateUrl: '../reminder-pages/reminder-update.page.html',
})
export class ExaminationPlanUpdatePage extends ReminderUpdatePage {
  constructor() {
    super(examinationPlan);
  }
}
