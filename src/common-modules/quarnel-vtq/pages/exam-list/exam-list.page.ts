/*
 * Lists the examinations of the current account and opens one of them by its id. The list is asked
 * for on every entry, and choosing a record passes its id to the detail page.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import documentText from '@icons/document-text-outline.svg';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import { AccountInUseComponent } from '../../components/account-in-use/account-in-use.component';
import type { VtqExamRecord } from '../../examinations';
import { QuarnelVtqServerApis } from '../../quarnel-vtq.server';

/** The examinations of the account in use. */
@Component({
  selector: 'exam-list-page',
  imports: [AppSharedModule, AccountInUseComponent],
  templateUrl: './exam-list.page.html',
})
export class VtqExamListPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly server = inject(QuarnelVtqServerApis);
  readonly documentText = documentText;

  readonly records = loaded(() => this.server.getExamRecordList());

  ionViewWillEnter(): void {
    // Without a condition, unlike on the detail page: the list can grow between two visits, while
    // a single record stays as it is.
    void this.records.refresh();
  }

  /**
   * No `pageType` is passed, so an interpretation opened from there is that of a plain
   * `Examination`.
   */
  open({ vtqPhysicalExaminationMainId: examMainId }: VtqExamRecord): void {
    void this.appNavCtrl.push('quarnel-vtq/exam-detail', { examMainId });
  }

  navToHome(): void {
    this.appNavCtrl.back('quarnel-vtq/quarnel-vtq-home');
  }
}
