/*
 * Lists the unclassified pictures of one record page by page, opens the page that adds one, and
 * deletes single entries. The server calls go out with the user id of the record, and the list is
 * loaded again on each entry and after a deletion.
 */
import { Component, inject } from '@angular/core';
import { underLoading } from '@core/overlays/under-loading';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { PictureViewerComponent } from '@shared/components/picture-viewer/picture-viewer.component';
import { pagedList } from '@shared/lists/paged-list';
import { RecordPage } from '../../../../record.page';
import { type UnclassifiedFile, UnclassifiedFileServerApis } from '../../unclassified-file.server';

/** The record's pictures of sheets whose values it does not know. */
@Component({
  selector: 'unclassified-file-list-page',
  imports: [AppSharedModule, PictureViewerComponent],
  templateUrl: './unclassified-file-list.page.html',
  styleUrl: './unclassified-file-list.page.css',
})
export class UnclassifiedFileListPage extends RecordPage implements ViewWillEnter {
  readonly serverApis = inject(UnclassifiedFileServerApis);
  private readonly underLoading = underLoading();

  /**
   * An empty page marks the end of the list, so the last page with pictures is followed by one
   * more request.
   */
  readonly fileList = pagedList((page) => this.serverApis.getUnclassifiedFilelist(this.healthRecordUserId, page), {
    end: 'empty page',
    failure: '加载失败',
    ...this.access,
  });

  /**
   * Ionic also calls this on the way back from the upload page, so a new picture shows up.
   */
  ionViewWillEnter(): void {
    void this.fileList.refresh();
  }

  create() {
    return this.openRecordPage('health-record/unclassified-file/unclassified-file-update');
  }

  /**
   * The list is renewed only if the deletion went through; after a failure it stays as it is.
   */
  async deleteFile({ examId }: UnclassifiedFile): Promise<void> {
    const remove = () => this.serverApis.deleteUnclassifiedFile(this.healthRecordUserId, examId);
    if (await this.underLoading(remove, { failure: '删除失败', onlySets: true })) await this.fileList.renew();
  }
}
