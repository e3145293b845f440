/*
 * Holds three lists of consultations, one for each type, and loads the chosen one again whenever
 * the page is entered or a tab is chosen. A tap on a consultation leads to one of two pages,
 * depending on its state. The doctors of a consultation are fetched first, and their page opens
 * only when the server has given a list.
 */
import { Component, inject } from '@angular/core';
import { isCode } from '@core/http/codes';
import { Refusal } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { underLoading } from '@core/overlays/under-loading';
import { AppSharedModule } from '@shared/app-shared.module';
import { pagedList } from '@shared/lists/paged-list';
import { map } from 'rxjs';
import { ConsultationStateComponent } from '../../components/consultation-state/consultation-state.component';
import { MdtPatientInfoState, consultationTime } from '../../mdt-codes';
import type { MdtTask } from '../../mdt-consultation';
import { MdtServerApis } from '../../mdt.server';

/** The doctor's consultations, in all teams or in one, by what is still to do. */
@Component({
  selector: 'mdt-task-tabs-page',
  imports: [AppSharedModule, ConsultationStateComponent],
  templateUrl: './mdt-task-tabs.page.html',
  styles: `
    /* A name or a time goes to the next line as a whole. */
    ion-label span {
      display: inline-block;
    }
  `,
})
export class MdtTaskTabsPage {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly mdtServerApis = inject(MdtServerApis);
  private readonly underLoading = underLoading();

  readonly consultationTime = consultationTime;
  /**
   * Must stand above the tabs: fields are set in the order they are written, and tasksOf() reads
   * this one while the tabs are built. An empty id or 0 becomes undefined, which stands for all
   * teams.
   */
  private readonly mdtGroupId =
    this.appNavCtrl.getParams<'multi-disciplinary-team/mdt-task-tabs'>()?.mdtGroupId || undefined;

  /** Each with a list of its own, so that a late reply never lands under another one's name. */
  readonly tabs = [
    { type: '1', name: '未处理', tasks: this.tasksOf('1') },
    { type: '2', name: '处理中', tasks: this.tasksOf('2') },
    { type: '3', name: '已处理', tasks: this.tasksOf('3') },
  ];
  tab = this.tabs[0]!;

  ionViewWillEnter(): void {
    void this.tab.tasks.refresh();
  }

  /**
   * The type is compared strictly, so it must be the text '1', '2' or '3'. With the number 2 no
   * tab would be found, and the refresh would throw.
   */
  choose(type: unknown): void {
    this.tab = this.tabs.find((tab) => tab.type === type)!;
    void this.tab.tasks.refresh();
  }

  async open(task: MdtTask): Promise<void> {
    const { patientInfoId, userRoleType } = task;
    // Only the finished state is singled out; a missing or unknown one takes the other way.
    if (isCode(task.patientInfoState, MdtPatientInfoState.Finished)) {
      await this.appNavCtrl.push('multi-disciplinary-team/inquiry-detail', { roomInfo: task });
    } else {
      await this.appNavCtrl.push('multi-disciplinary-team/mdt-room-task-detail', { patientInfoId, userRoleType });
    }
  }

  async showDoctors({ patientInfoId }: MdtTask): Promise<void> {
    const load = () =>
      this.mdtServerApis.findPatientInfoDetail(patientInfoId).pipe(
        map((detail) => {
          const memberList = detail?.patientDoctorList;
          // The refusal brings no message of its own, so the user reads the text given as refused
          // below. An empty list is not refused: it goes on to the next page.
          if (!memberList) throw new Refusal({});
          return { memberList, patientInfoId, roomInfo: detail };
        }),
      );
    const texts = { refused: '找不到成员列表', failure: '服务器出错啦~~', onlyReads: true };
    const params = await this.underLoading(load, texts);
    // Without params the loading did not succeed, and the user stays here.
    if (params) await this.appNavCtrl.push('multi-disciplinary-team/mdt-room-task-member-list', params);
  }

  /**
   * The team and the type are fixed when the list is made. A refresh asks for page 1 with up to
   * 999 entries.
   */
  private tasksOf(type: string) {
    const { mdtGroupId } = this;
    return pagedList((page) => this.mdtServerApis.myMdtGroupPatient({ ...page, mdtGroupId, type }), {
      pageSize: 999,
      end: 'first page',
    });
  }
}
