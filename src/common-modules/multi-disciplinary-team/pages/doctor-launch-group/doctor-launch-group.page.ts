/*
 * Lets the doctor choose one of his teams for the consultation and goes on to the list of its
 * members. The launch record arrives as a page parameter, gets the id of the chosen team and is
 * handed on as the same object. A doctor who does not lead the chosen team must first confirm,
 * because its leader has to approve the consultation.
 */
import { Component, inject } from '@angular/core';
import { isCode } from '@core/http/codes';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AlertUtils } from '@core/overlays/alert-utils';
import { ToastUtils } from '@core/overlays/toast-utils';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { pagedList } from '@shared/lists/paged-list';
import { MdtRoleType } from '../../mdt-codes';
import type { MdtGroupChoice } from '../../mdt-launch';
import { MdtServerApis } from '../../mdt.server';

/** Which team holds the consultation. */
@Component({
  selector: 'doctor-launch-group.page',
  imports: [AppSharedModule],
  templateUrl: './doctor-launch-group.page.html',
})
export class DoctorLaunchGroupPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly mdtServerApis = inject(MdtServerApis);
  private readonly toastUtils = inject(ToastUtils);
  private readonly alertUtils = inject(AlertUtils);

  /**
   * The page cannot be opened without this parameter; the assertion relies on that.
   */
  private readonly submitData = this.appNavCtrl.getParams<'multi-disciplinary-team/doctor-launch-group'>()!.submitData;

  /**
   * One request has to bring the whole list, hence the large page size and the end after the first
   * page.
   */
  readonly teams = pagedList((page) => this.mdtServerApis.getMyMdtGroupForPatient(page), {
    pageSize: 999,
    end: 'first page',
  });
  /**
   * A team that is already in the record is selected from the start.
   */
  groupId: Id = this.submitData.groupId ?? '';

  /**
   * Ionic calls this on every entry, also on the way back from the next page, where `ngOnInit`
   * would not run again. The teams are therefore fresh each time.
   */
  ionViewWillEnter(): void {
    void this.teams.refresh();
  }

  isLed({ roleType }: MdtGroupChoice): boolean {
    return isCode(roleType, MdtRoleType.Leader);
  }

  async mdt_next(): Promise<void> {
    // The doctor may have left the chosen team meanwhile.
    const team = this.teams.rows.find(({ id }) => id === this.groupId);
    if (!team) return this.toastUtils.showToast('请选择多学科团队', 1500, 'bottom');
    const question = '您发起的医学研讨需要经过该团队组长的确认后才能生效，确定继续发起吗？';
    // A leader skips the question. Anyone else who declines it stays here, with the record
    // unchanged.
    if (!this.isLed(team) && !(await this.alertUtils.confirm({ header: '', message: question, okText: '发起' })))
      return;
    const { submitData } = this;
    submitData.groupId = team.id;
    await this.appNavCtrl.push('multi-disciplinary-team/doctor-launch-member-list', { submitData });
  }
}
