import { Component, type OnInit, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { wayBack } from '@core/navigation/way-back';
import { AlertUtils } from '@core/overlays/alert-utils';
import { underLoading } from '@core/overlays/under-loading';
import { AppSharedModule } from '@shared/app-shared.module';
import { pagedList } from '@shared/lists/paged-list';
import { map } from 'rxjs';
import { MdtDoctorRowComponent } from '../../components/mdt-doctor-row/mdt-doctor-row.component';
import type { MdtLaunchDoctor } from '../../mdt-launch';
import type { MdtFoundDoctor } from '../../mdt-team';
import { MdtServerApis } from '../../mdt.server';

export interface SearchParams {
  mdtGroupId?: Id;
  /** 0 as a member, 1 as a secretary. */
  inviteType?: Id;
  /** "launch": the doctors are for a consultation, whose page invites them, and not for a team. */
  pageType?: string;
  /** The user ids of the doctors whom that page has already. */
  joinedMember?: Id[];
}

/** Finds doctors of the platform, and invites them into a team or hands them to a consultation. */
@Component({
  selector: 'mdt-search-member.page',
  imports: [AppSharedModule, MdtDoctorRowComponent],
  templateUrl: './mdt-search-member.page.html',
})
export class MdtSearchMemberPage implements OnInit {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly mdtServerApis = inject(MdtServerApis);
  private readonly alertUtils = inject(AlertUtils);
  private readonly underLoading = underLoading();

  private readonly params = this.appNavCtrl.getParams<'multi-disciplinary-team/mdt-search-member'>() ?? {};
  private readonly joined = new Set(this.params.joinedMember?.map(String));
  /** For a consultation. */
  private readonly chosen: MdtLaunchDoctor[] = [];

  readonly doctors = pagedList(
    (page, queryName: string) =>
      this.mdtServerApis
        .searchDoctorForMdt({ queryName, ...page })
        .pipe(
          map((found) => found.map((doctor) => ({ ...doctor, hideInvite: this.joined.has(`${doctor.doctorId}`) }))),
        ),
    { query: '', pageSize: 20, failure: '服务器出错啦~~' },
  );

  constructor() {
    wayBack(() => this.leave());
  }

  ngOnInit(): void {
    void this.doctors.refresh();
  }

  async invite(doctor: MdtFoundDoctor): Promise<void> {
    if (this.params.pageType === 'launch') return this.choose(doctor);
    const { mdtGroupId, inviteType } = this.params;
    const { doctorId, doctorPhone } = doctor;
    const invite = () =>
      this.mdtServerApis.inviteDoctorForMdtByJpush({ doctorId, doctorPhone, mdtGroupId, inviteType });
    await this.underLoading(invite, { success: '邀请成功', failure: '服务器出错啦~~', to: doctorId });
  }

  private choose(doctor: MdtFoundDoctor): Promise<void> {
    const { doctorId: userId, doctorName: userName, doctorPhoto: userFaceUrl, hospitalName } = doctor;
    const { inviteType } = this.params;
    doctor.hideInvite = true;
    // A new search finds him again.
    this.joined.add(String(userId));
    this.chosen.push({ userId, userName, userFaceUrl, hospitalName, checked: true, inviteType });
    return this.alertUtils.showAlert({
      header: `已选择${userName ?? ''}`,
      message: '请问您是否继续邀请，还是返回',
      buttons: [{ text: '返回', handler: () => this.leave() }, '继续邀请'],
    });
  }

  /** With doctors for a consultation it goes on to their list, past the page between. */
  private leave(): void {
    if (this.chosen.length) this.appNavCtrl.backPages(2, this.chosen);
    else this.appNavCtrl.pop();
  }
}
