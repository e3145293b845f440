import { Component, inject } from '@angular/core';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import { AppSharedModule } from '@shared/app-shared.module';
import { PictureViewerComponent } from '@shared/components/picture-viewer/picture-viewer.component';
import { ImagePickerDirective } from '@shared/pictures/image-picker.directive';
import { RecordPage } from '../../../../record.page';
import { fileTypes } from '../../file-types';
import { UnclassifiedFileServerApis } from '../../unclassified-file.server';

/** Puts the picture of a sheet into the record as it is. */
@Component({
  selector: 'unclassified-file-update-page',
  imports: [AppSharedModule, ImagePickerDirective, PictureViewerComponent],
  templateUrl: './unclassified-file-update.page.html',
  styleUrl: './unclassified-file-update.page.css',
})
export class UnclassifiedFileUpdatePage extends RecordPage<{ imgSrc: string }> {
  readonly serverApis = inject(UnclassifiedFileServerApis);
  private readonly toastUtils = inject(ToastUtils);
  private readonly underLoading = underLoading();

  readonly fileTypes = fileTypes;
  fileType: number = fileTypes[0].key;
  /** One at most. */
  imgSrcList = this.params.imgSrc ? [this.params.imgSrc] : [];

  onPicUploadFinished([address]: string[]): void {
    this.imgSrcList = [address];
  }

  async save(): Promise<void> {
    const [address] = this.imgSrcList;
    if (!address) return this.toastUtils.showToast('未上传图片');
    const save = () => this.serverApis.saveUnclassifiedFile(this.healthRecordUserId, address, this.fileType);
    const texts = { success: '保存成功', failure: '保存失败' };
    if (await this.underLoading(save, texts)) this.appNavCtrl.pop();
  }
}
