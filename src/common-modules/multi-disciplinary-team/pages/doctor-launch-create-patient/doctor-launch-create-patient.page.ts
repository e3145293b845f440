/*
 * Takes the name and phone number of a patient, has the server create the account and starts the
 * launch with the new user id. `next_step` runs through all of it in order: check, request,
 * message, a short pause, next page. Both waits go through the same `underLoading` helper, which
 * keeps a second tap from doing the work twice.
 */
import { Component, inject } from '@angular/core';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import { AppSharedModule } from '@shared/app-shared.module';
import { timer } from 'rxjs';
import { beginLaunch } from '../../begin-launch';
import type { MdtPatientForm } from '../../mdt-launch';
import { MdtServerApis } from '../../mdt.server';

/** Opens an account for a patient who has none, and goes on to launch the consultation. */
@Component({
  selector: 'doctor-launch-create-patient.page',
  imports: [AppSharedModule],
  templateUrl: './doctor-launch-create-patient.page.html',
})
export class DoctorLaunchCreatePatientPage {
  private readonly mdtServerApis = inject(MdtServerApis);
  private readonly toastUtils = inject(ToastUtils);
  private readonly underLoading = underLoading();
  private readonly beginLaunch = beginLaunch();

  readonly submitData: MdtPatientForm = { patientName: '', patientPhone: '', patientPassword: '' };

  async next_step(): Promise<void> {
    const { patientName, patientPhone } = this.submitData;
    // Gives the first missing entry, name before phone, or false when both are filled in.
    const missing = (!patientName && '请填写患者姓名') || (!patientPhone && '请填写患者手机号');
    if (missing) return this.tell(missing);

    const created = await this.underLoading(() => this.mdtServerApis.createPatientUserByDoctor(this.submitData), {
      message: '正在创建中，请稍等......',
      failure: '服务器出错啦~~',
    });
    // Nothing came back, so there is no reply to judge; the `failure` text above covers a failed
    // request.
    if (!created) return;
    // The server can also answer and still refuse, with or without a reason.
    if (!created.success) return this.tell(created.msg || '服务器出错啦~~');
    // Not awaited, since the pause below sets the time until the next page.
    void this.tell('创建成功');
    // Time to read that; a tap meanwhile creates nobody.
    const isRead = await this.underLoading(() => timer(1000), { overlay: false });
    // `timer` emits 0, which is falsy, so the test has to be for undefined. A plain truth test
    // would never go on.
    if (isRead !== undefined) await this.beginLaunch(created.userId, '1');
  }

  private tell(text: string): Promise<void> {
    return this.toastUtils.showToast(text, 1800, 'bottom');
  }
}
