import { Component, type OnDestroy, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { dateText } from '@shared/dates/date-text';
import { ColumnPicker } from '@shared/forms/column-picker';
import { chosenDate, dateColumns, dateOf } from '@shared/forms/date-columns';
import { PicturesToSendComponent } from '@shared/pictures/pictures-to-send.component';
import { inChina } from '../../mdt-codes';

const A_YEAR = 365 * 24 * 60 * 60 * 1000;
const FORMAT = 'yyyy-MM-dd HH:mm';

/** When the consultation begins, and what it is about. */
@Component({
  selector: 'doctor-launch-info-page',
  imports: [AppSharedModule, PicturesToSendComponent],
  templateUrl: './doctor-launch-info.page.html',
})
export class DoctorLaunchInfoPage implements OnDestroy {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly toastUtils = inject(ToastUtils);
  private readonly columnPicker = inject(ColumnPicker);

  /** The same record that the steps before and after this one have. */
  private readonly submitData = this.appNavCtrl.getParams<'multi-disciplinary-team/doctor-launch-info'>()!.submitData;

  /** As the wheels show it. */
  myDate = this.dateGiven();
  startRightNow = !this.myDate;
  content = this.submitData.chiefComplaint;
  imgs = this.submitData.imgUrl?.split(',') ?? [];

  /** Whoever goes back for another look at the patient's record finds here again what he has entered. */
  ngOnDestroy(): void {
    this.fillIn();
  }

  async chooseDate(): Promise<void> {
    this.startRightNow = false;
    const now = inChina(Date.now());
    // The last day is there from morning to evening.
    const last = new Date(new Date(now + A_YEAR).setHours(0, 0, 0, 0));
    const start = chosenDate(this.myDate || dateText(now, FORMAT), FORMAT);
    const title = '北京时间';
    const chosen = await this.columnPicker.pick(dateColumns(FORMAT, new Date(now), last), start, { title });
    if (chosen) this.myDate = dateText(dateOf(chosen), FORMAT);
  }

  mdt_nextStep(): Promise<unknown> {
    const { submitData, content } = this;
    const isTimeGiven = this.startRightNow || !!this.myDate;
    if (!isTimeGiven || !content.trim()) {
      return this.toastUtils.showToast(`${isTimeGiven ? '内容' : '会诊时间'}不能为空`, 1500, 'bottom');
    }
    // Colleagues would be asked to a consultation that is over, or has long begun.
    if (!this.startRightNow && this.calculateTime().getTime() < Date.now() - 60_000) {
      return this.toastUtils.showToast('会诊时间已过，请重新选择', 1500, 'bottom');
    }
    this.fillIn();
    submitData.consultationDate ??= new Date().toISOString();
    return this.appNavCtrl.push('multi-disciplinary-team/doctor-launch-group', { submitData });
  }

  private fillIn(): void {
    const { submitData, content, imgs } = this;
    if (this.startRightNow || !this.myDate) delete submitData.consultationDate;
    else submitData.consultationDate = this.calculateTime().toISOString();
    submitData.chiefComplaint = content;
    if (imgs.length) submitData.imgUrl = imgs.join();
    else delete submitData.imgUrl;
  }

  /** Of an earlier visit, which leaves none when the consultation is to begin at once. */
  private dateGiven(): string {
    const { consultationDate } = this.submitData;
    return consultationDate ? dateText(inChina(Date.parse(consultationDate)), FORMAT) : '';
  }

  private calculateTime(): Date {
    return new Date(`${this.myDate.replace(' ', 'T')}:00+08:00`);
  }
}
