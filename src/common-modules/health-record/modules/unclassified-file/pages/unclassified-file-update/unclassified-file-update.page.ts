/*
 * Takes one picture, passed in by the opening page or uploaded here, lets it be filed under a part
 * of the record, and saves both for the record's user. The form holds the picture as a list, and
 * saving reads its first entry.
 */
import { Component, inject } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import { PictureViewerComponent } from '@shared/components/picture-viewer/picture-viewer.component';
import { FormChecks } from '@shared/forms/form-checks';
import { storedForm } from '@shared/forms/stored-form';
import { ImagePickerDirective, type UploadedPictures } from '@shared/pictures/image-picker.directive';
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
  private readonly serverApis = inject(UnclassifiedFileServerApis);
  private readonly formChecks = inject(FormChecks);

  readonly fileTypes = fileTypes;
  /**
   * Starts as the type with key 0. The cast widens the literal 0 to number, so that the other keys
   * fit, too.
   */
  readonly file = storedForm({
    fileType: fileTypes[0].key as number,
    /** One at most. */
    imgSrcList: this.params.imgSrc ? [this.params.imgSrc] : [],
  });

  /**
   * Replaces the picture instead of adding one, and ignores further addresses.
   */
  onPicUploadFinished([address]: UploadedPictures): void {
    this.file.form.imgSrcList = [address];
  }

  /**
   * Without a picture the address falls back to an empty string, which fails the check, and
   * nothing is sent.
   */
  async save(): Promise<void> {
    const [address = ''] = this.file.form.imgSrcList;
    if (!this.formChecks.pass([[address, '未上传图片']])) return;
    await this.file.save(
      ({ fileType }) => this.serverApis.saveUnclassifiedFile(this.healthRecordUserId, address, fileType),
      { success: '保存成功', failure: '保存失败' },
    );
  }
}
