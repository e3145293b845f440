import { Component, Input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { PictureViewerComponent } from '@shared/components/picture-viewer/picture-viewer.component';
import { UploadStepsComponent } from './upload-steps.component';

/** The photographs of the sheets that are to be read. The user takes them out of the page's own list. */
@Component({
  selector: 'sheet-pictures',
  imports: [IonContent, PictureViewerComponent, UploadStepsComponent],
  template: `
    <ion-content>
      <ng-content />
      <upload-steps [current]="1" />
      <section class="card">
        <h2 class="section-title">上传报告单</h2>
        <p>您可以点击拍照上传，系统将自动识别和解析您的化验单，对您的健康状况一键解读。</p>
        <picture-viewer-component [srcList]="picList" [showRemoveButton]="true" />
      </section>
    </ion-content>
  `,
  styles: `
    :host {
      display: contents;
    }
  `,
})
export class SheetPicturesComponent {
  @Input({ required: true }) picList!: string[];
}
