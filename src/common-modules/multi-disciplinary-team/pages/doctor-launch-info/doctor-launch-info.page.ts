import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { dateText } from '@shared/dates/date-text';
import { ColumnPicker } from '@shared/forms/column-picker';
import { chosenOf, dateColumns, dateOf } from '@shared/forms/date-columns';
import { PicturesToSendComponent } from '@shared/pictures/pictures-to-send.component';
import type { MDTLaunchSubmitData } from '../../mdt-launch';

const A_YEAR = 365 * 24 * 60 * 60 * 1000;
const FORMAT = 'yyyy-MM-dd HH:mm';

/** When the consultation begins, and what it is about. */
@Component({
  selector: 'doctor-launch-info-page',
  imports: [AppSharedModule, PicturesToSendComponent],
  templateUrl: './doctor-launch-info.page.html',
  styleUrl: './doctor-launch-info.page.css',
})
export class DoctorLaunchInfoPage {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly toastUtils = inject(ToastUtils);
  private readonly columnPicker = inject(ColumnPicker);

  /** The same record that the steps before and after this one have. */
  private readonly submitData = this.appNavCtrl.getParams<{ submitData: MDTLaunchSubmitData }>()!.submitData;
  private readonly minDate = Date.now();
  private readonly maxDate = this.minDate + A_YEAR;

  startRightNow = true;
  /** As the wheels show it. */
  myDate = '';
  content = '';
  imgs: string[] = [];

  async chooseDate(): Promise<void> {
    this.startRightNow = false;
    // Whole days: a doctor may also note when a consultation has begun this morning.
    const [first, last] = [this.minDate, this.maxDate].map((date) => new Date(new Date(date).setHours(0, 0, 0, 0)));
    const columns = dateColumns(FORMAT, first, last);
    const chosen = await this.columnPicker.pick(columns, chosenOf(this.myDate, FORMAT), { title: '会诊日期' });
    if (chosen) this.myDate = dateText(dateOf(chosen), FORMAT);
  }

  mdt_nextStep(): Promise<unknown> {
    const { submitData, content, imgs } = this;
    const isTimeGiven = this.startRightNow || !!this.myDate;
    if (!isTimeGiven || !content.trim()) {
      return this.toastUtils.showToast(`${isTimeGiven ? '内容' : '会诊时间'}不能为空`, 1500, 'bottom');
    }
    submitData.consultationDate = (this.startRightNow ? new Date() : this.calculateTime()).toISOString();
    submitData.chiefComplaint = content;
    if (imgs.length) submitData.imgUrl = imgs.join();
    else delete submitData.imgUrl;
    return this.appNavCtrl.push('multi-disciplinary-team/doctor-launch-group', { submitData });
  }

  /** The doctors meet by the clocks of China, wherever this phone is. */
  private calculateTime(): Date {
    return new Date(`${this.myDate.replace(' ', 'T')}:00+08:00`);
  }
}
