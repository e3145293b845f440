/*
 * Collects the photograph of a lab sheet and, for women, the answers about pregnancy before the
 * sheet is read. Uploading fills `picList`, which swaps the upload button for the one that starts
 * the recognition. That button leads through up to two alerts, whose answers are written into the
 * shared `userData`, and ends in `goOn`. Cancelling an alert emits nothing, so the person stays
 * here with the picture.
 */
import { Component, EventEmitter, Input, Output, inject } from '@angular/core';
import { AlertUtils } from '@core/overlays/alert-utils';
import { ToastUtils } from '@core/overlays/toast-utils';
import { IdCardUtils } from '@core/person/id-card-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { dateText } from '@shared/dates/date-text';
import { ImagePickerDirective } from '@shared/pictures/image-picker.directive';
import { SheetPicturesComponent } from '../../components/sheet-pictures.component';
import { type ReportedPerson, birthdayOf, isPregnant } from './person';

const woman = 2;

/** Takes the photograph, and asks women what the judgement of their values depends on. */
@Component({
  selector: 'ocr-dorvitsa-upload-step-component',
  imports: [AppSharedModule, ImagePickerDirective, SheetPicturesComponent],
  template: `
    <sheet-pictures [picList]="picList"><ng-content /></sheet-pictures>
    <ion-footer>
      <ion-toolbar>
        @if (picList.length) {
          <ion-button expand="block" class="main-button" (click)="analyseReportStep()">化验单识别</ion-button>
        } @else {
          <ion-button expand="block" class="main-button" appImagePicker (uploadFinish)="onUploadFinished($event)">
            拍照上传
          </ion-button>
        }
      </ion-toolbar>
    </ion-footer>
  `,
  styles: ':host { display: contents; }',
})
export class DorvitsaUploadStepComponent {
  private readonly alertUtils = inject(AlertUtils);
  private readonly toastUtils = inject(ToastUtils);
  private readonly idCardUtils = inject(IdCardUtils);

  @Input({ required: true }) userData!: ReportedPerson;
  @Output() readonly changeStep = new EventEmitter<number>();
  @Output() readonly transferPicList = new EventEmitter<string[]>();

  picList: string[] = [];

  onUploadFinished(addresses: string[]): void {
    // A new upload replaces the former pictures instead of adding to them.
    this.picList = addresses;
  }

  async analyseReportStep(): Promise<void> {
    // The conversion accepts both 2 and "2". A missing gender becomes NaN, which equals nothing,
    // so no question is asked.
    if (Number(this.userData.gender) === woman) await this.pregnancyRadioAlert();
    else this.goOn();
  }

  private pregnancyRadioAlert(): Promise<void> {
    const answer = (pregnancyFlag: number) => {
      // Written into the object that was passed in, so whoever holds it sees the answer. The flag
      // must be set before `isPregnant` looks at it. Answering 2 leaves an older date in place,
      // which does not count without the flag.
      this.userData.pregnancyFlag = pregnancyFlag;
      if (isPregnant(this.userData)) void this.pregnancyDateInputAlert();
      else this.goOn();
    };
    return this.alertUtils.showAlert({
      header: '请选择是否怀孕',
      inputs: [
        { type: 'radio', label: '是', value: 1 },
        { type: 'radio', label: '否', value: 2, checked: true },
      ],
      buttons: [
        { text: '取消', role: 'cancel' },
        { text: '确定', handler: answer },
      ],
    });
  }

  private pregnancyDateInputAlert(): Promise<void> {
    // The birthday is the earliest date and today the latest. Both must have the form that the
    // date field returns, because they are compared with it as strings: "2024-03-09" sorts before
    // "2024-03-10" just as the days do.
    const min = dateText(birthdayOf(this.userData, this.idCardUtils, '-'));
    const max = dateText(new Date());
    const answer = ({ pregnancyDate }: { pregnancyDate?: string }) => {
      // A field of the browser also takes a typed date beyond its bounds.
      const isDate = !!pregnancyDate && pregnancyDate >= min && pregnancyDate <= max;
      if (isDate) {
        this.userData.pregnancyDate = pregnancyDate;
        this.goOn();
      } else {
        void this.toastUtils.showToast('请填写怀孕日期');
      }
      // An Ionic alert stays open when a handler returns false, so the person can correct the date
      // without starting over.
      return isDate;
    };
    return this.alertUtils.showAlert({
      header: '请选择怀孕日期',
      inputs: [{ name: 'pregnancyDate', type: 'date', placeholder: '怀孕日期', min, max }],
      buttons: [
        { text: '取消', role: 'cancel' },
        { text: '确定', handler: answer },
      ],
    });
  }

  /**
   * Every path that is not cancelled ends here. The step change is emitted first and the pictures
   * directly after it, in the same turn.
   */
  private goOn(): void {
    this.changeStep.emit(2);
    this.transferPicList.emit(this.picList);
  }
}
