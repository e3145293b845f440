/*
 * Shows the reminders of one kind and lets the user add, open, switch and delete them. A subclass
 * hands over its kind, which supplies the loading call, the type, the page paths and the name of
 * the id parameter. The server's reply becomes one view of switch state, rows and message,
 * refreshed whenever the page is entered. Switching changes the row first and asks the server
 * afterwards; a failure puts the row back and refreshes the list.
 */
import { Directive, inject } from '@angular/core';
import { isCode } from '@core/http/codes';
import { userDetailInfoState } from '@core/login/user-detail-info';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { underLoading } from '@core/overlays/under-loading';
import { StateService } from '@core/state/state.service';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { unitText } from '@shared/components/lab-value/unit-text';
import { confirmDelete } from '@shared/dialogs/confirm-delete';
import { changesRecord, forgetWhenEntrySaved } from '@shared/health-record/entry-saved';
import { ownRecordState } from '@shared/health-record/health-record-page-state';
import { loaded } from '@shared/loading/loaded';
import { map } from 'rxjs';
import { HealthTemplateListComponent } from '../components/health-template-list.component';
import { HealthAssistantServerApis } from '../health-assistant.server';
import { ReminderSwitch, type TreatmentRemind } from '../reminder';
import type { KindOfReminder } from '../reminder-kinds';

export const reminderListParts = [AppSharedModule, HealthTemplateListComponent] as const;

/**
 * The user's reminders of one kind:
 *
 *     @Component({
 *       selector: 'schedule-list-page',
 *       imports: [reminderListParts],
 *       templateUrl: '../reminder-pages/reminder-list.page.html',
 *       styleUrl: '../reminder-pages/reminder-list.page.css',
 *     })
 *     export class ScheduleListPage extends ReminderListPage {
 *       constructor() {
 *         super(schedule);
 *       }
 *     }
 */
@Directive()
export abstract class ReminderListPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly server = inject(HealthAssistantServerApis);
  private readonly stateService = inject(StateService);
  private readonly changesRecord = changesRecord();
  private readonly confirmDelete = confirmDelete();
  private readonly underLoading = underLoading();

  readonly unitText = unitText;
  readonly reminders = loaded(() =>
    this.kind.load(this.server).pipe(
      map((kind) => {
        const isOn = this.isOn(kind?.remindSwitch);
        // An empty list is truthy, so it counts as a list and gets no message. A list under a
        // switch that is off is dropped: Off with three reminders yields no rows and the server's
        // msg.
        const rows = isOn && kind?.remindList;
        // Why there is no list; beside one it speaks of the request.
        return { isOn, rows: rows || [], msg: rows ? '' : kind?.msg };
      }),
    ),
  );

  constructor(readonly kind: KindOfReminder) {
    forgetWhenEntrySaved(() => this.reminders);
  }

  /**
   * Ionic calls this also on the way back from a pushed page, when the constructor does not run
   * again.
   */
  ionViewWillEnter(): void {
    void this.reminders.refresh();
  }

  isOn(code?: ReminderSwitch): boolean {
    // Compared strictly, a switch that arrives as the text "1" is not on; the other kinds leave
    // the comparison to isCode.
    return this.kind.onByNumberAlone ? code === ReminderSwitch.On : isCode(code, ReminderSwitch.On);
  }

  /**
   * With no id passed, the update page starts from a new reminder.
   */
  add() {
    return this.appNavCtrl.push(this.kind.pages.update);
  }

  open({ id }: TreatmentRemind) {
    return this.appNavCtrl.push(this.kind.pages.detail, { [this.kind.idName]: id });
  }

  async delete({ id }: TreatmentRemind): Promise<void> {
    const { type } = this.kind;
    const texts = { header: '删除', question: '您确定要删除吗？', success: '删除成功' };
    // Wrapped in a function, the request is built when confirmDelete calls for it, not here.
    const remove = () => this.server.delTreatmentRemind({ id: id!, type }).pipe(this.changesRecord());
    await this.confirmDelete(remove, texts);
  }

  async updateRemindSwitch(reminder: TreatmentRemind): Promise<void> {
    const former = reminder.reminderSwitch;
    // The row itself is the request body, so it has to change before the call: a row at 2 goes out
    // as 1, and returns to 2 if nothing was saved.
    reminder.reminderSwitch = this.isOn(former) ? ReminderSwitch.Off : ReminderSwitch.On;
    const success = this.kind.says?.switched ?? '操作成功';
    const saved = await this.underLoading(() => this.server.getTreatmentRemind(reminder), { success, onlySets: true });
    if (saved) return;
    // Whether it rings is for the server to say.
    reminder.reminderSwitch = former;
    await this.reminders.refresh();
  }

  /** The course of what is measured, in the user's health record. */
  openIndex({ targetId }: TreatmentRemind) {
    const { userId } = this.stateService.getState(userDetailInfoState.stateName);
    const params = { healthRecordPageState: ownRecordState(userId), indexIds: targetId };
    return this.appNavCtrl.startModule('health-record/index-report/index-detail', params);
  }
}
