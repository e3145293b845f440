/*
 * Lets a doctor choose between two ways of handing out questions for the community whose id the
 * opener passes. The current choice is loaded whenever the page is entered; a new one is saved
 * first and then read back, so the page never marks a choice merely because it was tapped.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { underLoading } from '@core/overlays/under-loading';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import { map } from 'rxjs';
import { QAAssignmentType } from '../../community';
import { CommunityServer } from '../../community.server';

/** How a community hands its patients’ questions to the guest doctors. */
@Component({
  selector: 'assignment-page',
  imports: [AppSharedModule],
  templateUrl: './assignment.page.html',
  styleUrl: './assignment.page.css',
})
export class AssignmentPage implements ViewWillEnter {
  readonly appNavCtrl = inject(AppNavController);
  readonly communityServer = inject(CommunityServer);
  private readonly underLoading = underLoading();

  /**
   * Relies on `appNavCtrl` above, as fields are initialized in order. Opened without parameters,
   * the page works with an empty id.
   */
  private readonly eccCircleId = this.appNavCtrl.getParams<'group/assignment'>()?.eccCircleId ?? '';

  readonly choices = [
    {
      value: QAAssignmentType.ByKeywords,
      name: '定向分配',
      meaning: '系统根据关键字，将患者提问分配给符合的嘉宾医生',
    },
    {
      value: QAAssignmentType.Everyone,
      name: '全员分配',
      meaning: '系统将患者提问分配给智慧社区的全部嘉宾医生，任意嘉宾医生都可以回答该问题',
    },
  ];
  /**
   * `Number` evens out a value sent as text. A reply without data is passed on as it is and not
   * turned into `NaN`.
   */
  readonly qaAssignmentType = loaded(
    () =>
      this.communityServer
        .getQAAssignmentType(this.eccCircleId)
        .pipe(map(({ data }) => data && Number(data.qaAssignmentType))),
    { failure: '' },
  );

  ionViewWillEnter(): void {
    void this.qaAssignmentType.refresh();
  }

  /** The mark follows the server. */
  async choose(value: QAAssignmentType): Promise<void> {
    const save = () => this.communityServer.updateQAAssignmentType(this.eccCircleId, value);
    const texts = { success: '分配成功', failure: '分配失败', onlySets: true };
    // Reloads only after a successful save; otherwise the earlier mark stays.
    if (await this.underLoading(save, texts)) await this.qaAssignmentType.renew();
  }
}
