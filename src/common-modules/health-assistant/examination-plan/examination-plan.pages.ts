/*
 * Binds the shared reminder pages to the `examinationPlan` kind. Templates, the list's styles and
 * all behaviour come from `reminder-pages`; the classes here add a selector and hand the kind to
 * the base constructor. Detail and update use the same template, so a change to it reaches both.
 */
import { Component } from '@angular/core';
import { examinationPlan } from '../reminder-kinds';
import { ReminderListPage, reminderListParts } from '../reminder-pages/reminder-list.page';
import { ReminderPage, reminderParts } from '../reminder-pages/reminder.page';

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
  imports: [reminderParts],
  templateUrl: '../reminder-pages/reminder.page.html',
})
export class ExaminationPlanDetailPage extends ReminderPage {
  constructor() {
    // `isLocked` is what sets this page apart from the update page, which passes the same kind
    // without options.
    super(examinationPlan, { isLocked: true });
  }
}

@Component({
  selector: 'examination-plan-update-page',
  imports: [reminderParts],
  templateUrl: '../reminder-pages/reminder.page.html',
})
export class ExaminationPlanUpdatePage extends ReminderPage {
  constructor() {
    super(examinationPlan);
  }
}
